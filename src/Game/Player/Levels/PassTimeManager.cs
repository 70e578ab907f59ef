using Cubegrove.Game.Services;
namespace Cubegrove.Game.Player;

/// <summary>Saves how many seconds the player needed for the first win of each early level.</summary>
public sealed class PassTimeManager
{
    readonly SortedDictionary<int, int> passTimes = [];

    public static PassTimeManager Instance => RunningGame.Get<PassTimeManager>();

    /// <summary>
    /// Loads the saved times. Called at each visit to the map, because the remote configuration can change which levels are measured.
    /// </summary>
    public void Load()
    {
        passTimes.Clear();
        var end = Math.Min(MiscConfigManager.GetPassTimeEnd(), ProgressManager.LevelCount);
        for (var index = Math.Max(MiscConfigManager.GetPassTimeStart(), 1) - 1; index < end; index++)
            passTimes[index] = RunningGame.Current.Store.Get(Key(index), 0);
        LogSummary();
    }

    public void RecordPassTime(int levelIndex, int seconds)
    {
        if (seconds < 1) return;
        if (passTimes.TryGetValue(levelIndex, out var before) && before < 1)
        {
            passTimes[levelIndex] = seconds;
            RunningGame.Current.Store.Set(Key(levelIndex), seconds);
            AnalyticsSdkBridge.UserSet(new() { ["group_time"] = TotalSeconds });
        }
        LogSummary();
    }

    /// <summary>Sum of all times. A long, because an int could overflow if the save is damaged.</summary>
    long TotalSeconds => passTimes.Values.Sum(static seconds => (long)seconds);

    void LogSummary() => Log.InEditor(
        $"通关耗时        {string.Concat(passTimes.Select(level => $"  {level.Key + 1}-{level.Value}秒  "))}        "
        + $"关卡数量{passTimes.Values.Count(time => time > 0)}  总时间{TotalSeconds}秒");

    static string Key(int levelIndex) => $"PassTimeManager_{levelIndex}";
}
