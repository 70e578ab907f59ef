namespace Cubegrove.Game.Board;

/// <summary>
/// The paths along which pieces fall. Each begins at the top of a column. Where it reaches a teleport, it continues at the exit.
/// </summary>
partial class GamePlay
{
    public TeleportKind GetTeleportKind(GridPoint place) => cellGrid[place]?.teleportKind ?? TeleportKind.none;

    /// <summary>
    /// Builds all fall paths. <see cref="LevelCheck"/> ensures that each teleport entry has an exit and that no path is endless.
    /// </summary>
    void BuildFallPaths()
    {
        status.fallPaths.Clear();
        for (var x = mBorder.minX; x <= mBorder.maxX; x++)
        {
            var path = new List<GridPoint>();
            Trace(path, x, mBorder.maxY);
            if (path.Count > 0) status.fallPaths.Add(path);
        }
    }

    /// <summary>
    /// Adds the cells below a position to a path, also across gaps in the column. Continues at the exit of a teleport entry, but stops
    /// above an exit, because that cell belongs to another path.
    /// </summary>
    void Trace(List<GridPoint> path, int x, int y)
    {
        for (; y >= mBorder.minY; y--)
        {
            if (cellGrid[x, y] is not { } cell) continue;
            if (cell.teleportKind == TeleportKind.tpOut) return;
            path.Add(new(x, y));
            if (cell.teleportKind == TeleportKind.none) continue;
            path.Add(cell.teleportExit);
            (x, y) = (cell.teleportExit.x, cell.teleportExit.y);
        }
    }

    /// <summary>Assigns a piece to the path that leads through its cell. Without such a path, the piece can't fall.</summary>
    void AssignPath(BoardPieceInfo piece)
    {
        var (path, step) = FindPathOfCell(piece.Place) ?? (-1, 0);
        (piece.pathIndex, piece.pathTarget, piece.pathStep) = (path, step, step);
    }

    (int Path, int Step)? FindPathOfCell(GridPoint cell)
    {
        for (var path = 0; path < status.fallPaths.Count; path++)
            if (status.fallPaths[path].IndexOf(cell) is >= 0 and var step) return (path, step);
        return null;
    }

    /// <summary>
    /// Returns the path that begins in the column of a cell, and the position of the cell in it. For cells above the board, this is
    /// negative.
    /// </summary>
    (int Path, int Step)? FindColumnPath(GridPoint cell)
    {
        var path = status.fallPaths.FindIndex(path => path[0].x == cell.x);
        return path < 0 ? null : (path, status.fallPaths[path][0].y - cell.y);
    }

    /// <summary>Creates the pieces that wait above the board, and sorts them, since they drop in from the last to the first.</summary>
    void QueuePresetDrops()
    {
        status.presetDrops.Clear();
        var above = status.reserveCells.FindAll(cell => cell.y > mBorder.maxY && cell.itemType != EItemType.none);
        status.reserveCells.RemoveAll(cell => cell.y > mBorder.maxY);
        above.Reverse();
        foreach (var data in above)
        {
            if (FindColumnPath(new(data.x, data.y)) is not var (path, step)) continue;
            var piece = MakePiece(data);
            (piece.pathIndex, piece.pathTarget, piece.pathStep) = (path, step, step);
            status.presetDrops.Add(piece);
        }
        SortByStep(status.presetDrops);
    }

    /// <summary>Sorts waiting pieces so that the lowest are last. Pieces of the same height keep their order.</summary>
    static void SortByStep(List<BoardPieceInfo> drops)
    {
        BoardPieceInfo[] sorted = [.. drops.OrderBy(static piece => piece.pathStep)];
        drops.Clear();
        drops.AddRange(sorted);
    }
}
