namespace Cubegrove.LevelLab.Making;

/// <summary>What each level is about. Ten make a chapter: its pieces meet two by two, and all at the summit. Only what is explained by then takes part.</summary>
static class Chapters
{
    public const int Length = 10;
    /// <summary>The sixth level is a breather.</summary>
    const int Breather = 5;

    /// <summary>The eighth level of each chapter has one.</summary>
    static readonly Surprise[] Surprises = [Surprise.RocketBoxes, Surprise.MoreBelow, Surprise.IceBreakers, Surprise.Shower, Surprise.BigRockets, Surprise.MoreBelow, Surprise.Rainbow];

    /// <summary>Events have a way of their own: thirty levels, all of them hard, in places that suit the season. By the number before the first one.</summary>
    static readonly Dictionary<int, string[]> Events = new()
    {
        [10000] = ["The orchard", "The rose garden", "The greenhouse"],
        [11000] = ["The lagoon", "The treasure island", "The pirate bay"],
    };

    /// <summary>Around a picture of cubes.</summary>
    static readonly Actor[] Light = [Actor.Of("balloon"), Actor.Of("flower"), Actor.Of("bubble")];

    public static bool IsOfEvent(int level) => ThemeOfEvent(level) != null;

    static Theme? ThemeOfEvent(int level)
    {
        const int thousand = 1000;
        var (before, chapter) = ((level - 1) / thousand * thousand, (level - 1) % thousand / Length);
        return Events.TryGetValue(before, out var names) && chapter < names.Length ? Theme.All.First(theme => theme.Name == names[chapter]) : null;
    }

    /// <summary>A level that is made anew stays among its neighbours.</summary>
    static Theme? ThemeOf(int chapter) =>
        Enumerable.Range(chapter * Length + 1, Length).Select(LevelSource.TitleOf).Select(static title => Theme.All.FirstOrDefault(theme => title.StartsWith(theme.Name, StringComparison.Ordinal))).FirstOrDefault(static theme => theme != null);

    public static Wish WishFor(int level)
    {
        var (chapter, place) = Math.DivRem(level - 1, Length);
        var theme = ThemeOfEvent(level) ?? ThemeOf(chapter) ?? Theme.All[chapter % Theme.All.Count];
        var actors = theme.Actors.Select(Actor.Of).Where(actor => actor.IsKnownIn(level)).ToArray();
        new Dice((ulong)chapter).Shuffle(actors);
        var (lead, partner, friend, other, guest) = (actors[0], actors[1], actors[2], actors[3], Actor.Of(theme.Guest));
        var title = $"{theme.Name}, {place + 1} of {Length}";
        var surprise = Surprises[chapter % Surprises.Length];
        if (surprise == Surprise.MoreBelow && !(partner.Travels && friend.Travels) || surprise.Piece() is { } piece && !Actor.IsKnown(piece, level)) surprise = Surprise.Shower;
        var wish = place switch
        {
            0 => new(title, [lead, other], HasFireworks: true),
            1 => new(title, [partner, other]),
            2 => new(title, [lead, friend]),
            3 => new(title, [lead, partner], HasCurtains: true),
            4 => new(title, [partner], guest, IsTough: true),
            Breather => new(title, [], IsBreather: true),
            6 => new(title, [friend, other], guest),
            7 => new(title, [partner, friend], Surprise: surprise),
            8 => new(title, [lead, other], guest),
            _ => new Wish(title, [lead, partner, friend], IsTough: true),
        };
        return wish with { Grounds = wish.IsBreather ? Light : actors.Where(static actor => actor.MakesGround) };
    }
}
