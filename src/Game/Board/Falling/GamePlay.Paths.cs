namespace Cubegrove.Game.Board;

/// <summary>The ways down the board: one from the top of each column, on through teleports.</summary>
partial class GamePlay
{
    public TeleportKind GetTeleportKind(GridPoint place) => cellGrid[place]?.teleportKind ?? TeleportKind.none;

    /// <summary>The level was checked: every entry has its exit, and no way comes back to itself.</summary>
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

    /// <summary>Down a column, over its gaps. An exit is the end: what comes out of it belongs to another path.</summary>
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

    /// <summary>Puts a piece on the first path that leads through its cell. Without one it stays where it is.</summary>
    void FollowPath(BoardPieceInfo piece)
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

    /// <summary>The path that begins in that column, and the step there; above the board it is negative.</summary>
    (int Path, int Step)? FindColumnPath(GridPoint cell)
    {
        var path = status.fallPaths.FindIndex(path => path[0].x == cell.x);
        return path < 0 ? null : (path, status.fallPaths[path][0].y - cell.y);
    }

    /// <summary>Reserve cells above the board become pieces that wait there, the lowest last: it drops in first.</summary>
    void QueuePresetDrops()
    {
        status.presetDrops.Clear();
        var above = status.reserveCells.FindAll(cell => cell.y > mBorder.maxY && cell.itemType != EItemType.none);
        status.reserveCells.RemoveAll(cell => cell.y > mBorder.maxY);
        above.Reverse();
        foreach (var data in above)
        {
            if (FindColumnPath(new(data.x, data.y)) is not var (path, step)) continue;
            var piece = MakePieceFromCell(CreateCell(data, null), rollsBell: true);
            (piece.pathIndex, piece.pathTarget, piece.pathStep) = (path, step, step);
            status.presetDrops.Add(piece);
        }
        SortByStep(status.presetDrops);
    }

    /// <summary>Sorts by the step on the path. Pieces with the same step keep their order.</summary>
    static void SortByStep(List<BoardPieceInfo> drops)
    {
        BoardPieceInfo[] sorted = [.. drops.OrderBy(static piece => piece.pathStep)];
        drops.Clear();
        drops.AddRange(sorted);
    }
}
