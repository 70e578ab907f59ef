namespace Cubegrove.LevelLab.Making;

/// <summary>How a drawing is seen. Cells are counted from the upper left.</summary>
/// <param name="Width">9 columns, or 8 without the axis.</param>
/// <param name="IsSpun">The right half is the left one after half a turn; otherwise it is its mirror image.</param>
/// <param name="OnItsHead">Top and bottom have changed places.</param>
readonly record struct View(int Width, bool IsSpun = false, bool OnItsHead = false)
{
    const int Bottom = Drawing.Height - 1;

    public static readonly IReadOnlyList<View> All = [.. from width in new[] { 9, 8 } from spun in new[] { false, true } from head in new[] { false, true } select new View(width, spun, head)];

    public IEnumerable<GridPoint> Cells
    {
        get
        {
            for (var x = 0; x < Width; x++)
                for (var y = 0; y < Drawing.Height; y++) yield return new(x, y);
        }
    }

    /// <summary>The cell on the other side that looks the same.</summary>
    public GridPoint Partner(GridPoint cell) => new(Width - 1 - cell.x, IsSpun ? Bottom - cell.y : cell.y);

    /// <summary>The cell of the drawn half that stands for this one.</summary>
    public GridPoint Drawn(GridPoint cell)
    {
        var partner = Partner(cell);
        if (cell.x > partner.x || cell.x == partner.x && cell.y > partner.y) cell = partner;
        return OnItsHead ? new(cell.x, Bottom - cell.y) : cell;
    }
}
