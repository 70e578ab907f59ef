namespace Cubegrove.Game.Board;

/// <summary>One goal of a level or of a block of curtains.</summary>
public sealed class LevelTarget
{
    public EItemType itemType;
    public EColorType color;
    /// <summary>Counted when an item is taken.</summary>
    public int collected;
    /// <summary>Counted when its flight reaches the panel.</summary>
    public int arrived;
    public int required;
}

/// <summary>A block of curtains over some cells. It opens when its own goals are met.</summary>
public sealed class SubGoalGroupRecord
{
    /// <summary>The lower-left cell.</summary>
    public int x, y;
    public int width = 1, height = 1;
    public readonly List<LevelTarget> goals = [];
}
