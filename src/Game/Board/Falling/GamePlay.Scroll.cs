using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// A level may be higher than its board. When no goal item is in sight, everything moves up four rows, what leaves at the top waits
/// there to drop in again, and the next four rows come from below. The cells stay.
/// </summary>
partial class GamePlay
{
    const int RowsPerScroll = LevelCheck.RowsPerScroll;
    const float ScrollSeconds = .5f;

    int lowestReserveRow;

    void ScrollBoard()
    {
        if (status.inputLocked || lowestReserveRow >= mBorder.minY - RowsPerScroll * status.scrollCount) return;
        if (SomethingHoldsTheBoard() || GoalItemInSight() || NextRows() is not { Count: > 0 } rows) return;

        LockInputFor(.75f);
        status.scrollCount++;
        foreach (var waiting in status.presetDrops) waiting.pathTarget = waiting.pathStep -= RowsPerScroll;
        ScrollPieces();
        SortByStep(status.presetDrops);
        foreach (var cell in rows) ScrollIn(cell);
    }

    /// <summary>A large piece, a fixed one, or one on no path.</summary>
    bool SomethingHoldsTheBoard()
    {
        foreach (var piece in pieces)
            if (piece.size == 2 || !piece.canFall || piece.pathIndex < 0) return true;
        return false;
    }

    /// <summary>Cubes don't count, and what lies in chains doesn't either.</summary>
    bool GoalItemInSight()
    {
        foreach (var goal in mTargetList)
            foreach (var piece in pieces)
                if (piece.type == goal.itemType && piece.type != EItemType.cube && IsWithin(piece, includeCovered: true, includeChained: false)) return true;
        return false;
    }

    /// <summary>The cells that come next, where they will lie.</summary>
    List<BoardCell> NextRows()
    {
        var below = RowsPerScroll * status.scrollCount;
        var cells = new List<BoardCell>();
        foreach (var reserve in status.reserveCells)
        {
            if (reserve.x < mBorder.minX || reserve.x > mBorder.maxX || reserve.y < mBorder.minY - below - RowsPerScroll || reserve.y >= mBorder.minY - below) continue;
            var cell = CreateCell(reserve, null);
            cell.y += below + RowsPerScroll;
            cells.Add(cell);
        }
        return cells;
    }

    void ScrollPieces()
    {
        foreach (var piece in pieces) Cover(piece, NullNum);
        foreach (var piece in pieces)
        {
            var path = status.fallPaths[piece.pathIndex];
            if (piece.pathStep < RowsPerScroll)
            {
                TakeOff(piece)?.ScrollOutAndDestroy(path[0].x, path[0].y - piece.pathStep + RowsPerScroll, ScrollSeconds);
                piece.pathTarget = piece.pathStep -= RowsPerScroll;
                status.presetDrops.Add(piece);
                continue;
            }
            piece.pathTarget = piece.pathStep -= RowsPerScroll;
            (piece.x, piece.y) = (path[piece.pathStep].x, path[piece.pathStep].y);
            Cover(piece, piece.index);
            ElementOf(piece)?.ScrollToCell(ScrollSeconds);
        }
    }

    void ScrollIn(BoardCell cell)
    {
        if (cell.levelItemType == EItemType.none) return;
        var piece = MakePieceFromCell(cell, rollsBell: true);
        var start = new Vector2(piece.x, piece.y - RowsPerScroll);
        if (piece.pathIndex >= 0)
        {
            var path = status.fallPaths[piece.pathIndex];
            start = new(path[^1].x, path[^1].y - (piece.pathTarget - path.Count + RowsPerScroll + 1));
        }
        AddPiece(piece, start * new Vector2(Scale_X, Scale_Y))?.ScrollToCell(ScrollSeconds);
    }
}
