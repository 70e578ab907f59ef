namespace Cubegrove.Game.Board;

/// <summary>A goal of a level or of curtains: a number of items to collect.</summary>
public sealed class LevelTarget
{
    public EItemType itemType;
    public EColorType color;
    /// <summary>Number of items that were removed from the board. The rules use this number.</summary>
    public int collected;
    /// <summary>Number of items that have also arrived at the goal. The display shows this number.</summary>
    public int arrived;
    public int required;
}

/// <summary>Curtains over a rectangle of cells. They have goals of their own, and open when these are met.</summary>
public sealed class SubGoalGroupRecord
{
    /// <summary>The lower-left cell.</summary>
    public int x, y;
    public int width = 1, height = 1;
    public readonly List<LevelTarget> goals = [];

    /// <summary>Returns curtains for which nothing is collected yet. Each game needs its own, since it counts in them.</summary>
    public SubGoalGroupRecord ForNewGame()
    {
        var copy = new SubGoalGroupRecord { x = x, y = y, width = width, height = height };
        foreach (var goal in goals) copy.goals.Add(new() { itemType = goal.itemType, color = goal.color, required = goal.required });
        return copy;
    }
}
