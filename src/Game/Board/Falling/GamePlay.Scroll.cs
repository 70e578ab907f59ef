using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Scrolls levels that have more rows below the board. When the board contains no items for the goals, all pieces move up by four rows, and
/// the next four rows come in from below. Pieces that leave the board at the top drop in again later. The cells themselves don't move.
/// </summary>
partial class GamePlay
{
    const int RowsPerScroll = LevelCheck.RowsPerScroll;
    const float ScrollSeconds = .5f;

    int lowestReserveRow;

    void ScrollBoard()
    {
        if (status.inputLocked || lowestReserveRow >= mBorder.minY - RowsPerScroll * status.scrollCount) return;
        if (IsScrollBlocked() || IsGoalItemVisible() || NextRows() is not { Count: > 0 } rows) return;

        PauseFor(.75f);
        status.scrollCount++;
        foreach (var waiting in status.presetDrops) waiting.pathTarget = waiting.pathStep -= RowsPerScroll;
        ScrollPieces();
        SortByStep(status.presetDrops);
        foreach (var cell in rows) ScrollIn(cell);
    }

    /// <summary>Returns true if a piece can't scroll, because it is large, can't fall, or has no fall path.</summary>
    bool IsScrollBlocked()
    {
        foreach (var piece in pieces)
            if (piece.size == 2 || !piece.canFall || piece.pathIndex < 0) return true;
        return false;
    }

    /// <summary>Returns true if the board contains an item for a goal. Cubes and chained pieces don't count.</summary>
    bool IsGoalItemVisible()
    {
        foreach (var goal in mTargetList)
        {
            if (goal.itemType == EItemType.cube) continue;
            foreach (var piece in pieces)
                if (piece.type == goal.itemType && IsIncluded(piece, includeCovered: true, includeChained: false)) return true;
        }
        return false;
    }

    /// <summary>Returns the cells of the next four rows below the board.</summary>
    List<LevelCellData> NextRows()
    {
        var end = mBorder.minY - RowsPerScroll * status.scrollCount;
        return status.reserveCells.FindAll(cell =>
            cell.x >= mBorder.minX && cell.x <= mBorder.maxX && cell.y >= end - RowsPerScroll && cell.y < end);
    }

    void ScrollPieces()
    {
        foreach (var piece in pieces) FreeCells(piece);
        foreach (var piece in pieces)
        {
            var path = status.fallPaths[piece.pathIndex];
            if (piece.pathStep < RowsPerScroll)
            {
                DetachPiece(piece)?.ScrollOutAndDestroy(path[0].x, path[0].y - piece.pathStep + RowsPerScroll, ScrollSeconds);
                piece.pathTarget = piece.pathStep -= RowsPerScroll;
                status.presetDrops.Add(piece);
                continue;
            }
            piece.pathTarget = piece.pathStep -= RowsPerScroll;
            (piece.x, piece.y) = (path[piece.pathStep].x, path[piece.pathStep].y);
            OccupyCells(piece);
            ElementOf(piece)?.ScrollToCell(ScrollSeconds);
        }
    }

    void ScrollIn(LevelCellData cell)
    {
        if (cell.itemType == EItemType.none) return;
        var piece = MakePiece(cell, rise: RowsPerScroll * status.scrollCount);
        var start = new Vector2(piece.x, piece.y - RowsPerScroll);
        if (piece.pathIndex >= 0)
        {
            var path = status.fallPaths[piece.pathIndex];
            start = new(path[^1].x, path[^1].y - (piece.pathTarget - path.Count + RowsPerScroll + 1));
        }
        AddPiece(piece, start * new Vector2(Scale_X, Scale_Y))?.ScrollToCell(ScrollSeconds);
    }
}
