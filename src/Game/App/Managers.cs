namespace Cubegrove.Game.App;

/// <summary>
/// Starts all managers, and calls those that implement a certain interface. A manager is responsible for one subject, such as the
/// player, the shop or an event. A running game has one instance of each. Code that concerns several managers does not name them:
/// when a level is lost, for example, all managers with <see cref="ILevelLostListener"/> are called.
/// </summary>
public static partial class Managers
{
    sealed record Entry(Type Type, Func<object> Get, Action? Start)
    {
        public string Name => Type.Name;
    }

    static Entry Runs<T>(Action<T>? start = null) where T : class, new() =>
        new(typeof(T), RunningGame.Get<T>, () => start?.Invoke(RunningGame.Get<T>()));

    /// <summary>Starts all managers. Called once at the start of the game. Reports exceptions and continues.</summary>
    public static void Start()
    {
        foreach (var entry in Table)
        {
            try { entry.Start?.Invoke(); }
            catch (Exception error) { RunningGame.Current.Report(entry.Name, error); }
        }
    }

    public static IEnumerable<string> Names => Table.Select(static entry => entry.Name);

    /// <summary>For tests and samples: adds a manager. It replaces the one whose class has the same name, if there is one.</summary>
    public static void Add(object added) => RunningGame.Get<TestOverrides>().Entries.Add(new(added.GetType(), () => added, null));

    /// <summary>For tests: of the managers in the table, only these are called for interface T. Added managers are always called.</summary>
    public static void Restrict<T>(params string[] names) => RunningGame.Get<TestOverrides>().Only[typeof(T)] = names;

    /// <summary>All managers with interface T, in the order of the table or of <see cref="Orders"/>.</summary>
    public static IEnumerable<T> All<T>() where T : class => Role<T>.Entries.Select(entry => (T)entry.Get());

    /// <summary>Calls all managers with interface T. Reports exceptions and continues.</summary>
    public static void Notify<T>(Action<T> call) where T : class
    {
        foreach (var entry in Role<T>.Entries)
        {
            try { call((T)entry.Get()); }
            catch (Exception error) { RunningGame.Current.Report($"{entry.Name} as {typeof(T).Name}", error); }
        }
    }

    /// <summary>Asks all managers with interface T, and returns true if one of them answers yes. An exception counts as no.</summary>
    public static bool Ask<T>(Func<T, bool> question) where T : class
    {
        var yes = false;
        Notify<T>(manager => yes |= question(manager));
        return yes;
    }

    sealed class TestOverrides
    {
        public readonly List<Entry> Entries = [];
        public readonly Dictionary<Type, string[]> Only = [];

        public bool IsEmpty => Entries.Count == 0 && Only.Count == 0;

        public bool Allows(Entry entry, Type role)
        {
            var isReplaced = Entries.Exists(added => added.Name == entry.Name);
            return !isReplaced && (!Only.TryGetValue(role, out var names) || names.Contains(entry.Name));
        }
    }

    /// <summary>The managers with interface T. Those of the table never change, so they are only searched once.</summary>
    static class Role<T>
    {
        static readonly string[] order = Orders.GetValueOrDefault(typeof(T)) ?? [];
        static readonly Entry[] ofTable = InOrder(Table.Where(Has));

        public static Entry[] Entries => RunningGame.Get<TestOverrides>() is { IsEmpty: false } overrides ? With(overrides) : ofTable;

        static Entry[] With(TestOverrides overrides) =>
            InOrder(ofTable.Where(entry => overrides.Allows(entry, typeof(T))).Concat(overrides.Entries.Where(Has)));

        static bool Has(Entry entry) => entry.Type.IsAssignableTo(typeof(T));

        static Entry[] InOrder(IEnumerable<Entry> entries) => [.. entries.OrderBy(PlaceOf)];
        static int PlaceOf(Entry entry) => Array.IndexOf(order, entry.Name) is >= 0 and var place ? place : int.MaxValue;
    }
}
