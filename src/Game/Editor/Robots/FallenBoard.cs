using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Predicts where the cubes are after a move, before new ones fall in.</summary>
sealed class FallenBoard(GamePlay board)
{
    readonly BoardBorder border = board.mBorder;

    /// <summary>Returns the size of the largest group of one colour after these pieces were removed.</summary>
    public int LargestGroupWithout(List<int> removed)
    {
        var colours = Fall(removed);
        var largest = 0;
        for (var x = 0; x < colours.GetLength(0); x++)
            for (var y = 0; y < colours.GetLength(1); y++)
                if (colours[x, y] is not EColorType.none and var colour) largest = Math.Max(largest, RemoveGroup(colours, x, y, colour));
        return largest;
    }

    /// <summary>
    /// Returns the colours of the cubes by column and row after they have fallen. Pieces that can't fall hold up those above them.
    /// </summary>
    EColorType[,] Fall(List<int> removed)
    {
        var colours = new EColorType[border.maxX - border.minX + 1, border.maxY - border.minY + 1];
        for (var x = border.minX; x <= border.maxX; x++)
        {
            var lowestFree = border.minY;
            for (var y = border.minY; y <= border.maxY; y++)
            {
                if (board.PieceAt(x, y) is not { } piece || removed.Contains(piece.index)) continue;
                if (!piece.canFall || board.cellGrid[x, y] is { IsCovered: true } or { chains: > 0 }) lowestFree = y;
                if (piece.type == EItemType.cube) colours[x - border.minX, lowestFree - border.minY] = piece.color;
                lowestFree++;
            }
        }
        return colours;
    }

    /// <summary>Removes a group of one colour and returns its size.</summary>
    static int RemoveGroup(EColorType[,] colours, int x, int y, EColorType colour)
    {
        if (x < 0 || y < 0 || x >= colours.GetLength(0) || y >= colours.GetLength(1) || colours[x, y] != colour) return 0;
        colours[x, y] = EColorType.none;
        return 1
            + RemoveGroup(colours, x - 1, y, colour) + RemoveGroup(colours, x + 1, y, colour)
            + RemoveGroup(colours, x, y - 1, colour) + RemoveGroup(colours, x, y + 1, colour);
    }
}
