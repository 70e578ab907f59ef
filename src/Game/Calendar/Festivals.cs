namespace Cubegrove.Game.Calendar;

/// <summary>Season or holiday for which the game changes its pictures.</summary>
/// <param name="Name">Folder of the festival's pictures: "christmas/logo" replaces "app/logo".</param>
/// <param name="Region">
/// Name of a map region. During the festival the whole map looks like it. Empty if the map doesn't change.
/// </param>
/// <param name="Period">Null if the festival has no dates yet.</param>
public sealed record Festival(string Name, string Region = "", Period? Period = null)
{
    public static readonly Festival
        Christmas = new("christmas", "snow"),
        NewYear = new("new-year", "snow"),
        Halloween = new("halloween", "night"),
        Thanksgiving = new("thanksgiving", "orchard"),
        Harbour = new("harbour", "harbour"), Anniversary = new("anniversary"),
        Blossom = new("blossom", "blossom", Calendar.Period.Days(new(2023, 3, 3), new(2023, 3, 19))),
        Easter = new("easter", Period: Calendar.Period.Days(new(2023, 4, 7), new(2023, 4, 23)));

    /// <summary>All festivals. If two run at once, the game uses the pictures of the first one in this list.</summary>
    public static readonly Festival[] All = [Christmas, NewYear, Halloween, Thanksgiving, Harbour, Anniversary, Blossom, Easter];
}

/// <summary>
/// Knows which festivals run at the moment. Players see only festivals with dates; tests and samples start the others with
/// <see cref="Switch"/>.
/// </summary>
public sealed class Festivals
{
    /// <summary>Days on which it snows on the home screen, without any other pictures of Christmas.</summary>
    static readonly Period SnowSeason = Period.Days(new(2020, 12, 11), new(2021, 1, 3));

    readonly HashSet<Festival> switchedOn = [];

    public static Festivals Instance => RunningGame.Get<Festivals>();

    /// <summary>Raised by <see cref="Switch"/>, but not when a festival begins or ends by its dates.</summary>
    public event Action? Changed;

    public void Switch(Festival festival, bool isOn)
    {
        if (isOn) switchedOn.Add(festival); else switchedOn.Remove(festival);
        Changed?.Invoke();
    }

    public bool IsOn(Festival festival) => switchedOn.Contains(festival) || festival.Period?.Contains(Clock.Now) == true;

    public bool IsSnowing => IsOn(Festival.Christmas) || SnowSeason.Contains(Clock.Now);

    public Festival? Current
    {
        get
        {
            foreach (var festival in Festival.All) if (IsOn(festival)) return festival;
            return null;
        }
    }

    /// <summary>Returns the current festival's picture with this name, "christmas/garland" for "garland". Null if there is none.</summary>
    public string? Find(string name)
    {
        if (Current is not { } festival) return null;
        var picture = $"{festival.Name}/{name}";
        return RunningGame.Current.Assets.Pictures.Has(picture) ? picture : null;
    }

    /// <summary>Returns the current festival's version of a picture, or the name of the picture itself if there is none.</summary>
    public string VersionOf(string picture) => Find(picture[(picture.IndexOf('/') + 1)..]) ?? picture;

    /// <summary>True while Christmas or New Year replace the usual music.</summary>
    public bool HasOwnMusic => IsOn(Festival.Christmas) || IsOn(Festival.NewYear);
}
