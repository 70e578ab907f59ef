using System.Globalization;
using Cubegrove.LevelLab.Making;
namespace Cubegrove.LevelLab;

/// <summary>
/// Calculates the number of moves and the full score of levels. The moves follow from the best games of a normal player; if
/// the level would then be too easy or too hard for its number, the part of won games decides.
/// </summary>
sealed class Tuning(Lab lab)
{
    /// <summary>
    /// The desired difficulty: a factor for the moves of the best games, and the range for the part of games that a normal
    /// player wins.
    /// </summary>
    readonly record struct Wish(float Ease, float Least, float Most);

    static readonly Wish Hard = new(1.3f, .28f, .42f), Relief = new(1.6f, .6f, .75f);

    /// <summary>
    /// Difficulty by the last digit of a level's number: easy after a multiple of ten, then harder and harder, with an
    /// easier level at 6.
    /// </summary>
    static readonly Wish[] Wave =
    [
        new(1.4f, .47f, .6f), new(1.7f, .76f, .84f), new(1.6f, .7f, .82f), new(1.55f, .65f, .78f), new(1.5f, .6f, .72f),
        new(1.45f, .52f, .66f), new(1.7f, .77f, .84f), new(1.55f, .66f, .8f), new(1.5f, .6f, .74f), new(1.45f, .52f, .68f),
    ];

    /// <summary>
    /// Settings for the first 150 levels, which are tuned for beginners. They win nearly all of the first five levels, then
    /// slowly fewer, with the same variation as later. A sudden change from easy to very hard levels would make players
    /// give up.
    /// </summary>
    const int VeryFirst = 5, Learning = 150;
    const float MostForBeginner = .95f, LeastForBeginner = .33f, ReliefForBeginner = .2f, SummitForBeginner = .12f;
    /// <summary>Average of the Least values in the Wave table, which is subtracted to get the variation alone.</summary>
    const float AverageLeast = .62f;

    /// <summary>Minimum part of games that a strong player wins.</summary>
    const float LeastForStrong = .63f;
    /// <summary>How much easier than desired a level may become to reach that minimum.</summary>
    const float Tolerance = .08f;

    /// <summary>Desired parts of won games with one, two and three stars.</summary>
    static readonly float[] Stars = [.1f, .6f, .3f];

    /// <summary>Maximum number of moves; more would be tedious.</summary>
    public const int MostMoves = 30;
    const int MovesOfRelief = 6;
    const int UsualMoves = 20;
    /// <summary>Part of the games that the strong player plays; few are enough to show whether skill helps.</summary>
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
        var games = lab.Play(sources.Select(static source => source.Level), [Skill.Normal]);       // the score depends on the moves left
        foreach (var source in sources) source.Set("score", FullScore(new(source.Level, games[(source.Level, Skill.Normal)])));
    }

    /// <returns>A function that returns the statistics from which the moves were calculated.</returns>
    public Func<LevelSource, Skill, Figures> SetMoves(List<LevelSource> sources)
    {
        var levels = sources.ToDictionary(static source => source, static source => WithUsualMoves(source.Level));
        var beginnerLevels = sources.Where(IsForBeginners).Select(source => levels[source]);
        var played = lab.Play(beginnerLevels, [Skill.Beginner])
            .Concat(lab.Play(levels.Values, [Skill.Normal]))
            .Concat(lab.Play(levels.Values, [Skill.Strong], ShareOfStrong))
            .ToDictionary();
        foreach (var source in sources)
        {
            var most = source.IsEasier ? MostMoves + MovesOfRelief : MostMoves;
            source.Set("moves", IsForBeginners(source)
                ? MovesForBeginner(source, Figures(source, Skill.Beginner), most)
                : Moves(Figures(source, Skill.Normal), Figures(source, Skill.Strong), WishFor(source), most));
        }
        return Figures;

        Figures Figures(LevelSource source, Skill skill) => new(levels[source], played[(levels[source], skill)]);
    }

    /// <summary>
    /// Returns a copy with a fixed number of moves. Automatic players continue when the moves are used up, so with the same
    /// number for all levels, the games of a draft are also valid for the finished level.
    /// </summary>
    static LevelData WithUsualMoves(LevelData level)
    {
        var copy = LevelFile.Read(LevelFile.Write(level));
        copy.moves = UsualMoves;
        return copy;
    }

    Wish WishFor(LevelSource level) =>
        level.IsEasier ? Relief
        : hard.Contains(level.Number) || Chapters.IsOfEvent(level.Number) ? Hard
        : Wave[level.Number % 10];

    /// <summary>Minimum part of games that a normal player should win.</summary>
    public float LeastFor(LevelSource level) => WishFor(level).Least;

    static bool IsForBeginners(LevelSource level) => level.Number <= Learning;

    int MovesForBeginner(LevelSource level, Figures beginner, int most)
    {
        var learnt = MathF.Sqrt(Math.Max(0, level.Number - VeryFirst) / (float)(Learning - VeryFirst));
        var share = float.Lerp(MostForBeginner, LeastForBeginner, learnt);
        if (level.IsEasier) share = Math.Min(MostForBeginner, share + ReliefForBeginner);
        else if (hard.Contains(level.Number)) share -= SummitForBeginner;
        else share += learnt * (Wave[level.Number % 10].Least - AverageLeast);
        return Enumerable.Range(1, most).FirstOrDefault(moves => beginner.ShareWon(moves) >= share, most);
    }

    static int Moves(Figures normal, Figures strong, Wish wish, int most)
    {
        var moves = Math.Min(most, (int)MathF.Round(normal.BestMoves * wish.Ease));
        while (normal.ShareWon(moves) > wish.Most) moves--;
        while (moves < most && (normal.ShareWon(moves) < wish.Least || IsTooHardForStrong())) moves++;
        return moves;

        bool IsTooHardForStrong() =>
            strong.ShareWon(moves) < LeastForStrong && normal.ShareWon(moves + 1) < wish.Most + Tolerance;
    }

    /// <summary>Returns the full score, a multiple of 100, that comes closest to the desired distribution of stars.</summary>
    static int FullScore(Figures figures) =>
        Enumerable.Range(5, figures.Scores.DefaultIfEmpty().Max() / 50 + 1).Select(static hundreds => hundreds * 100)
            .MinBy(score => figures.Stars(score).Zip(Stars).Sum(static share => MathF.Abs(share.First - share.Second)));
}
