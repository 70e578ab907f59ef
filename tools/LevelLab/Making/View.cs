namespace Cubegrove.LevelLab.Making;

/// <summary>The width and symmetry of a board that is made from a drawing of its left half. Cells count from the upper left.</summary>
/// <param name="Width">Number of columns: 9, or 8 without the middle column.</param>
/// <param name="IsRotated">True if the right half is the left one rotated by 180 degrees; otherwise it is its mirror image.</param>
/// <param name="IsUpsideDown">True if the drawing is upside down.</param>
readonly record struct View(int Width, bool IsRotated = false, bool IsUpsideDown = false)
{
    const int Bottom = Drawing.Height - 1;

    public static readonly IReadOnlyList<View> All =
    [
        .. from width in new[] { 9, 8 }
           from isRotated in new[] { false, true }
           from isUpsideDown in new[] { false, true }
           select new View(width, isRotated, isUpsideDown),
    ];

    public IEnumerable<GridPoint> Cells
    {
        get
        {
            for (var x = 0; x < Width; x++)
                for (var y = 0; y < Drawing.Height; y++) yield return new(x, y);
        }
    }

    /// <summary>Returns the symmetrical counterpart of a cell.</summary>
    public GridPoint Counterpart(GridPoint cell) => new(Width - 1 - cell.x, IsRotated ? Bottom - cell.y : cell.y);

    /// <summary>Returns the cell of the drawn left half that corresponds to a cell of the board.</summary>
    public GridPoint ToDrawing(GridPoint cell)
    {
        var counterpart = Counterpart(cell);
        if (cell.x > counterpart.x || cell.x == counterpart.x && cell.y > counterpart.y) cell = counterpart;
        return IsUpsideDown ? new(cell.x, Bottom - cell.y) : cell;
    }
}
