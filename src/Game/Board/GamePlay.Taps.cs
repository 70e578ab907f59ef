using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>What a tap on the board does: a move, a booster, or a small gesture of what can't be played.</summary>
partial class GamePlay
{
    static Pointer Pointer => RunningGame.Current.Screen.Pointer;

    void OnTap()
    {
        if (!Pointer.WasReleased || CellThatHears() is not { } cell) return;
        var used = status.selectedBooster switch
        {
            InLevelBoosterKind.hammer => UseHammer(cell),
            InLevelBoosterKind.rocket_cross => UseCrossRocket(cell),
            InLevelBoosterKind.ferrisWheel => UseFerrisWheel(cell),
            _ => Play(cell),
        };
        if (used) GuideNext();
    }

    /// <summary>The cell under the finger. Effects of the last tap may still run, but nothing may be on its way to another cell.</summary>
    BoardCell? CellThatHears()
    {
        if (status.inputLocked || status.movingPieces > 0 || status.settleHoldCount > 0 || AreGoalsComplete()) return null;
        if (status.selectedBooster == InLevelBoosterKind.none && Pointer.IsOverUi) return null;
        return CellAt(Pointer.Position) is { } cell && !deafCells.Contains(cell.Place) ? cell : null;
    }

    /// <summary>What would go with the piece that a finger holds down.</summary>
    public List<int>? GroupUnderFinger => Pointer.IsHeld && CellThatHears() is { } cell ? GetGroupOfPiece(cell.pieceIndex) : null;

    /// <summary>The cell at a point of the stage, if there is one.</summary>
    public BoardCell? CellAt(Vector2 onStage)
    {
        var point = mContent.PositionAt(onStage) - mContent.Position;
        return cellGrid[(int)MathF.Floor(point.X / Scale_X), (int)MathF.Floor(point.Y / Scale_Y)];
    }

    // ---- moves

    /// <summary>Yes: it was a move.</summary>
    bool Play(BoardCell cell)
    {
        if (cell.curtain > 0) return false;
        var piece = pieces[cell.pieceIndex];
        if (cell.TopLayer is not EItemType.none and var layer)
        {
            cellObjects[cell.cellObjectIndex].PlayTap(layer);
            if (layer == EItemType.cage && piece != null) ElementOf(piece)?.Wiggle();
            return false;
        }
        if (piece is not { falling: false }) return false;

        var isSpecial = IsSimpleSpecial(piece.type);
        if (!isSpecial && piece.type != EItemType.cube)
        {
            ElementOf(piece)?.PlayTap();
            return false;
        }
        if (status.movesUsed >= status.movesLimit) return false;
        if (isSpecial) TriggerPiece(piece, withGroup: true);
        else if (!BlastGroup(piece)) return false;
        status.movesUsed++;
        return true;
    }

    // ---- boosters: they cost no move

    bool UseHammer(BoardCell cell)
    {
        if (cell.curtain > 0) return false;
        var at = CentreOf(cell.x, cell.y);
        if (cell.TopLayer == EItemType.none)
        {
            if (pieces[cell.pieceIndex] is not { falling: false } piece) return false;
            if (!PieceShape.IsIceBreaker(piece.type)) at = piece.GetLocalPosition();
        }
        status.hammerUses++;
        SpendBooster(at, cell.Place);
        return true;
    }

    bool UseCrossRocket(BoardCell cell)
    {
        Begin(new CrossRocketPropEffect(), cell.x, cell.y).Play(cell.x, cell.y);
        status.crossRocketUses++;
        SpendBooster();
        return true;
    }

    /// <summary>Only for a cube that is free: its colour goes.</summary>
    bool UseFerrisWheel(BoardCell cell)
    {
        if (cell.TopLayer != EItemType.none || cell.curtain > 0) return false;
        if (pieces[cell.pieceIndex] is not { type: EItemType.cube, falling: false } cube) return false;
        AddBusy();
        AddSettleHold();
        Begin(new FerrisWheelPropEffect(), cell.x, cell.y).Play(EItemType.none, cube.color, 0);
        status.ferrisWheelUses++;
        SpendBooster();
        return true;
    }

    void SpendBooster(Vector2 at = default, GridPoint cell = default)
    {
        Display?.OnBoosterUsed(status.selectedBooster, at, cell);
        status.selectedBooster = InLevelBoosterKind.none;
    }
}
