namespace Cubegrove.LevelLab.Making;

/// <summary>
/// Chooses the colours of the cubes at the start of a level: patches of two to four cubes, as symmetrical as the board.
/// </summary>
static class CubeColours
{
    /// <summary>Colour patterns for a row, from the edge to the middle. Each following row begins further along the pattern.</summary>
    static readonly string[] RowPatterns =
        ["1122", "112233", "11223344", "1112223334", "112", "11233", "1121", "12234", "1122133", "12233441"];

    const int Tries = 60, LargestPatch = 4;
    /// <summary>Colours of a picture's surroundings: the first of the two background colours, and that of the border.</summary>
    const int BackgroundOfPictures = 2, Border = 3;

    /// <summary>Creates several random patterns and returns the best one.</summary>
    /// <returns>The colour of each cell, as an index.</returns>
    public static int[,] Arrange(Layout layout, int colours, Dice dice)
    {
        int[,]? best = null;
        var bestRating = float.MinValue;
        for (var i = 0; i < Tries; i++)
        {
            var rowPattern = RowPatterns[dice.Below(RowPatterns.Length)];
            int shift = dice.Below(rowPattern.Length), height = 1 + dice.Below(2), start = dice.Below(colours);
            var pattern = new int[layout.View.Width, Drawing.Height];
            foreach (var cell in layout.View.Cells)
            {
                var (column, row) = layout.View.ToDrawing(cell);
                var colour = rowPattern[(column + shift * (row / height)) % rowPattern.Length] - '1';
                pattern[cell.x, cell.y] = (colour + start + (colours > 3 ? row / 3 : 0)) % colours;
            }
            if (RatePatches(layout, pattern) is var rating && rating <= bestRating) continue;
            (best, bestRating) = (pattern, rating);
        }
        return best!;
    }

    /// <summary>Paints a picture with the cubes, on a background of two other colours.</summary>
    public static int[,] Paint(Layout layout, Drawing picture, Dice dice)
    {
        var painting = Arrange(layout, 2, dice);
        var painted = picture.Cells(layout.View).ToHashSet();
        foreach (var cell in layout.View.Cells)
        {
            var isBeside = GridPoint.Sides.Any(side => painted.Contains(cell + side));
            var around = isBeside ? Border : painting[cell.x, cell.y] + BackgroundOfPictures;
            painting[cell.x, cell.y] = picture.At(layout.View, cell) - '1' ?? around;
        }
        return painting;
    }

    /// <summary>
    /// Rates a pattern by the share of cubes in patches of two to four. Larger patches lower the rating, since they make the first moves
    /// too easy.
    /// </summary>
    static float RatePatches(Layout layout, int[,] colours)
    {
        var remaining = layout.Cubes.ToHashSet();
        float rating = 0, all = remaining.Count;
        while (remaining.Count > 0)
        {
            var first = remaining.First();
            var size = RemovePatch(first, colours[first.x, first.y]);
            rating += size switch { 1 => 0, <= LargestPatch => size, _ => -size };
        }
        return rating / all;

        // returns the size of the patch
        int RemovePatch(GridPoint cell, int colour)
        {
            if (!remaining.Contains(cell) || colours[cell.x, cell.y] != colour) return 0;
            remaining.Remove(cell);
            return 1 + GridPoint.Sides.Sum(side => RemovePatch(cell + side, colour));
        }
    }
}
