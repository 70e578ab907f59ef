namespace Cubegrove.LevelLab.Making;

/// <summary>The left half of a board as a designer drew it. The right half follows from it.</summary>
sealed record Drawing(string Name, string[] Rows)
{
    public const int Height = 9;
    const char Free = '-', Upright = '!';

    /// <summary>Drawings stand side by side: a line of names, then their rows.</summary>
    public static List<Drawing> ReadAll(string file)
    {
        string[][] lines = [.. from line in File.ReadLines(Path.Join(LevelSource.Root, "tools/LevelLab/Making", file)) where line != "" && line[0] != '#' select line.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        return [.. from block in lines.Chunk(Height + 1) from drawing in block[0].Index() select new Drawing(drawing.Item, [.. block[1..].Select(row => row[drawing.Index])])];
    }

    public string Title => Name.Split('=')[0].TrimEnd(Upright).Replace('-', ' ');

    /// <summary>Those that a picture is painted with.</summary>
    public string Colours => Name.Split('=') is [_, var colours] ? colours : "";

    public bool Allows(View view) => Name[^1] != Upright || !view.IsSpun && !view.OnItsHead;

    /// <summary>The letter there, if something is drawn.</summary>
    public char? At(View view, GridPoint cell) => view.Drawn(cell) is var drawn && Rows[drawn.y][drawn.x] is not Free and var letter ? letter : null;

    /// <summary>All that is drawn, or what one letter stands for.</summary>
    public IEnumerable<GridPoint> Cells(View view, char? letter = null) => view.Cells.Where(cell => At(view, cell) is { } here && here == (letter ?? here));
}
