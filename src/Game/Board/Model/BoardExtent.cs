namespace Cubegrove.Game.Board;

/// <summary>The columns and rows in which visible cells lie.</summary>
public sealed class BoardBorder
{
    public int minX, maxX, minY, maxY;

    public BoardBorder() => Reset();

    public void Reset() => (minX, minY, maxX, maxY) = (int.MaxValue, int.MaxValue, int.MinValue, int.MinValue);

    public void Include(int x, int y) =>
        (minX, minY, maxX, maxY) = (Math.Min(minX, x), Math.Min(minY, y), Math.Max(maxX, x), Math.Max(maxY, y));
}

/// <summary>Where each row and column begins and ends.</summary>
public sealed class BoardLineBounds
{
    public readonly int[] rowFirstX = new int[GamePlay.GridSize], rowLastX = new int[GamePlay.GridSize];
    public readonly int[] columnBottomY = new int[GamePlay.GridSize], columnTopY = new int[GamePlay.GridSize];
}
