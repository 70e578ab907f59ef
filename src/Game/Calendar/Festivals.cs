namespace Cubegrove.Game.Calendar;

/// <summary>Something that the game dresses up for.</summary>
/// <param name="Name">Its drawings are named after it: "christmas/logo" is worn by whatever shows "app/logo".</param>
/// <param name="Country">The region of the map that is seen everywhere then; empty if all stay as they are.</param>
public sealed record Festival(string Name, string Country = "", Period? Period = null)
{
    public static readonly Festival
        Christmas = new("christmas", "snow"), NewYear = new("new-year", "snow"), Halloween = new("halloween", "night"), Thanksgiving = new("thanksgiving", "orchard"),
        Harbour = new("harbour", "harbour"), Anniversary = new("anniversary"),
        Blossom = new("blossom", "blossom", Calendar.Period.Days(new(2023, 3, 3), new(2023, 3, 19))),
        Easter = new("easter", Period: Calendar.Period.Days(new(2023, 4, 7), new(2023, 4, 23)));

    /// <summary>Of two at once the first one counts.</summary>
    public static readonly Festival[] All = [Christmas, NewYear, Halloween, Thanksgiving, Harbour, Anniversary, Blossom, Easter];
}

/// <summary>Knows which festival it is. Two stand in the calendar, and the others wait until somebody calls for them: a test, a picture.</summary>
public sealed class Festivals
{
    static readonly Period SnowSeason = Period.Days(new(2020, 12, 11), new(2021, 1, 3));

    readonly HashSet<Festival> called = [];

    public static Festivals Instance => RunningGame.Get<Festivals>();

    /// <summary>Somebody has called for one, or sent it away.</summary>
    public event Action? Changed;

    public void Call(Festival festival, bool isOn = true)
    {
        if (isOn) called.Add(festival); else called.Remove(festival);
        Changed?.Invoke();
    }

    public bool IsOn(Festival festival) => called.Contains(festival) || festival.Period?.Holds(Clock.Now) == true;

    public bool IsSnowing => IsOn(Festival.Christmas) || SnowSeason.Holds(Clock.Now);

    public Festival? Now
    {
        get
        {
            foreach (var festival in Festival.All) if (IsOn(festival)) return festival;
            return null;
        }
    }

    /// <summary>What it has drawn for this part of the game, if anything.</summary>
    public string? Find(string part) => Now is { } festival && RunningGame.Current.Assets.Pictures.Has($"{festival.Name}/{part}") ? $"{festival.Name}/{part}" : null;

    /// <summary>The same for a picture, which is itself on all other days.</summary>
    public string Dress(string picture) => Find(picture[(picture.IndexOf('/') + 1)..]) ?? picture;

    /// <summary>At Christmas and New Year there is other music.</summary>
    public bool HasOwnMusic => IsOn(Festival.Christmas) || IsOn(Festival.NewYear);
}
