using Cubegrove.Game.Player;
namespace Cubegrove.Game.Board;

/// <summary>An entry of the level list: the player's results in the level, and its file.</summary>
public sealed class LevelInfo
{
    /// <summary>Zero-based. Players see the number counted from 1.</summary>
    public int index;
    public string displayName = "";
    public int stars, bestScore;
    /// <summary>Moves left at the first win; −1 before it.</summary>
    public int movesLeftRecord = -1;
    public int failCount;
    public bool unlocked;
    public string fileName = "", guideFileName = "";
    /// <summary>Numbers of losses after which an easier variant of the level is played, in ascending order.</summary>
    public readonly List<int> variantThresholds = [];
    public bool isGoldLevel;
    public LevelKind kind;
    public LevelDifficulty difficulty;
    /// <summary>Time limit in seconds; −1 if there is none.</summary>
    public int timeLimit = -1;
    /// <summary>True if the clearance event lets the player repeat a hard level. The level then counts as the current one.</summary>
    public bool isClearanceCopy;

    /// <summary>True for levels of an event. Their index counts within the event, not within the main game.</summary>
    public bool IsOfEvent => kind is LevelKind.mother_day_level or LevelKind.father_day_level or LevelKind.summer_day_level;

    /// <summary>True for the level of the main game that the player has reached.</summary>
    public bool IsCurrent => !IsOfEvent && index == ProgressManager.Instance.currentLevelIndex;

    /// <summary>True if the level has a file.</summary>
    public bool IsMade =>
        File.Exists(LevelFilePaths.GetFile(fileName, index)) || File.Exists(LevelFilePaths.GetFile(fileName, GamePlay.ResPath_A));

    /// <summary>Returns the file to play: the easiest variant for which the player has lost often enough, or else the usual file.</summary>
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
