namespace Cubegrove.LevelLab.Making;

/// <summary>The colours of the cubes that lie on a board at the start: calm patches of two to four, as symmetrical as the board.</summary>
static class Carpet
{
    /// <summary>Each runs from the edge to the middle. The next row begins further along it.</summary>
    static readonly string[] Threads = ["1122", "112233", "11223344", "1112223334", "112", "11233", "1121", "12234", "1122133", "12233441"];

    const int Tries = 60, LargestPatch = 4, GroundOfPictures = 2, Rim = 3;

    public static int[,] Weave(Layout layout, int colours, Dice dice)
    {
        int[,]? best = null;
        var calmest = float.MinValue;
        for (var i = 0; i < Tries; i++)
        {
            var thread = Threads[dice.Below(Threads.Length)];
            int shift = dice.Below(thread.Length), height = 1 + dice.Below(2), start = dice.Below(colours);
            var woven = new int[layout.View.Width, Drawing.Height];
            foreach (var cell in layout.View.Cells)
            {
                var (column, row) = layout.View.Drawn(cell);
                woven[cell.x, cell.y] = (thread[(column + shift * (row / height)) % thread.Length] - '1' + start + (colours > 3 ? row / 3 : 0)) % colours;
            }
            if (Calm(layout, woven) is var calm && calm <= calmest) continue;
            (best, calmest) = (woven, calm);
        }
        return best!;
    }

    /// <summary>A picture on a carpet of two colours, with a rim of the one that it has not. Its own first two are nowhere else.</summary>
    public static int[,] Paint(Layout layout, Drawing picture, Dice dice)
    {
        var carpet = Weave(layout, 2, dice);
        var painted = picture.Cells(layout.View).ToHashSet();
        foreach (var cell in layout.View.Cells)
            carpet[cell.x, cell.y] = picture.At(layout.View, cell) - '1' ?? (GridPoint.Sides.Any(side => painted.Contains(cell + side)) ? Rim : carpet[cell.x, cell.y] + GroundOfPictures);
        return carpet;
    }

    /// <summary>The share of cubes that lie in patches of a good size. Large ones take the fun out of the first moves.</summary>
    static float Calm(Layout layout, int[,] colours)
    {
        var left = layout.Cubes.ToHashSet();
        float calm = 0, all = left.Count;
        while (left.Count > 0)
        {
            var first = left.First();
            var size = Take(first, colours[first.x, first.y]);
            calm += size switch { 1 => 0, <= LargestPatch => size, _ => -size };
        }
        return calm / all;

        int Take(GridPoint cell, int colour) =>
            left.Contains(cell) && colours[cell.x, cell.y] == colour && left.Remove(cell) ? 1 + GridPoint.Sides.Sum(side => Take(cell + side, colour)) : 0;
    }
}
