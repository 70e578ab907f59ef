using Cubegrove.LevelLab.Making;
namespace Cubegrove.LevelLab;

/// <summary>
/// Calculates how many moves a level gives and which score earns three stars. The number of moves is a multiple of those that the best
/// games of a normal player needed. It is corrected if the player would then win too many or too few games.
/// </summary>
sealed class Tuning(Lab lab)
{
    /// <summary>The desired difficulty of a level.</summary>
    /// <param name="MovesFactor">Factor for the number of moves that the best games needed.</param>
    /// <param name="MinWon">Minimum share of games that a normal player should win.</param>
    /// <param name="MaxWon">Maximum share of games that a normal player should win.</param>
    readonly record struct Target(float MovesFactor, float MinWon, float MaxWon);

    static readonly Target Hard = new(1.3f, .28f, .42f), EasierVersion = new(1.6f, .6f, .75f);

    /// <summary>
    /// Difficulty by the last digit of a level's number. It rises from 1 to 5 and from 6 to 10, so that players can relax after each hard
    /// level.
    /// </summary>
    static readonly Target[] TargetByDigit =
    [
        new(1.4f, .47f, .6f), new(1.7f, .76f, .84f), new(1.6f, .7f, .82f), new(1.55f, .65f, .78f), new(1.5f, .6f, .72f),
        new(1.45f, .52f, .66f), new(1.7f, .77f, .84f), new(1.55f, .66f, .8f), new(1.5f, .6f, .74f), new(1.45f, .52f, .68f),
    ];

    /// <summary>
    /// The first 150 levels are tuned for beginners. A beginner should win nearly all games of the first five levels, and then slowly
    /// fewer: if the levels suddenly became very hard, people would give up.
    /// </summary>
    const int LastVeryEasyLevel = 5, LastBeginnerLevel = 150;
    /// <summary>Share of games that a beginner should win in the first five levels, and in level 150.</summary>
    const float BeginnerWinsFirst = .95f, BeginnerWinsLast = .33f;
    /// <summary>How many more games a beginner should win in the easier version of a level, and how many fewer in a hard level.</summary>
    const float MoreInEasierVersion = .2f, FewerInHardLevel = .12f;
    /// <summary>Average of MinWon in TargetByDigit. The difference from it makes the levels for beginners vary like later ones.</summary>
    const float AverageMinWon = .62f;

    /// <summary>Minimum share of games that a strong player should win.</summary>
    const float MinWonByStrong = .63f;
    /// <summary>How many more games than MaxWon a normal player may win, if a strong player would otherwise win too few.</summary>
    const float Tolerance = .08f;

    /// <summary>Desired shares of the won games that give one, two and three stars.</summary>
    static readonly float[] Stars = [.1f, .6f, .3f];

    /// <summary>Maximum number of moves; more would be tedious.</summary>
    const int MaxMoves = 30;
    /// <summary>Easier versions of levels can have this number of moves more.</summary>
    const int MoreMovesInEasierVersion = 6;
    /// <summary>Number of moves for which all levels are played here.</summary>
    const int TestMoves = 20;
    /// <summary>The strong player plays only this share of the games, which is enough to show whether skill helps.</summary>
    const float ShareOfStrong = .4f;

    readonly HashSet<int> hardLevels = [.. from row in LevelTable.Difficulties.Read() where row.Value != 0 select row.Level];

    /// <summary>Writes the suggested number of moves and the full score into the files.</summary>
    public void WriteMovesAndScores(List<LevelSource> sources)
    {
        WriteMoves(sources);
        foreach (var source in sources) source.ShortenCountdowns();
        // the games are repeated with the new number of moves, since moves that are left add to the score
        var games = lab.Play(sources.Select(static source => source.Level), [Skill.Normal]);
        foreach (var source in sources) source.Set("score", FullScore(new(source.Level, games[(source.Level, Skill.Normal)])));
    }

    /// <summary>Writes the suggested number of moves into the files.</summary>
    /// <returns>A function that returns the statistics on which the numbers are based.</returns>
    public Func<LevelSource, Skill, GameStatistics> WriteMoves(List<LevelSource> sources)
    {
        var levels = sources.ToDictionary(static source => source, static source => WithTestMoves(source.Level));
        var beginnerLevels = sources.Where(IsForBeginners).Select(source => levels[source]);
        var played = lab.Play(beginnerLevels, [Skill.Beginner])
            .Concat(lab.Play(levels.Values, [Skill.Normal]))
            .Concat(lab.Play(levels.Values, [Skill.Strong], ShareOfStrong))
            .ToDictionary();
        foreach (var source in sources)
        {
            var maxMoves = source.IsEasier ? MaxMoves + MoreMovesInEasierVersion : MaxMoves;
            source.Set("moves", IsForBeginners(source)
                ? MovesForBeginner(source, GameStatistics(source, Skill.Beginner), maxMoves)
                : Moves(GameStatistics(source, Skill.Normal), GameStatistics(source, Skill.Strong), TargetFor(source), maxMoves));
        }
        return GameStatistics;

        GameStatistics GameStatistics(LevelSource source, Skill skill) => new(levels[source], played[(levels[source], skill)]);
    }

    /// <summary>
    /// Returns a copy with a fixed number of moves. Automatic players continue when the moves are used up, so the games show the result for
    /// any number of moves, and earlier results stay valid when the number is changed.
    /// </summary>
    static LevelData WithTestMoves(LevelData level)
    {
        var copy = LevelFile.Read(LevelFile.Write(level));
        copy.moves = TestMoves;
        return copy;
    }

    Target TargetFor(LevelSource level) =>
        level.IsEasier ? EasierVersion
        : hardLevels.Contains(level.Number) || Chapters.IsOfEvent(level.Number) ? Hard
        : TargetByDigit[level.Number % 10];

    /// <summary>Minimum share of games that a normal player should win.</summary>
    public float MinWonFor(LevelSource level) => TargetFor(level).MinWon;

    static bool IsForBeginners(LevelSource level) => level.Number <= LastBeginnerLevel;

    int MovesForBeginner(LevelSource level, GameStatistics beginner, int maxMoves)
    {
        var progress = MathF.Sqrt(Math.Max(0, level.Number - LastVeryEasyLevel) / (float)(LastBeginnerLevel - LastVeryEasyLevel));
        var share = float.Lerp(BeginnerWinsFirst, BeginnerWinsLast, progress);
        if (level.IsEasier) share = Math.Min(BeginnerWinsFirst, share + MoreInEasierVersion);
        else if (hardLevels.Contains(level.Number)) share -= FewerInHardLevel;
        else share += progress * (TargetByDigit[level.Number % 10].MinWon - AverageMinWon);
        return Enumerable.Range(1, maxMoves).FirstOrDefault(moves => beginner.ShareWon(moves) >= share, maxMoves);
    }

    static int Moves(GameStatistics normal, GameStatistics strong, Target target, int maxMoves)
    {
        var moves = Math.Min(maxMoves, (int)MathF.Round(normal.BestMoves * target.MovesFactor));
        while (normal.ShareWon(moves) > target.MaxWon) moves--;
        while (moves < maxMoves && (normal.ShareWon(moves) < target.MinWon || IsTooHardForStrong())) moves++;
        return moves;

        bool IsTooHardForStrong() =>
            strong.ShareWon(moves) < MinWonByStrong && normal.ShareWon(moves + 1) < target.MaxWon + Tolerance;
    }

    /// <summary>Returns the score for three stars that comes closest to the desired distribution of stars, as a multiple of 100.</summary>
    static int FullScore(GameStatistics figures) =>
        Enumerable.Range(5, figures.Scores.DefaultIfEmpty().Max() / 50 + 1).Select(static hundreds => hundreds * 100)
            .MinBy(score => figures.Stars(score).Zip(Stars).Sum(static share => MathF.Abs(share.First - share.Second)));
}
