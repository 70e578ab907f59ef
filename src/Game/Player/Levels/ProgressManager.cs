using Cubegrove.Game.Board;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Player;

/// <summary>Stores the player's results in each level, and determines the current level.</summary>
public sealed partial class ProgressManager
{
    /// <summary>Number of levels on the map. The server has the same number in its class Profile.</summary>
    public const int LevelCount = 3675;

    const int None = -1;

    readonly SavedLevelNumbers stars = new("zvq_KeyGameProgress", static level => ref level.stars);
    readonly SavedLevelNumbers scores = new("zvq_KeyLevelScore_ProgressManager", static level => ref level.bestScore);
    readonly SavedLevelNumbers movesLeft = new("_KeySurplusMoves_ProgressManager", static level => ref level.movesLeftRecord);
    readonly SavedLevelNumbers fails = new("zvq_KeyFailCount", static level => ref level.failCount);

    public readonly IReadOnlyList<LevelInfo> levels = [.. Enumerable.Range(0, LevelCount).Select(index => new LevelInfo
    {
        index = index, displayName = $"{index + 1}", fileName = $"zvq_level_{index + 1:0000}", guideFileName = $"zvqguide_{index + 1:0000}",
    })];

    /// <summary>
    /// Zero-based index of the level after the last won one. Equals <see cref="LevelCount"/> when the last level is won.
    /// </summary>
    public int currentLevelIndex { get; private set; } = None;

    public static ProgressManager Instance => RunningGame.Get<ProgressManager>();

    public ProgressManager()
    {
        foreach (var numbers in (SavedLevelNumbers[])[stars, scores, movesLeft, fails]) numbers.LoadInto(levels);
        foreach (var level in levels) level.stars = Math.Clamp(level.stars, 0, 3);             // a damaged save may contain any number
        UpdateCurrentLevel();
    }

    /// <summary>Called once, at the start of the game, when the player's test group is known. Each group has its own levels.</summary>
    public void Init()
    {
        LoadDifficultyRevise();
        LoadDifficulties();
        CheckAllLevelFiles();
        TrackDay2Progress();
    }

    public LevelInfo? GetLevelInfo(int index) => index >= 0 && index < levels.Count ? levels[index] : null;

    /// <summary>Returns a level, or null if the index is that of no level or the file is missing.</summary>
    public LevelInfo? GetMadeLevel(int index) => GetLevelInfo(index) is { HasFile: true } level ? level : null;

    public int GetTotalStars() => levels.Sum(level => level.stars);

    /// <summary>Returns the number that players see for a level index. Players who have won all levels stay at the last one.</summary>
    public static int NumberOf(int index) => Math.Min(index + 1, LevelCount);

    /// <summary>Returns a level index from an external source, or 0 if it is out of range.</summary>
    public static int Sanitize(int index) => index is >= 0 and <= LevelCount ? index : 0;

    public void UpdateCurrentLevel()
    {
        var before = currentLevelIndex;
        currentLevelIndex = levels.Count;
        while (currentLevelIndex > 0 && levels[currentLevelIndex - 1].stars == 0) currentLevelIndex--;
        foreach (var level in levels) level.unlocked = level.index <= currentLevelIndex;

        if (before != None && currentLevelIndex > before) AnalyticsSdkBridge.UserSet(new() { ["current_dungeon"] = currentLevelIndex });
        ServiceSdkManager.Instance.SetCrashKey("CrashKey_LevelProgress", $"{currentLevelIndex + 1}");
    }

    /// <summary>Saves the stars of a won level, unless the player had more already.</summary>
    public void UpdateLevelStars(int index, int count)
    {
        if (GetLevelInfo(index) is { } level) level.stars = Math.Max(level.stars, count);
        SaveStars();
    }

    public void UpdateLevelScore(int index, int score)
    {
        if (GetLevelInfo(index) is { } level) level.bestScore = Math.Max(level.bestScore, score);
        Save(scores);
    }

    /// <summary>Saves how many moves were left when a level was won. Only the first win counts.</summary>
    public void SetSurplusMovesOnce(int index, int count)
    {
        if (GetLevelInfo(index) is { movesLeftRecord: < 0 } level) level.movesLeftRecord = count;
        Save(movesLeft);
    }

    /// <summary>Counts a loss, both for the played level and, if that is a copy, for the original.</summary>
    public void AddFailCount(LevelInfo level)
    {
        level.failCount++;
        SetFailCount(level.index, level.failCount);
    }

    public void SetFailCount(int index, int count)
    {
        if (GetLevelInfo(index) is { } level) level.failCount = count;
        Save(fails);
    }

    public void MarkGoldLevels(IEnumerable<int> indexes)
    {
        foreach (var index in indexes)
            if (GetLevelInfo(index) is { } level) level.isGoldLevel = true;
    }

    /// <summary>Gives every level three stars, for developers.</summary>
    public void SetAllStarsThree()
    {
        foreach (var level in levels) level.stars = 3;
        SaveStars();
    }

    /// <summary>Updates the current level first, because results beyond it aren't saved.</summary>
    void SaveStars()
    {
        UpdateCurrentLevel();
        Save(stars);
    }

    void Save(SavedLevelNumbers numbers) => numbers.Save(levels, upTo: currentLevelIndex);

    /// <summary>Returns copies of the hard levels, which are played again in an event.</summary>
    public List<LevelInfo> BuildHardLevelList()
    {
        List<LevelInfo> hard = [.. HardLevels.Select((level, place) => CopyOf(level, $"{place + 1}"))];
        return hard.Count > 0 ? hard : [new()];
    }

    static LevelInfo CopyOf(LevelInfo level, string name)
    {
        var copy = new LevelInfo
        {
            index = level.index, displayName = name, failCount = level.failCount, fileName = level.fileName, isClearanceCopy = true,
        };
        copy.variantThresholds.AddRange(level.variantThresholds);
        return copy;
    }

    /// <summary>Reports how far the player has got on the day after the first start.</summary>
    void TrackDay2Progress()
    {
        if (!AppOpenCountManager.Instance.IsSecondCalendarDay()) return;
        var tens = Math.Min(currentLevelIndex / 10, 5);
        AdjustEventTable.TrackOnce("key_game_progress_at_day_2", $"1_secondday_pass_lv{tens * 10 + 1}_act");
    }
}
