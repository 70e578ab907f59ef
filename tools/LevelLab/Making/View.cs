namespace Cubegrove.LevelLab.Making;

/// <summary>A way to use a drawing: its width and orientation. Cells count from the upper left.</summary>
/// <param name="Width">Number of columns: 9, or 8 without the middle column.</param>
/// <param name="IsSpun">True if the right half is the left one rotated by 180 degrees; otherwise it is its mirror image.</param>
/// <param name="OnItsHead">True if the drawing is upside down.</param>
readonly record struct View(int Width, bool IsSpun = false, bool OnItsHead = false)
{
    const int Bottom = Drawing.Height - 1;

    public static readonly IReadOnlyList<View> All =
    [
        .. from width in new[] { 9, 8 }
           from isSpun in new[] { false, true }
           from onItsHead in new[] { false, true }
           select new View(width, isSpun, onItsHead),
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
    public GridPoint Partner(GridPoint cell) => new(Width - 1 - cell.x, IsSpun ? Bottom - cell.y : cell.y);

    /// <summary>Returns the cell of the drawn left half that corresponds to a cell of the board.</summary>
    public GridPoint Drawn(GridPoint cell)
    {
        var partner = Partner(cell);
        if (cell.x > partner.x || cell.x == partner.x && cell.y > partner.y) cell = partner;
        return OnItsHead ? new(cell.x, Bottom - cell.y) : cell;
    }
}
