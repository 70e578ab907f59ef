namespace Cubegrove.Game.Board;

/// <summary>Why a level can't be played, and where on its board.</summary>
public sealed class LevelException(string reason, GridPoint? cell = null)
    : Exception(cell is { } at ? $"{reason} at ({at.x}, {at.y})" : reason)
{
    public GridPoint? Cell => cell;
}
