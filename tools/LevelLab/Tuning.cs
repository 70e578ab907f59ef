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

    static readonly Wish First = new(2, .96f, 1), Hard = new(1.3f, .28f, .42f), Relief = new(1.6f, .6f, .75f);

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
        var played = Play(sources, Skill.Normal, Skill.Strong);
        foreach (var source in sources) source.Set("moves", Moves(played(source, Skill.Normal), played(source, Skill.Strong), WishFor(source), 2 * source.Level.moves));
        played = Play(sources, Skill.Normal);                // other moves, other fireworks
        foreach (var source in sources) source.Set("score", FullScore(played(source, Skill.Normal)));
    }

    Func<LevelSource, Skill, Figures> Play(List<LevelSource> sources, params Skill[] players)
    {
        var levels = sources.ToDictionary(static source => source, static source => source.Level);
        var games = lab.Play(levels.Values, players);
        return (source, skill) => new(levels[source], games[(levels[source], skill)]);
    }

    Wish WishFor(LevelSource level) => level.IsEasier ? Relief : level.Number <= 10 ? First : hard.Contains(level.Number) ? Hard : Wave[level.Number % 10];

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
