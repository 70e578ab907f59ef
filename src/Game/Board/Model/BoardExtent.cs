namespace Cubegrove.Game.Board;

/// <summary>The smallest rectangle that contains all visible cells of a level.</summary>
public sealed class BoardBorder
{
    public int minX, maxX, minY, maxY;

    public BoardBorder() => Reset();

    public void Reset() => (minX, minY, maxX, maxY) = (int.MaxValue, int.MaxValue, int.MinValue, int.MinValue);

    public void Include(int x, int y) =>
        (minX, minY, maxX, maxY) = (Math.Min(minX, x), Math.Min(minY, y), Math.Max(maxX, x), Math.Max(maxY, y));

    public bool Contains(GridPoint cell) => cell.x >= minX && cell.x <= maxX && cell.y >= minY && cell.y <= maxY;
}

/// <summary>First and last cell of each row and column.</summary>
public sealed class BoardLineBounds
{
    public readonly int[] rowFirstX = new int[GamePlay.GridSize], rowLastX = new int[GamePlay.GridSize];
    public readonly int[] columnBottomY = new int[GamePlay.GridSize], columnTopY = new int[GamePlay.GridSize];

    /// <summary>Sets the bounds from the cells. Those of rows and columns without cells are 0.</summary>
    /// <param name="cells">Sorted by column from left to right, then from bottom to top.</param>
    public void Measure(List<BoardCell> cells)
    {
        foreach (var line in (int[][])[rowFirstX, rowLastX, columnBottomY, columnTopY]) Array.Clear(line);
        foreach (var column in cells.GroupBy(static cell => cell.x))
            (columnBottomY[column.Key], columnTopY[column.Key]) = (column.First().y, column.Last().y);
        foreach (var row in cells.GroupBy(static cell => cell.y))
            (rowFirstX[row.Key], rowLastX[row.Key]) = (row.First().x, row.Last().x);
    }
}
