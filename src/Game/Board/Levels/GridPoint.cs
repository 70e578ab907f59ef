namespace Cubegrove.Game.Board;

/// <summary>Position of a cell: column and row. Rows are counted from the bottom.</summary>
public readonly record struct GridPoint(int x, int y)
{
    /// <summary>Offsets to the four neighbours.</summary>
    public static readonly GridPoint[] Sides = [new(-1, 0), new(1, 0), new(0, -1), new(0, 1)];

    public static GridPoint operator +(GridPoint place, GridPoint step) => new(place.x + step.x, place.y + step.y);
}
