namespace Cubegrove.Game.Board;

/// <summary>The reason why a level is refused, and the cell that causes it, if there is one.</summary>
public sealed class LevelException(string reason, GridPoint? cell = null)
    : Exception(cell is { } at ? $"{reason} at ({at.x}, {at.y})" : reason)
{
    public GridPoint? Cell => cell;
}
