namespace Cubegrove.Game.App;

/// <summary>
/// The table of all managers: the player, the shop, each event. A manager is a plain class of which a running game has one.
/// What it remembers lies in Saved fields, which nobody has to load; its line says what else it does when the game starts.
/// Nobody has to know it: whoever wants something of the managers asks for an interface ("who loses with the level?") and reaches those that have it.
/// </summary>
public static partial class Managers
{
    sealed record Line(Type Type, Func<object> Get, Action? Start)
    {
        public string Name => Type.Name;
    }

    static Line Runs<T>(Action<T>? start = null) where T : class, new() => new(typeof(T), RunningGame.Get<T>, () => start?.Invoke(RunningGame.Get<T>()));

    /// <summary>Once, when the game starts. One that fails is reported, and the others go on.</summary>
    public static void Start()
    {
        foreach (var line in Table)
        {
            try { line.Start?.Invoke(); }
            catch (Exception error) { RunningGame.Current.Report(line.Name, error); }
        }
    }

    public static IEnumerable<string> Names => Table.Select(static line => line.Name);

    /// <summary>Somebody beside the table takes part in this game: the double of an event, which takes the place of whoever has its name.</summary>
    public static void Join(object guest) => RunningGame.Get<Guests>().Lines.Add(new(guest.GetType(), () => guest, null));

    /// <summary>Of the table only these are a T in this game: others would disturb a test of one event. Guests always are.</summary>
    public static void LetOnly<T>(params string[] names) => RunningGame.Get<Guests>().Only[typeof(T)] = names;

    /// <summary>Those that are a T, in the order of the table, or in one of their own: <see cref="Orders"/>.</summary>
    public static IEnumerable<T> All<T>() where T : class => Role<T>.Lines.Select(line => (T)line.Get());

    /// <summary>Tells all of them. One that fails is reported, and the others still hear it.</summary>
    public static void Tell<T>(Action<T> call) where T : class
    {
        foreach (var line in Role<T>.Lines)
        {
            try { call((T)line.Get()); }
            catch (Exception error) { RunningGame.Current.Report($"{line.Name} as {typeof(T).Name}", error); }
        }
    }

    /// <summary>Asks all of them, and says whether one has said yes. One that fails is reported, and says no.</summary>
    public static bool Ask<T>(Func<T, bool> question) where T : class
    {
        var yes = false;
        Tell<T>(manager => yes |= question(manager));
        return yes;
    }

    sealed class Guests
    {
        public readonly List<Line> Lines = [];
        public readonly Dictionary<Type, string[]> Only = [];

        public bool AreNone => Lines.Count == 0 && Only.Count == 0;
        public bool LetIn(Line line, Type role) => !Lines.Exists(guest => guest.Name == line.Name) && (!Only.TryGetValue(role, out var names) || names.Contains(line.Name));
    }

    /// <summary>Who of the table has an interface is known for ever, so it is looked up once.</summary>
    static class Role<T>
    {
        static readonly string[] order = Orders.GetValueOrDefault(typeof(T)) ?? [];
        static readonly Line[] residents = InOrder(Table.Where(Has));

        public static Line[] Lines => RunningGame.Get<Guests>() is { AreNone: false } guests ? With(guests) : residents;

        static Line[] With(Guests guests) => InOrder(residents.Where(line => guests.LetIn(line, typeof(T))).Concat(guests.Lines.Where(Has)));

        static bool Has(Line line) => line.Type.IsAssignableTo(typeof(T));

        static Line[] InOrder(IEnumerable<Line> lines) => [.. lines.OrderBy(static line => Array.IndexOf(order, line.Name) is >= 0 and var place ? place : int.MaxValue)];
    }
}
