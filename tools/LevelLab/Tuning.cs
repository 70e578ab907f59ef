using System.Globalization;
namespace Cubegrove.LevelLab;

/// <summary>
/// Finds the moves and the full score of levels. Moves follow the best games of a normal player; only where that would make a level
/// easier or harder than its place in the row allows, its share of won games decides.
/// </summary>
sealed class Tuning(Lab lab)
{
    /// <summary>How many times the moves of the best games a level gives, and which share of his games a normal player should win.</summary>
    readonly record struct Wish(float Ease, float Least, float Most);

    static readonly Wish First = new(1.9f, .95f, 1), Hard = new(1.1f, .27f, .43f);

    /// <summary>From ten to ten: easy after the hard one, then a little harder each time, with a breather in the middle.</summary>
    static readonly Wish[] Wave =
    [
        new(1.3f, .5f, .65f), new(1.6f, .75f, .85f), new(1.5f, .68f, .82f), new(1.45f, .62f, .78f), new(1.3f, .5f, .68f),
        new(1.6f, .75f, .85f), new(1.5f, .65f, .8f), new(1.4f, .58f, .75f), new(1.35f, .5f, .7f), new(1.25f, .45f, .6f),
    ];

    /// <summary>Of the games that a normal player wins, so many should bring one, two and three stars.</summary>
    static readonly float[] Stars = [.1f, .6f, .3f];

    readonly HashSet<int> hard =
    [
        .. from line in File.ReadLines(Path.Join(LevelSource.Root, "content/levels/hardtxt.txt"))
           let fields = line.Split(',')
           where fields.Length == 2 && fields[1] != "0"
           select int.Parse(fields[0], CultureInfo.InvariantCulture),
    ];

    public void Set(List<LevelSource> sources)
    {
        foreach (var (source, figures) in Play(sources)) source.Set("moves", Moves(figures, WishFor(source.Number)));
        foreach (var (source, figures) in Play(sources)) source.Set("score", FullScore(figures));
    }

    IEnumerable<(LevelSource, Figures)> Play(List<LevelSource> sources)
    {
        var games = lab.Play(sources.Select(static source => source.Level), [Skill.Normal]);
        return [.. sources.Select(source => (source, new Figures(source.Level, games[(source.Level, Skill.Normal)])))];
    }

    Wish WishFor(int level) => level <= 10 ? First : hard.Contains(level) ? Hard : Wave[level % 10];

    static int Moves(Figures figures, Wish wish)
    {
        var moves = (int)MathF.Round(figures.BestMoves * wish.Ease);
        while (figures.ShareWon(moves) < wish.Least) moves++;
        while (figures.ShareWon(moves) > wish.Most) moves--;
        return moves;
    }

    /// <summary>Of all full scores that end in 00 the one that comes nearest to the wished stars.</summary>
    static int FullScore(Figures figures) =>
        Enumerable.Range(1, figures.Scores.Max() / 50).Select(static hundreds => hundreds * 100)
            .MinBy(score => figures.Stars(score).Zip(Stars).Sum(static share => MathF.Abs(share.First - share.Second)));
}
