using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Calculates the positions of the cubes after a move, before new ones come in.</summary>
sealed class FallenBoard(GamePlay board)
{
    readonly BoardBorder border = board.mBorder;

    public int LargestGroupWithout(List<int> gone)
    {
        var colours = Fall(gone);
        var largest = 0;
        for (var x = 0; x < colours.GetLength(0); x++)
            for (var y = 0; y < colours.GetLength(1); y++)
                if (colours[x, y] is not EColorType.none and var colour) largest = Math.Max(largest, RemoveGroup(colours, x, y, colour));
        return largest;
    }

    /// <summary>Colours of the cubes after the fall. Pieces that can't fall hold up those above them.</summary>
    EColorType[,] Fall(List<int> gone)
    {
        var colours = new EColorType[border.maxX - border.minX + 1, border.maxY - border.minY + 1];
        for (var x = border.minX; x <= border.maxX; x++)
        {
            var free = border.minY;
            for (var y = border.minY; y <= border.maxY; y++)
            {
                if (board.PieceAt(x, y) is not { } piece || gone.Contains(piece.index)) continue;
                if (!piece.canFall || board.cellGrid[x, y] is { IsCovered: true } or { chains: > 0 }) free = y;
                if (piece.type == EItemType.cube) colours[x - border.minX, free - border.minY] = piece.color;
                free++;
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
