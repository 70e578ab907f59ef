namespace Cubegrove.Game.Board;

/// <summary>Calculates which cells a piece covers.</summary>
public static class PieceShape
{
    /// <param name="x">Column of the cell with the piece: its lower-left cell or, for an ice breaker, that of the vehicle.</param>
    /// <param name="layers">Hits left. Each of them adds a cell to the track of an ice breaker.</param>
    public static IEnumerable<GridPoint> Cells(EItemType type, int x, int y, int size, int layers, EDir direction)
    {
        var (columns, rows) = type switch
        {
            EItemType.big_rocket => direction switch
            {
                EDir.left or EDir.right => (2, 1),
                EDir.up or EDir.down => (1, 2),
                _ => (0, 0),
            },
            // the track extends from the vehicle against its direction
            EItemType.ice_breaker_up => (1, -layers - 1),
            EItemType.ice_breaker_down => (1, layers + 1),
            EItemType.ice_breaker_left => (layers + 1, 1),
            EItemType.ice_breaker_right => (-layers - 1, 1),
            _ => (size, size),
        };
        for (var row = 0; row < Math.Abs(rows); row++)
            for (var column = 0; column < Math.Abs(columns); column++)
                yield return new(x + column * Math.Sign(columns), y + row * Math.Sign(rows));
    }

    public static bool IsOneCell(EItemType type, int size) => size == 1 && !IsLong(type);

    /// <summary>Returns true for kinds that aren't square.</summary>
    public static bool IsLong(EItemType type) => type == EItemType.big_rocket || IsIceBreaker(type);

    public static bool IsIceBreaker(EItemType type) => type is >= EItemType.ice_breaker_up and <= EItemType.ice_breaker_right;
}
