namespace Cubegrove.LevelLab.Making;

/// <summary>
/// A designer's drawing of the left half of a board, from which the right half is derived. Letters mark the parts that
/// different pieces fill.
/// </summary>
sealed record Drawing(string Name, string[] Rows)
{
    public const int Height = 9;
    const char Free = '-';
    /// <summary>Ends the name of a drawing that must not be rotated or turned upside down.</summary>
    const char Upright = '!';

    /// <summary>Reads all drawings of a file. Several drawings are side by side, below a line with their names.</summary>
    public static List<Drawing> ReadAll(string file)
    {
        string[][] lines =
        [
            .. from line in File.ReadLines(Path.Join(LevelSource.Root, "tools/LevelLab/Making", file))
               where line != "" && line[0] != '#'
               select line.Split(' ', StringSplitOptions.RemoveEmptyEntries),
        ];
        return
        [
            .. from block in lines.Chunk(Height + 1)
               from drawing in block[0].Index()
               select new Drawing(drawing.Item, [.. block[1..].Select(row => row[drawing.Index])]),
        ];
    }

    public string Title => Name.Split('=')[0].TrimEnd(Upright).Replace('-', ' ');

    /// <summary>The cube colours of a picture, listed after "=" in its name.</summary>
    public string Colours => Name.Split('=') is [_, var colours] ? colours : "";

    /// <summary>Returns whether the drawing may be used in this view.</summary>
    public bool Allows(View view) => Name[^1] != Upright || !view.IsRotated && !view.IsUpsideDown;

    /// <summary>Returns the letter in a cell, or null if nothing is drawn there.</summary>
    public char? At(View view, GridPoint cell)
    {
        var drawn = view.ToDrawing(cell);
        return Rows[drawn.y][drawn.x] is not Free and var letter ? letter : null;
    }

    /// <summary>Returns all drawn cells, or those with one letter.</summary>
    public IEnumerable<GridPoint> Cells(View view, char? letter = null) =>
        view.Cells.Where(cell => At(view, cell) is { } here && here == (letter ?? here));
}
