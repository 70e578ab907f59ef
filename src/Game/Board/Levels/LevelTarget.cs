namespace Cubegrove.Game.Board;

/// <summary>One goal of a level or of a block of curtains.</summary>
public sealed class LevelTarget
{
    public EItemType itemType;
    public EColorType color;
    /// <summary>Number of items removed from the board.</summary>
    public int collected;
    /// <summary>Number of items that have finished their flight to the goal.</summary>
    public int arrived;
    public int required;
}

/// <summary>Curtains over a rectangle of cells. They open when their own goals are met.</summary>
public sealed class SubGoalGroupRecord
{
    /// <summary>The lower-left cell.</summary>
    public int x, y;
    public int width = 1, height = 1;
    public readonly List<LevelTarget> goals = [];
}
