using System.Globalization;
using Cubegrove.LevelLab.Making;
namespace Cubegrove.LevelLab;

/// <summary>
/// Finds the moves and the full score of levels. Moves follow the best games of a normal player; where that would make a level
/// easier or harder than its place in the row allows, the share of won games decides.
/// </summary>
sealed class Tuning(Lab lab)
{
    /// <summary>How many times the moves of the best games a level gives, and which share of his games a normal player should win.</summary>
    readonly record struct Wish(float Ease, float Least, float Most);

    static readonly Wish Hard = new(1.3f, .28f, .42f), Relief = new(1.6f, .6f, .75f);

    /// <summary>By the last digit of a level: easy after the tenth, then harder and harder, with a breather at the sixth.</summary>
    static readonly Wish[] Wave =
    [
        new(1.4f, .47f, .6f), new(1.7f, .76f, .84f), new(1.6f, .7f, .82f), new(1.55f, .65f, .78f), new(1.5f, .6f, .72f),
        new(1.45f, .52f, .66f), new(1.7f, .77f, .84f), new(1.55f, .66f, .8f), new(1.5f, .6f, .74f), new(1.45f, .52f, .68f),
    ];

    /// <summary>
    /// Whoever plays the first 150 levels is a beginner. He should win nearly all of the very first, then slowly fewer, in the same
    /// waves: a level that he hardly ever wins after one that he always won would be the last one he plays.
    /// </summary>
    const int VeryFirst = 5, Learning = 150;
    const float MostForBeginner = .95f, LeastForBeginner = .33f, ReliefForBeginner = .2f, SummitForBeginner = .12f;
    /// <summary>The waves of the others lie around it.</summary>
    const float SeaLevel = .62f;

    /// <summary>Whoever plays well is never stopped for long.</summary>
    const float LeastForStrong = .63f;
    /// <summary>For his sake, a level may be so much easier.</summary>
    const float Tolerance = .08f;

    /// <summary>Of the games that a normal player wins, so many should bring one, two and three stars.</summary>
    static readonly float[] Stars = [.1f, .6f, .3f];

    /// <summary>More would be work.</summary>
    public const int MostMoves = 30;
    const int MovesOfRelief = 6;
    const int UsualMoves = 20;
    /// <summary>He only has to show that skill helps.</summary>
    const float ShareOfStrong = .4f;

    readonly HashSet<int> hard =
    [
        .. from line in File.ReadLines(Path.Join(LevelSource.Root, "content/levels/hardtxt.txt"))
           where line.Split(',') is [_, not "0"]
           select int.Parse(line.Split(',')[0], CultureInfo.InvariantCulture),
    ];

    public void Set(List<LevelSource> sources)
    {
        SetMoves(sources);
        foreach (var source in sources) source.ShortenFuses();
        var games = lab.Play(sources.Select(static source => source.Level), [Skill.Normal]);       // other moves, other fireworks
        foreach (var source in sources) source.Set("score", FullScore(new(source.Level, games[(source.Level, Skill.Normal)])));
    }

    /// <returns>The games that the moves follow.</returns>
    public Func<LevelSource, Skill, Figures> SetMoves(List<LevelSource> sources)
    {
        var levels = sources.ToDictionary(static source => source, static source => WithUsualMoves(source.Level));
        var played = new[] { (Skill.Beginner, 1), (Skill.Normal, 1), (Skill.Strong, ShareOfStrong) }
            .SelectMany(player => lab.Play(sources.Where(source => player.Item1 != Skill.Beginner || IsForBeginners(source)).Select(source => levels[source]), [player.Item1], player.Item2))
            .ToDictionary();
        foreach (var source in sources)
        {
            var most = source.IsEasier ? MostMoves + MovesOfRelief : MostMoves;
            source.Set("moves", IsForBeginners(source) ? MovesForBeginner(source, Figures(source, Skill.Beginner), most) : Moves(Figures(source, Skill.Normal), Figures(source, Skill.Strong), WishFor(source), most));
        }
        return Figures;

        Figures Figures(LevelSource source, Skill skill) => new(levels[source], played[(levels[source], skill)]);
    }

    /// <summary>Robots play on when the moves are used up. With the same number for all, the games of a draft also count for the finished level.</summary>
    static LevelData WithUsualMoves(LevelData level)
    {
        var copy = LevelFile.Read(LevelFile.Write(level));
        copy.moves = UsualMoves;
        return copy;
    }

    Wish WishFor(LevelSource level) => level.IsEasier ? Relief : hard.Contains(level.Number) || Chapters.IsOfEvent(level.Number) ? Hard : Wave[level.Number % 10];

    /// <summary>The share of his games that a normal player should win.</summary>
    public float LeastFor(LevelSource level) => WishFor(level).Least;

    static bool IsForBeginners(LevelSource level) => level.Number <= Learning;

    int MovesForBeginner(LevelSource level, Figures beginner, int most)
    {
        var learnt = MathF.Sqrt(Math.Max(0, level.Number - VeryFirst) / (float)(Learning - VeryFirst));
        var share = float.Lerp(MostForBeginner, LeastForBeginner, learnt);
        if (level.IsEasier) share = Math.Min(MostForBeginner, share + ReliefForBeginner);
        else if (hard.Contains(level.Number)) share -= SummitForBeginner;
        else share += learnt * (Wave[level.Number % 10].Least - SeaLevel);
        return Enumerable.Range(1, most).FirstOrDefault(moves => beginner.ShareWon(moves) >= share, most);
    }

    static int Moves(Figures normal, Figures strong, Wish wish, int most)
    {
        var moves = Math.Min(most, (int)MathF.Round(normal.BestMoves * wish.Ease));
        while (normal.ShareWon(moves) > wish.Most) moves--;
        while (moves < most && (normal.ShareWon(moves) < wish.Least || strong.ShareWon(moves) < LeastForStrong && normal.ShareWon(moves + 1) < wish.Most + Tolerance)) moves++;
        return moves;
    }

    /// <summary>Of all full scores that end in 00 the one that comes nearest to the wished stars.</summary>
    static int FullScore(Figures figures) =>
        Enumerable.Range(5, figures.Scores.DefaultIfEmpty().Max() / 50 + 1).Select(static hundreds => hundreds * 100)
            .MinBy(score => figures.Stars(score).Zip(Stars).Sum(static share => MathF.Abs(share.First - share.Second)));
}
