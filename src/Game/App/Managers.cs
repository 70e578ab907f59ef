namespace Cubegrove.Game.App;

/// <summary>
/// Starts all managers, and calls those with a certain interface. A manager is responsible for one subject, such as
/// the player, the shop or an event; a running game has one instance of each. Its data is in Saved fields, which
/// load themselves; the table lists what else it does at the start of the game. Code that concerns several managers
/// does not name them, but calls an interface, such as <see cref="ILevelLostListener"/> when a level is lost.
/// </summary>
public static partial class Managers
{
    sealed record Line(Type Type, Func<object> Get, Action? Start)
    {
        public string Name => Type.Name;
    }

    static Line Runs<T>(Action<T>? start = null) where T : class, new() =>
        new(typeof(T), RunningGame.Get<T>, () => start?.Invoke(RunningGame.Get<T>()));

    /// <summary>Starts all managers. Called once at the start of the game. Reports exceptions and continues.</summary>
    public static void Start()
    {
        foreach (var line in Table)
        {
            try { line.Start?.Invoke(); }
            catch (Exception error) { RunningGame.Current.Report(line.Name, error); }
        }
    }

    public static IEnumerable<string> Names => Table.Select(static line => line.Name);

    /// <summary>For tests and samples: adds an object, which replaces the manager whose class has the same name, if there is one.</summary>
    public static void Add(object added) => RunningGame.Get<TestOverrides>().Lines.Add(new(added.GetType(), () => added, null));

    /// <summary>For tests: restricts interface T to these managers of the table. Added objects are not affected.</summary>
    public static void Restrict<T>(params string[] names) => RunningGame.Get<TestOverrides>().Only[typeof(T)] = names;

    /// <summary>All managers with interface T, in the order of the table or of <see cref="Orders"/>.</summary>
    public static IEnumerable<T> All<T>() where T : class => Role<T>.Lines.Select(line => (T)line.Get());

    /// <summary>Calls all managers with interface T. Reports exceptions and continues.</summary>
    public static void Notify<T>(Action<T> call) where T : class
    {
        foreach (var line in Role<T>.Lines)
        {
            try { call((T)line.Get()); }
            catch (Exception error) { RunningGame.Current.Report($"{line.Name} as {typeof(T).Name}", error); }
        }
    }

    /// <summary>Returns whether any manager with interface T answers yes. Exceptions are reported and count as no.</summary>
    public static bool Ask<T>(Func<T, bool> question) where T : class
    {
        var yes = false;
        Notify<T>(manager => yes |= question(manager));
        return yes;
    }

    sealed class TestOverrides
    {
        public readonly List<Line> Lines = [];
        public readonly Dictionary<Type, string[]> Only = [];

        public bool IsEmpty => Lines.Count == 0 && Only.Count == 0;

        public bool Allows(Line line, Type role)
        {
            var isReplaced = Lines.Exists(added => added.Name == line.Name);
            return !isReplaced && (!Only.TryGetValue(role, out var names) || names.Contains(line.Name));
        }
    }

    /// <summary>Managers of the table with interface T. They never change, so they are determined once.</summary>
    static class Role<T>
    {
        static readonly string[] order = Orders.GetValueOrDefault(typeof(T)) ?? [];
        static readonly Line[] fromTable = InOrder(Table.Where(Has));

        public static Line[] Lines => RunningGame.Get<TestOverrides>() is { IsEmpty: false } overrides ? With(overrides) : fromTable;

        static Line[] With(TestOverrides overrides) =>
            InOrder(fromTable.Where(line => overrides.Allows(line, typeof(T))).Concat(overrides.Lines.Where(Has)));

        static bool Has(Line line) => line.Type.IsAssignableTo(typeof(T));

        static Line[] InOrder(IEnumerable<Line> lines) => [.. lines.OrderBy(PlaceOf)];
        static int PlaceOf(Line line) => Array.IndexOf(order, line.Name) is >= 0 and var place ? place : int.MaxValue;
    }
}
