namespace Cubegrove.Game.Board;

/// <summary>
/// The rules that apply after each move: when the board has settled, some pieces turn, count down, walk or spread. If the player has made
/// several moves before the board settles, the rules run only once, except that viruses spread once per move.
/// </summary>
partial class GamePlay
{
    /// <summary>Colours of the cubes on the board. Pieces that change their colour after each move use only these.</summary>
    readonly ColorTypeFilter allowedColors = new();

    void AfterMoveStep()
    {
        if (status.movesUsed == status.movesHandled || status.inputLocked) return;
        if (status.busyCount > 0 || status.settleHoldCount > 0 || !IsBoardSettled()) return;
        var moves = status.movesUsed - status.movesHandled;
        (status.movesHandled, status.scoreAtLastMove) = (status.movesUsed, status.score);

        WarnOfLastMoves();
        UpdateAllowedColours();
        foreach (var piece in pieces)
            if (ChangeAfterMove(piece)) ElementOf(piece)?.Refresh();
        MoveWalkers();
        if (!status.virusDestroyedThisMove)
            for (; moves > 0; moves--) SpreadVirus();

        status.virusDestroyedThisMove = false;
        foreach (var piece in pieces)
        {
            if (!piece.hitThisMove) piece.charge = 0;
            piece.hitThisMove = piece.movedThisMove = false;
        }
    }

    void WarnOfLastMoves()
    {
        if (AreGoalsComplete() || Display is not { } display) return;
        if (status.MovesLeft == 5 && !IsGoldLevel) display.ShowLast5MovesTip();
        if (status.MovesLeft <= 3) display.RequestCharacterReaction(CharacterReaction.nervous);
    }

    void UpdateAllowedColours()
    {
        allowedColors.ClearFlags();
        foreach (var piece in pieces)
            if (piece.type == EItemType.cube) allowedColors.Allow(piece.color);
        allowedColors.RebuildEnabled();
    }

    /// <summary>Changes the state of pieces that do this after each move. Returns true if the state has changed.</summary>
    bool ChangeAfterMove(BoardPieceInfo piece)
    {
        switch (piece.type)
        {
            case EItemType.ufo or EItemType.clock when !piece.hitThisMove: piece.layers = Math.Min(piece.layers + 1, 2); break;
            case EItemType.magicPotion or EItemType.colorChange_3_3: piece.color = allowedColors.NextColor(piece.color); break;
            case EItemType.compass: piece.direction = piece.direction.Clockwise; break;
            case EItemType.penguin or EItemType.mouse:
                piece.openState = piece.openState == EOpenStatus.open ? EOpenStatus.close : EOpenStatus.open;
                break;
            case EItemType.timeBomb: status.timeBombExploded |= --piece.counter < 1; break;
            default: return false;
        }
        return true;
    }

    // ---- pieces that walk

    /// <summary>
    /// Moves walking pieces by one cell: birds and helicopters upwards, pigs in any direction. If there is a piece on that cell, the two
    /// change places.
    /// </summary>
    void MoveWalkers()
    {
        List<(BoardPieceInfo Piece, GridPoint To)>? steps = null;
        foreach (var cell in cells) cell.moverReserved = false;
        foreach (var walker in pieces)
        {
            if (!walker.Has(PieceTraits.Walks)) continue;
            if (cellGrid[walker.Place] is not { moverReserved: false, cage: 0, curtain: 0 } from) continue;
            if (FindWalkTarget(walker) is not { } to) continue;
            steps ??= [];
            steps.Add((walker, to.Place));
            if (pieces[to.pieceIndex] is { } partner) steps.Add((partner, from.Place));
            from.moverReserved = to.moverReserved = true;
        }
        if (steps == null) return;

        PauseFor(.3f);
        foreach (var (piece, _) in steps) FreeCells(piece);
        foreach (var (piece, to) in steps)
        {
            MoveInto(piece, to);
            ElementOf(piece)?.StepToCell();
        }
        FindGroups();
    }

    BoardCell? FindWalkTarget(BoardPieceInfo walker)
    {
        if (walker.type == EItemType.movingPig) return PickMovingPigTarget(walker);
        if (walker.movedThisMove || walker is { type: EItemType.bird, layers: > 1 }) return null;
        return cellGrid[walker.x, walker.y + 1] is { } above && CanSwapWith(above) ? above : null;
    }

    /// <summary>Returns a random neighbouring cell to which a pig can walk, or null. An empty cell above the pig isn't possible.</summary>
    BoardCell? PickMovingPigTarget(BoardPieceInfo walker)
    {
        var found = 0;
        BoardCell? target = null;
        foreach (var side in GridPoint.Sides)
        {
            if (cellGrid[walker.Place + side] is not { } cell) continue;
            var isEmpty = side.y <= 0 && cell is { pieceIndex: NullNum, moverReserved: false, cage: 0, curtain: 0 };
            if ((isEmpty || CanSwapWith(cell)) && Dice.Game.Below(++found) == 0) target = cell;
        }
        return target;
    }

    bool CanSwapWith(BoardCell cell) =>
        cell is { moverReserved: false, cage: 0, curtain: 0 } && pieces[cell.pieceIndex] is { canFall: true, canBeReplaced: true };

    // ---- viruses

    /// <summary>
    /// Adds a virus beside another one: on an empty cell if there is one, otherwise in place of a piece, but no special piece.
    /// </summary>
    void SpreadVirus()
    {
        if (PickVirusSpreadCell() is not { } cell) return;
        if (pieces[cell.pieceIndex] is { } infected) DetachPiece(infected)?.Destroy();
        SpawnVirusAt(cell.x, cell.y);
        ChangeGoalNeed(EItemType.virus, 1);
        AudioManager.Instance.PlaySound("sound_bingdu");
        Vibrate();
        Display?.RefreshTargetProgress();
    }

    BoardCell? PickVirusSpreadCell()
    {
        List<BoardCell> empty = [], infectable = [];         // a cell beside two viruses is twice as likely
        foreach (var virus in pieces)
        {
            if (virus.type != EItemType.virus || virus.falling) continue;
            if (!IsIncluded(virus, includeCovered: false, includeChained: false)) continue;
            foreach (var side in GridPoint.Sides)
            {
                if (cellGrid[virus.Place + side] is not { moverReserved: false, IsCovered: false, chains: 0 } cell) continue;
                if (cell.pieceIndex == NullNum) empty.Add(cell);
                else if (pieces[cell.pieceIndex] is { infectable: true } piece && !IsSimpleSpecial(piece.type)) infectable.Add(cell);
            }
        }
        var targets = empty.Count > 0 ? empty : infectable;
        return targets.Count > 0 ? targets[Dice.Game.Below(targets.Count)] : null;
    }
}
