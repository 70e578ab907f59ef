namespace Cubegrove.Game.Calendar;

/// <summary>A season or holiday for which the game changes its pictures.</summary>
/// <param name="Name">Folder of the festival's pictures: "christmas/logo" replaces "app/logo".</param>
/// <param name="Country">Region of the map whose look all regions take on during the festival; empty if they keep their own.</param>
public sealed record Festival(string Name, string Country = "", Period? Period = null)
{
    public static readonly Festival
        Christmas = new("christmas", "snow"),
        NewYear = new("new-year", "snow"),
        Halloween = new("halloween", "night"),
        Thanksgiving = new("thanksgiving", "orchard"),
        Harbour = new("harbour", "harbour"), Anniversary = new("anniversary"),
        Blossom = new("blossom", "blossom", Calendar.Period.Days(new(2023, 3, 3), new(2023, 3, 19))),
        Easter = new("easter", Period: Calendar.Period.Days(new(2023, 4, 7), new(2023, 4, 23)));

    /// <summary>All festivals, by priority: if two run at once, the first one counts.</summary>
    public static readonly Festival[] All = [Christmas, NewYear, Halloween, Thanksgiving, Harbour, Anniversary, Blossom, Easter];
}

/// <summary>
/// Determines the current festival. Festivals without dates run only when <see cref="Call"/> switches them on, as tests and samples do.
/// </summary>
public sealed class Festivals
{
    static readonly Period SnowSeason = Period.Days(new(2020, 12, 11), new(2021, 1, 3));

    readonly HashSet<Festival> called = [];

    public static Festivals Instance => RunningGame.Get<Festivals>();

    /// <summary>Raised when <see cref="Call"/> switches a festival on or off.</summary>
    public event Action? Changed;

    public void Call(Festival festival, bool isOn = true)
    {
        if (isOn) called.Add(festival); else called.Remove(festival);
        Changed?.Invoke();
    }

    public bool IsOn(Festival festival) => called.Contains(festival) || festival.Period?.Contains(Clock.Now) == true;

    public bool IsSnowing => IsOn(Festival.Christmas) || SnowSeason.Contains(Clock.Now);

    public Festival? Now
    {
        get
        {
            foreach (var festival in Festival.All) if (IsOn(festival)) return festival;
            return null;
        }
    }

    /// <summary>Returns the current festival's picture for this part of the game, or null if it has none.</summary>
    public string? Find(string part)
    {
        if (Now is not { } festival) return null;
        var picture = $"{festival.Name}/{part}";
        return RunningGame.Current.Assets.Pictures.Has(picture) ? picture : null;
    }

    /// <summary>Returns the current festival's version of a picture, or the picture itself if there is none.</summary>
    public string Dress(string picture) => Find(picture[(picture.IndexOf('/') + 1)..]) ?? picture;

    /// <summary>True while Christmas or New Year replace the usual music.</summary>
    public bool HasOwnMusic => IsOn(Festival.Christmas) || IsOn(Festival.NewYear);
}
