using Cubegrove.Game.Player;
namespace Cubegrove.Game.Board;

/// <summary>
/// A level, with its files and the best results of the player. <see cref="ProgressManager"/> has those of the main game. Levels of events,
/// gold levels and timed levels have managers of their own.
/// </summary>
public sealed class LevelInfo
{
    /// <summary>Index of the level, from 0. Players see the index plus 1.</summary>
    public int index;
    public string displayName = "";
    public int stars, bestScore;
    /// <summary>Number of moves that were left at the first win; later wins don't change it. −1 if the level was never won.</summary>
    public int movesLeftRecord = -1;
    public int failCount;
    public bool unlocked;
    public string fileName = "", guideFileName = "";
    /// <summary>Numbers of losses after which the player gets an easier variant of the level, in ascending order.</summary>
    public readonly List<int> variantThresholds = [];
    /// <summary>
    /// True if the map shows this level as a chest until the player has opened the chest. Never set for levels of the kind gold_level.
    /// </summary>
    public bool isGoldLevel;
    public LevelKind kind;
    public LevelDifficulty difficulty;
    /// <summary>Time limit in seconds; −1 if there is none.</summary>
    public int timeLimit = -1;
    /// <summary>True for the copy of a hard level that players repeat in an event when they have won all levels.</summary>
    public bool isClearanceCopy;

    /// <summary>True for levels of holiday events. Each event counts its levels from 0.</summary>
    public bool IsOfEvent => kind is LevelKind.mother_day_level or LevelKind.father_day_level or LevelKind.summer_day_level;

    /// <summary>True if the index is that of a level in the main game. Events and timed levels count from 0 themselves.</summary>
    public bool IsOfMainGame => !IsOfEvent && kind != LevelKind.time_limited_level;

    /// <summary>True for the level of the main game that the player has reached.</summary>
    public bool IsCurrent => IsOfMainGame && index == ProgressManager.Instance.currentLevelIndex;

    /// <summary>
    /// True if the level counts for events, daily tasks and winning streaks. Levels that the player has won before don't count, except in
    /// the clearance event.
    /// </summary>
    public bool CountsForEvents =>
        kind == LevelKind.normal && (isClearanceCopy || index >= ProgressManager.Instance.currentLevelIndex);

    /// <summary>True if the player's set of levels or the first set has a file for the level.</summary>
    public bool HasFile =>
        File.Exists(LevelFilePaths.GetFile(fileName, index)) || File.Exists(LevelFilePaths.GetFile(fileName, GamePlay.ResPath_A));

    /// <summary>
    /// Returns the name of the file to play: an easier variant if the player has lost the level often, otherwise the normal one.
    /// </summary>
    public string GetLevelFileName()
    {
        var name = FindVariant() ?? fileName;
        Log.InEditor($"仅在编辑器下输出，加载关卡：{name}");
        return name;
    }

    /// <summary>Returns true if the player gets an easier variant of the level.</summary>
    public bool HasVariant() => FindVariant() != null;

    string? FindVariant() =>
        (from threshold in variantThresholds.AsEnumerable().Reverse()
         where failCount >= threshold
         let name = $"{fileName}_{threshold}"
         where File.Exists(LevelFilePaths.GetFile(name, index))
         select name).FirstOrDefault();
}

/// <summary>Kinds of levels. There are no levels of the kind thief_copy any more.</summary>
public enum LevelKind { normal, mother_day_level, father_day_level, summer_day_level, thief_copy, gold_level, time_limited_level }

public enum LevelDifficulty { normal, hard, veryHard }
