using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Fills empty cells: pieces move down their fall paths, and new ones drop in at the top. The records of the pieces get their new cells at
/// once; the elements then fall to these cells.
/// </summary>
partial class GamePlay
{
    const int MaxPasses = 100;
    /// <summary>Height above the first cell of its path at which a new piece starts, in board units.</summary>
    const float DropHeight = 2 * Scale_Y;
    /// <summary>Smallest distance between a new piece and the piece below it, in board units.</summary>
    const float DropDistance = .9f;

    readonly List<BoardPieceInfo> newcomers = [];

    void SpawnStep()
    {
        if (status.inputLocked || status.busyCount > 0 || status.movingPieces > 0) return;
        AdvanceFallingPieces();
        var queued = status.presetDrops.Count;
        MakeRefillPieces();
        if (newcomers.Count == 0) return;
        Dice.Game.Shuffle(newcomers);
        MixInGoalItems(queued);
        foreach (var piece in newcomers) DropIn(piece);
        AdvanceFallingPieces();
    }

    // ---- falling

    /// <summary>Moves all pieces down as far as possible. Begins with the lowest cells, so that a whole column moves in one pass.</summary>
    void AdvanceFallingPieces()
    {
        var touched = false;
        for (var pass = 0; pass < MaxPasses; pass++)
        {
            var moved = false;
            foreach (var cell in cells)
            {
                if (cell.pieceIndex == NullNum || cell.cage > 0 || cell.curtain > 0 || cell.chains > 0) continue;
                if (pieces[cell.pieceIndex] is not { canFall: true } piece || !TryAdvancePiece(piece)) continue;
                moved = piece.movedThisMove = piece.falling = true;
                ElementOf(piece)?.StartFalling();
                touched |= cell.grassTouched = cell.grass > 0;
                touched |= cell.chainNetTouched = cell.chainNet > 0;
            }
            if (!moved) break;
        }
        if (touched) ShakeCovers();
    }

    /// <summary>Moves a piece to the next cell of its path. Returns false if that cell isn't free.</summary>
    bool TryAdvancePiece(BoardPieceInfo piece)
    {
        if (!IsPathStepFree(piece, out var next)) return false;
        FreeCells(piece);
        (piece.x, piece.y) = (next.x, next.y);
        OccupyCells(piece);
        piece.pathTarget++;
        return true;
    }

    /// <summary>
    /// Returns true if a piece can move to the next cell of its path. A piece of 2 × 2 cells needs two free cells, and can't use teleports.
    /// </summary>
    bool IsPathStepFree(BoardPieceInfo piece, out GridPoint next)
    {
        next = default;
        if (piece.pathIndex < 0 || piece.pathIndex >= status.fallPaths.Count) return false;
        var path = status.fallPaths[piece.pathIndex];
        if (piece.pathTarget + 1 >= path.Count) return false;
        next = path[piece.pathTarget + 1];
        return piece.size switch
        {
            1 => cellGrid[next] is { IsFree: true },
            2 => next == new GridPoint(piece.x, piece.y - 1)
                && cellGrid[next] is { IsFree: true }
                && cellGrid[next.x + 1, next.y] is { IsFree: true },
            _ => false,
        };
    }

    /// <summary>Shakes the grass and the chain nets from which pieces have fallen. Each column shakes from top to bottom.</summary>
    void ShakeCovers()
    {
        int grass = 0, nets = 0, column = NullNum, above = NullNum;
        var anyNet = false;
        for (var i = cells.Count - 1; i >= 0; i--)
        {
            var cell = cells[i];
            if (cell.x != column || cell.y != above - 1) (grass, nets) = (0, 0);
            (column, above) = (cell.x, cell.y);
            var element = cellObjects[cell.cellObjectIndex];
            if (cell.grassTouched) element.PlayGrassRustle(grass++); else grass = 0;
            if (cell.chainNetTouched) element.ShakeCover(nets++); else nets = 0;
            anyNet |= cell.chainNetTouched;
            cell.grassTouched = cell.chainNetTouched = false;
        }
        if (anyNet) AudioManager.Instance.PlaySound("sound_chain_net");
    }

    // ---- new pieces

    /// <summary>Creates a new piece for each fall path whose first cell is free.</summary>
    void MakeRefillPieces()
    {
        newcomers.Clear();
        for (var path = 0; path < status.fallPaths.Count; path++)
        {
            var first = status.fallPaths[path][0];
            if (cellGrid[first] is not { IsFree: true }) continue;
            var piece = TakePresetDrop(path) ?? MakeDrop();
            (piece.x, piece.y, piece.pathIndex, piece.pathTarget) = (first.x, first.y, path, 0);
            newcomers.Add(piece);
        }
    }

    /// <summary>Replaces some of the new pieces by items that the goals need.</summary>
    void MixInGoalItems(int queued)
    {
        var items = PickGoalDrops(CountPiecesOfType(EItemType.cube, includeMoving: true) + newcomers.Count, queued);
        for (var i = 0; i < Math.Min(items.Count, newcomers.Count); i++)
        {
            var (item, replaced) = (items[i], newcomers[i]);
            (item.x, item.y, item.pathIndex, item.pathTarget) = (replaced.x, replaced.y, replaced.pathIndex, replaced.pathTarget);
            newcomers[i] = item;
        }
    }

    /// <summary>Adds a new piece above the board. It starts higher if the piece below it is still falling into the board.</summary>
    void DropIn(BoardPieceInfo piece)
    {
        var path = status.fallPaths[piece.pathIndex];
        var height = path[0].y * Scale_Y + DropHeight;
        if (FirstPieceBelow(path) is { } below) height = MathF.Max(height, below.Position.Y + DropDistance);
        piece.movedThisMove = piece.falling = true;
        piece.pathStep = -1;
        AddPiece(piece, new Vector2(path[0].x * Scale_X, height))?.StartFalling();
    }

    BoardElementBase? FirstPieceBelow(List<GridPoint> path)
    {
        for (var step = 1; step < path.Count; step++)
            if (PieceAt(path[step]) is { } piece) return ElementOf(piece);
        return null;
    }
}
