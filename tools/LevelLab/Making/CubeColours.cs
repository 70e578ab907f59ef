namespace Cubegrove.LevelLab.Making;

/// <summary>
/// Chooses the colours of the cubes at the start of a level: patches of two to four cubes, as symmetrical as the board.
/// </summary>
static class CubeColours
{
    /// <summary>Colour patterns for a row, from the edge to the middle. Each following row begins further along the pattern.</summary>
    static readonly string[] RowPatterns =
        ["1122", "112233", "11223344", "1112223334", "112", "11233", "1121", "12234", "1122133", "12233441"];

    const int Tries = 60, LargestPatch = 4, GroundOfPictures = 2, Rim = 3;

    public static int[,] Arrange(Layout layout, int colours, Dice dice)
    {
        int[,]? best = null;
        var calmest = float.MinValue;
        for (var i = 0; i < Tries; i++)
        {
            var rowPattern = RowPatterns[dice.Below(RowPatterns.Length)];
            int shift = dice.Below(rowPattern.Length), height = 1 + dice.Below(2), start = dice.Below(colours);
            var pattern = new int[layout.View.Width, Drawing.Height];
            foreach (var cell in layout.View.Cells)
            {
                var (column, row) = layout.View.Drawn(cell);
                var colour = rowPattern[(column + shift * (row / height)) % rowPattern.Length] - '1';
                pattern[cell.x, cell.y] = (colour + start + (colours > 3 ? row / 3 : 0)) % colours;
            }
            if (Calm(layout, pattern) is var calm && calm <= calmest) continue;
            (best, calmest) = (pattern, calm);
        }
        return best!;
    }

    /// <summary>Colours the cubes of a drawing, on a background of two other colours and with a border of the remaining colour.</summary>
    public static int[,] Paint(Layout layout, Drawing picture, Dice dice)
    {
        var painting = Arrange(layout, 2, dice);
        var painted = picture.Cells(layout.View).ToHashSet();
        foreach (var cell in layout.View.Cells)
        {
            var isBeside = GridPoint.Sides.Any(side => painted.Contains(cell + side));
            var around = isBeside ? Rim : painting[cell.x, cell.y] + GroundOfPictures;
            painting[cell.x, cell.y] = picture.At(layout.View, cell) - '1' ?? around;
        }
        return painting;
    }

    /// <summary>
    /// Rates a colouring by the part of cubes in patches of two to four. Larger patches count negative, since they make the
    /// first moves too easy.
    /// </summary>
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

        // removes a patch and returns its size
        int Take(GridPoint cell, int colour)
        {
            if (!left.Contains(cell) || colours[cell.x, cell.y] != colour) return 0;
            left.Remove(cell);
            return 1 + GridPoint.Sides.Sum(side => Take(cell + side, colour));
        }
    }
}
