namespace Cubegrove.LevelLab.Making;

/// <summary>A board that is being composed, with its cells in the notation of level files.</summary>
sealed class Layout
{
    /// <summary>Placeholder for a colour, which is chosen later.</summary>
    public const char AnyColour = '#';
    /// <summary>Marks a cell that a large piece covers.</summary>
    public const string Covered = "_";
    const string Cube = "#", NoCell = ".";

    readonly string[,] cells;

    public Layout(View view, HashSet<GridPoint> board)
    {
        (View, cells) = (view, new string[view.Width, Drawing.Height]);
        foreach (var cell in view.Cells) this[cell] = board.Contains(cell) ? Cube : NoCell;
    }

    public View View { get; }

    public string this[GridPoint cell] { get => cells[cell.x, cell.y]; set => cells[cell.x, cell.y] = value; }

    public bool HasCube(GridPoint cell) => this[cell] == Cube;

    /// <summary>Returns whether the board has no cell to the left of this one.</summary>
    public bool IsFirstInRow(GridPoint cell) => cell.x == 0 || cells[cell.x - 1, cell.y] == NoCell;

    /// <summary>Returns whether the board has no cell below this one.</summary>
    public bool IsLowest(GridPoint cell) => Enumerable.Range(cell.y + 1, Drawing.Height - cell.y - 1).All(y => cells[cell.x, y] == NoCell);

    public IEnumerable<GridPoint> Cubes => View.Cells.Where(HasCube);

    /// <summary>
    /// Places the pieces of a part. Those with a direction face the middle: right in the left half, left in the right half.
    /// </summary>
    public void Place(Part part)
    {
        foreach (var cell in part.Cells) this[cell] = Covered;
        foreach (var origin in part.Origins) this[origin] = origin.x < View.Width / 2 ? part.Cell : part.Cell.Replace('>', '<');
    }

    /// <summary>Writes a cell and its symmetrical counterpart.</summary>
    public void PlacePair(GridPoint cell, string text) => this[cell] = this[View.Counterpart(cell)] = text;

    /// <summary>
    /// Connects two areas that are separated by an empty row: what falls out of the upper one appears at the opposite side
    /// of the lower one.
    /// </summary>
    public void LinkAreas()
    {
        for (var y = 1; y < Drawing.Height - 1; y++)
        {
            if (!IsEmpty(y) || cells[0, y - 1] == NoCell || cells[0, y + 1] == NoCell) continue;
            foreach (var (mark, x) in new[] { 0, 1, View.Width - 2, View.Width - 1 }.Index())
            {
                cells[x, y - 1] += $"@in{mark + 1}";
                cells[View.Width - 1 - x, y + 1] += $"@out{mark + 1}";
            }
        }
    }

    bool IsEmpty(int row) => Enumerable.Range(0, View.Width).All(x => cells[x, row] == NoCell);

    /// <summary>Index of the lowest row with cells. Level files count rows from there.</summary>
    public int Bottom => Enumerable.Range(0, Drawing.Height).Last(row => !IsEmpty(row));

    public string Write(int[,] colours, char[] palette)
    {
        var top = Enumerable.Range(0, Drawing.Height).First(row => !IsEmpty(row));
        return string.Join('\n',
            from y in Enumerable.Range(top, Bottom - top + 1)
            let row = Enumerable.Range(0, View.Width).Select(x => TextOf(x, y).PadRight(3))
            select string.Join(' ', row).TrimEnd());

        string TextOf(int x, int y) => cells[x, y].Replace(AnyColour, palette[colours[x, y]]);
    }
}
