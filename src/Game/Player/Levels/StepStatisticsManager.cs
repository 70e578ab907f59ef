using Cubegrove.Game.Services;
namespace Cubegrove.Game.Player;

/// <summary>Records how new players do in levels 4 to 15. Only the first win of each level counts.</summary>
public sealed class StepStatisticsManager
{
    const int First = 3, Count = 12, NotYet = -1;

    readonly StepStatisticsRecord[] records = [.. Enumerable.Range(First, Count).Select(index => new StepStatisticsRecord(index))];

    public static StepStatisticsManager Instance => RunningGame.Get<StepStatisticsManager>();

    public StepStatisticsRecord? FindRecord(int levelIndex) => Array.Find(records, record => record.levelIndex == levelIndex);

    public bool AllPassed() => records.All(record => record.passed);

    public int SumMovesLeft() => records.Sum(record => record.movesLeft);
    public int SumScores() => records.Sum(record => record.score);
    public int SumSeconds() => records.Sum(record => record.seconds);

    // −1 until all of these levels are won
    public int TotalMovesLeftIfAllPassed() => AllPassed() ? SumMovesLeft() : NotYet;
    public int TotalScoreIfAllPassed() => AllPassed() ? SumScores() : NotYet;
    public int TotalSecondsIfAllPassed() => AllPassed() ? SumSeconds() : NotYet;

    public void RecordLevelPass(int levelIndex, int score, int movesLeft, int seconds)
    {
        if (FindRecord(levelIndex) is not { } record || record.passed) return;
        (record.score.Value, record.movesLeft.Value, record.seconds.Value, record.passed.Value) = (score, movesLeft, seconds, true);
        if (!AllPassed()) return;

        AnalyticsSdkBridge.UserSet(new() { ["remain_steps_4to15"] = SumMovesLeft() });
        AnalyticsSdkBridge.UserSet(new() { ["scores_4to15"] = SumScores() });
        AnalyticsSdkBridge.UserSet(new() { ["use_time_4to15"] = SumSeconds() });
        Log.InEditor("4-15关，剩余步数，分数，通关耗时，统计，只上传一次");
    }

    /// <summary>Returns all records as a text, for developers.</summary>
    public string BuildReport() =>
        $"4-15关步数情况：{string.Concat(records.Select(Describe))}"
        + $"分数：{SumScores()} 剩余步数：{SumMovesLeft()} 通关耗时：{SumSeconds()} ";

    static string Describe(StepStatisticsRecord record) =>
        $"{record.levelIndex + 1} {(record.passed ? 1 : 0)} {record.score} {record.movesLeft} {record.seconds}；";
}

public sealed class StepStatisticsRecord(int levelIndex)
{
    public readonly int levelIndex = levelIndex;
    public readonly Saved<bool> passed = new($"_KeyHasPass_StepStatistics_{levelIndex}");
    public readonly Saved<int> movesLeft = new($"_KeyRemainSteps_StepStatistics_{levelIndex}");
    public readonly Saved<int> score = new($"_KeyVictoryScore_UseStepStatisticsVo_{levelIndex}");
    public readonly Saved<int> seconds = new($"_KeyTimeSecond_UseStepStatisticsVo_{levelIndex}");
}
