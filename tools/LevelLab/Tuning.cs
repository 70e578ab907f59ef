using System.Globalization;
namespace Cubegrove.LevelLab;

/// <summary>
/// Finds the moves and the full score of levels. Moves follow the best games of a normal player; where that would make a level
/// easier or harder than its place in the row allows, the share of won games decides.
/// </summary>
sealed class Tuning(Lab lab)
{
    /// <summary>How many times the moves of the best games a level gives, and which share of his games a normal player should win.</summary>
    readonly record struct Wish(float Ease, float Least, float Most);

    static readonly Wish First = new(2, .96f, 1), Hard = new(1.3f, .28f, .42f);

    /// <summary>By the last digit of a level: easy after the tenth, then harder and harder, with a breather at the sixth.</summary>
    static readonly Wish[] Wave =
    [
        new(1.4f, .47f, .6f), new(1.7f, .76f, .84f), new(1.6f, .7f, .82f), new(1.55f, .65f, .78f), new(1.5f, .6f, .72f),
        new(1.45f, .52f, .66f), new(1.7f, .77f, .84f), new(1.55f, .66f, .8f), new(1.5f, .6f, .74f), new(1.45f, .52f, .68f),
    ];

    /// <summary>Whoever plays well is never stopped for long.</summary>
    const float LeastForStrong = .63f;

    /// <summary>Of the games that a normal player wins, so many should bring one, two and three stars.</summary>
    static readonly float[] Stars = [.1f, .6f, .3f];

    readonly HashSet<int> hard =
    [
        .. from line in File.ReadLines(Path.Join(LevelSource.Root, "content/levels/hardtxt.txt"))
           where line.Split(',') is [_, not "0"]
           select int.Parse(line.Split(',')[0], CultureInfo.InvariantCulture),
    ];

    public void Set(List<LevelSource> sources)
    {
        foreach (var (source, normal, strong) in Play(sources)) source.Set("moves", Moves(normal, strong, WishFor(source.Number), 2 * source.Level.moves));
        foreach (var (source, normal, _) in Play(sources)) source.Set("score", FullScore(normal));
    }

    IEnumerable<(LevelSource, Figures Normal, Figures Strong)> Play(List<LevelSource> sources)
    {
        var games = lab.Play(sources.Select(static source => source.Level), [Skill.Normal, Skill.Strong]);
        return [.. sources.Select(source => (source, Of(source.Level, Skill.Normal), Of(source.Level, Skill.Strong)))];

        Figures Of(LevelData level, Skill skill) => new(level, games[(level, skill)]);
    }

    Wish WishFor(int level) => level <= 10 ? First : hard.Contains(level) ? Hard : Wave[level % 10];

    static int Moves(Figures normal, Figures strong, Wish wish, int most)
    {
        var moves = Math.Min(most, (int)MathF.Round(normal.BestMoves * wish.Ease));
        while (normal.ShareWon(moves) > wish.Most) moves--;
        while (moves < most && (normal.ShareWon(moves) < wish.Least || strong.ShareWon(moves) < LeastForStrong)) moves++;
        return moves;
    }

    /// <summary>Of all full scores that end in 00 the one that comes nearest to the wished stars.</summary>
    static int FullScore(Figures figures) =>
        Enumerable.Range(5, figures.Scores.DefaultIfEmpty().Max() / 50 + 1).Select(static hundreds => hundreds * 100)
            .MinBy(score => figures.Stars(score).Zip(Stars).Sum(static share => MathF.Abs(share.First - share.Second)));
}
