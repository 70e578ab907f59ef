using Cubegrove.Game.Player;
namespace Cubegrove.Game.Board;

/// <summary>One level of the list: what the player has reached in it, and which file it lies in.</summary>
public sealed class LevelInfo
{
    /// <summary>Counts from 0; players see it counted from 1.</summary>
    public int index;
    public string displayName = "";
    public int stars, bestScore;
    /// <summary>At the first win; −1 before it.</summary>
    public int movesLeftRecord = -1;
    public int failCount;
    public bool unlocked;
    public string fileName = "", guideFileName = "";
    /// <summary>After so many losses an easier file takes the place of the first.</summary>
    public readonly List<int> variantThresholds = [];
    public bool isGoldLevel;
    public LevelKind kind;
    public LevelDifficulty difficulty;
    /// <summary>Seconds to play; −1 without a limit.</summary>
    public int timeLimit = -1;
    /// <summary>Plays a hard level once more for the clearance event, and counts as the current one.</summary>
    public bool isClearanceCopy;

    /// <summary>It lies on the way of an event. Its index counts there, and says nothing about the way through the game.</summary>
    public bool IsOfEvent => kind is LevelKind.mother_day_level or LevelKind.father_day_level or LevelKind.summer_day_level;

    /// <summary>The one that the player has reached.</summary>
    public bool IsCurrent => !IsOfEvent && index == ProgressManager.Instance.currentLevelIndex;

    /// <summary>It has a file.</summary>
    public bool IsMade => File.Exists(LevelFilePaths.GetFile(fileName, index)) || File.Exists(LevelFilePaths.GetFile(fileName, GamePlay.ResPath_A));

    /// <summary>The file to play: the easiest one that the player has lost often enough for, if it exists.</summary>
    public string GetLevelFileName()
    {
        var name = FindVariant() ?? fileName;
        Log.InEditor($"仅在编辑器下输出，加载关卡：{name}");
        return name;
    }

    public bool HasVariant() => FindVariant() != null;

    string? FindVariant() =>
        (from threshold in variantThresholds.AsEnumerable().Reverse()
         where failCount >= threshold
         let name = $"{fileName}_{threshold}"
         where File.Exists(LevelFilePaths.GetFile(name, index))
         select name).FirstOrDefault();
}

public enum LevelKind { normal, mother_day_level, father_day_level, summer_day_level, thief_copy, gold_level, time_limited_level }

public enum LevelDifficulty { normal, hard, veryHard }
