namespace Cubegrove.LevelLab.Making;

/// <summary>
/// Plans the content of generated levels. Ten levels form a chapter with a common theme. Most of them combine two kinds of pieces from the
/// theme, the last one three. Only pieces that were introduced before are used.
/// </summary>
static class Chapters
{
    public const int Length = 10;
    /// <summary>Index of the chapter's easy level, which shows a picture made of cubes.</summary>
    const int EasyLevel = 5;

    /// <summary>The special features for the eighth level of each chapter, used in turn.</summary>
    static readonly Feature[] Features =
    [
        Feature.RocketBoxes, Feature.MoreBelow, Feature.IceBreakers, Feature.FallingSpecials,
        Feature.BigRockets, Feature.MoreBelow, Feature.ColourBalls,
    ];

    /// <summary>
    /// The themes of holiday events, by the number before the event's first level. An event has thirty levels, all of them hard.
    /// </summary>
    static readonly Dictionary<int, string[]> Events = new()
    {
        [10000] = ["The orchard", "The rose garden", "The greenhouse"],
        [11000] = ["The lagoon", "The treasure island", "The pirate bay"],
    };

    /// <summary>Pieces around the picture in an easy level.</summary>
    static readonly LevelPiece[] EasyPieces = [LevelPiece.Of("balloon"), LevelPiece.Of("flower"), LevelPiece.Of("bubble")];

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

    public static LevelPlan PlanFor(int level)
    {
        var (chapter, place) = Math.DivRem(level - 1, Length);
        var theme = ThemeOfEvent(level) ?? ThemeOf(chapter) ?? Theme.All[chapter % Theme.All.Count];
        var pieces = theme.Pieces.Select(LevelPiece.Of).Where(piece => piece.IsKnownIn(level)).ToArray();
        new Dice((ulong)chapter).Shuffle(pieces);
        var (first, second, third, fourth) = (pieces[0], pieces[1], pieces[2], pieces[3]);
        var pieceToBringDown = LevelPiece.Of(theme.PieceToBringDown);
        var title = $"{theme.Name}, {place + 1} of {Length}";
        var feature = Features[chapter % Features.Length];
        var isPossible = feature == Feature.MoreBelow ? second.CanMoveUp && third.CanMoveUp
            : feature.Piece() is not { } piece || LevelPiece.IsKnown(piece, level);
        if (!isPossible) feature = Feature.FallingSpecials;
        var plan = place switch
        {
            0 => new(title, [first, fourth], HasSpecialPairs: true),
            1 => new(title, [second, fourth]),
            2 => new(title, [first, third]),
            3 => new(title, [first, second], HasCurtains: true),
            4 => new(title, [second], pieceToBringDown, IsHard: true),
            EasyLevel => new(title, [], IsEasy: true),
            6 => new(title, [third, fourth], pieceToBringDown),
            7 => new(title, [second, third], Feature: feature),
            8 => new(title, [first, fourth], pieceToBringDown),
            _ => new LevelPlan(title, [first, second, third], IsHard: true),
        };
        return plan with { BackgroundPieces = plan.IsEasy ? EasyPieces : pieces.Where(static piece => piece.CanFillBackground) };
    }
}
