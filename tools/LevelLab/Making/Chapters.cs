namespace Cubegrove.LevelLab.Making;

/// <summary>
/// Plans the content of generated levels. Ten levels form a chapter with a common theme: its pieces appear in pairs, and
/// all of them in the last level. Only pieces that were introduced before are used.
/// </summary>
static class Chapters
{
    public const int Length = 10;
    /// <summary>Index of the easy level within a chapter.</summary>
    const int Breather = 5;

    /// <summary>The special features for the eighth level of each chapter, used in turn.</summary>
    static readonly Surprise[] Surprises =
    [
        Surprise.RocketBoxes, Surprise.MoreBelow, Surprise.IceBreakers, Surprise.Shower,
        Surprise.BigRockets, Surprise.MoreBelow, Surprise.Rainbow,
    ];

    /// <summary>The themes of events, by the number before their first level. An event has thirty levels, all of them hard.</summary>
    static readonly Dictionary<int, string[]> Events = new()
    {
        [10000] = ["The orchard", "The rose garden", "The greenhouse"],
        [11000] = ["The lagoon", "The treasure island", "The pirate bay"],
    };

    /// <summary>Pieces around the picture in an easy level.</summary>
    static readonly Actor[] Light = [Actor.Of("balloon"), Actor.Of("flower"), Actor.Of("bubble")];

    public static bool IsOfEvent(int level) => ThemeOfEvent(level) != null;

    static Theme? ThemeOfEvent(int level)
    {
        const int thousand = 1000;
        var (before, chapter) = ((level - 1) / thousand * thousand, (level - 1) % thousand / Length);
        if (!Events.TryGetValue(before, out var names) || chapter >= names.Length) return null;
        return Theme.All.First(theme => theme.Name == names[chapter]);
    }

    /// <summary>
    /// Returns the theme of the chapter's existing levels, so that a level that is generated again fits its neighbours.
    /// </summary>
    static Theme? ThemeOf(int chapter) =>
        Enumerable.Range(chapter * Length + 1, Length)
            .Select(LevelSource.TitleOf)
            .Select(static title => Theme.All.FirstOrDefault(theme => title.StartsWith(theme.Name, StringComparison.Ordinal)))
            .FirstOrDefault(static theme => theme != null);

    public static Wish WishFor(int level)
    {
        var (chapter, place) = Math.DivRem(level - 1, Length);
        var theme = ThemeOfEvent(level) ?? ThemeOf(chapter) ?? Theme.All[chapter % Theme.All.Count];
        var actors = theme.Actors.Select(Actor.Of).Where(actor => actor.IsKnownIn(level)).ToArray();
        new Dice((ulong)chapter).Shuffle(actors);
        var (lead, partner, friend, other, guest) = (actors[0], actors[1], actors[2], actors[3], Actor.Of(theme.Guest));
        var title = $"{theme.Name}, {place + 1} of {Length}";
        var surprise = Surprises[chapter % Surprises.Length];
        var canBe = surprise == Surprise.MoreBelow ? partner.Travels && friend.Travels
            : surprise.Piece() is not { } piece || Actor.IsKnown(piece, level);
        if (!canBe) surprise = Surprise.Shower;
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
