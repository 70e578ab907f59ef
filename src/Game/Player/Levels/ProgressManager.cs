using Cubegrove.Game.Board;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Player;

/// <summary>The way through the levels: what the player has reached in each of them, and which one comes next.</summary>
public sealed partial class ProgressManager
{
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

    /// <summary>The first level after the last one with stars. After the last level there is none: then it is the number of levels.</summary>
    public int currentLevelIndex { get; private set; } = None;

    public static ProgressManager Instance => RunningGame.Get<ProgressManager>();

    public ProgressManager()
    {
        foreach (var numbers in (SavedLevelNumbers[])[stars, scores, movesLeft, fails]) numbers.LoadInto(levels);
        foreach (var level in levels) level.stars = Math.Clamp(level.stars, 0, 3);             // a damaged save may say anything
        UpdateCurrentLevel();
    }

    /// <summary>Once, at the start of the game: by then it is known which of two sets of levels is played.</summary>
    public void Init()
    {
        LoadDifficultyRevise();
        LoadDifficulties();
        CheckAllLevelFiles();
        TrackDay2Progress();
    }

    public LevelInfo? GetLevelInfo(int index) => index >= 0 && index < levels.Count ? levels[index] : null;

    /// <summary>The way is longer than the levels that are made: where there is no file, it ends for now.</summary>
    public LevelInfo? GetMadeLevel(int index) => GetLevelInfo(index) is { IsMade: true } level ? level : null;

    public int GetTotalStars() => levels.Sum(level => level.stars);

    /// <summary>A level's index that comes from outside. One that can't be is that of a new player.</summary>
    public static int Sane(int index) => index is >= 0 and <= LevelCount ? index : 0;

    public void UpdateCurrentLevel()
    {
        var before = currentLevelIndex;
        currentLevelIndex = levels.Count;
        while (currentLevelIndex > 0 && levels[currentLevelIndex - 1].stars == 0) currentLevelIndex--;
        foreach (var level in levels) level.unlocked = level.index <= currentLevelIndex;

        if (before != None && currentLevelIndex > before) AnalyticsSdkBridge.UserSet(new() { ["current_dungeon"] = currentLevelIndex });
        ServiceSdkManager.Instance.SetCrashKey("CrashKey_LevelProgress", $"{currentLevelIndex + 1}");
    }

    /// <summary>The best result counts.</summary>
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

    /// <summary>The first time counts.</summary>
    public void SetSurplusMovesOnce(int index, int count)
    {
        if (GetLevelInfo(index) is { movesLeftRecord: < 0 } level) level.movesLeftRecord = count;
        Save(movesLeft);
    }

    public void AddFailCount(int index) => SetFailCount(index, (GetLevelInfo(index)?.failCount ?? 0) + 1);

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

    /// <summary>For developers.</summary>
    public void SetAllStarsThree()
    {
        foreach (var level in levels) level.stars = 3;
        SaveStars();
    }

    /// <summary>The current level comes first: nothing beyond it is saved.</summary>
    void SaveStars()
    {
        UpdateCurrentLevel();
        Save(stars);
    }

    void Save(SavedLevelNumbers numbers) => numbers.Save(levels, upTo: currentLevelIndex);

    /// <summary>Hard levels, to be played once more for an event.</summary>
    public List<LevelInfo> BuildHardLevelList()
    {
        List<LevelInfo> hard = [.. HardLevels.Select((level, place) => CopyOf(level, $"{place + 1}"))];
        return hard.Count > 0 ? hard : [new()];
    }

    static LevelInfo CopyOf(LevelInfo level, string name)
    {
        var copy = new LevelInfo { index = level.index, displayName = name, failCount = level.failCount, fileName = level.fileName, isClearanceCopy = true };
        copy.variantThresholds.AddRange(level.variantThresholds);
        return copy;
    }

    /// <summary>How far somebody got by the second day.</summary>
    void TrackDay2Progress()
    {
        if (AppOpenCountManager.Instance.IsSecondCalendarDay())
            AdjustEventTable.TrackOnce("key_game_progress_at_day_2", $"1_secondday_pass_lv{Math.Min(currentLevelIndex / 10, 5) * 10 + 1}_act");
    }
}
