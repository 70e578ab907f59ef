using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Handles taps on the board. A tap makes a move, uses the selected booster, or wiggles a piece for which no move is possible.
/// </summary>
partial class GamePlay
{
    static Pointer Pointer => RunningGame.Current.Screen.Pointer;

    void OnTap()
    {
        if (!Pointer.WasReleased || FindTappableCell() is not { } cell) return;
        var isHandled = status.selectedBooster == InLevelBoosterKind.none ? TryMove(cell) : TryUse(status.selectedBooster, cell);
        if (isHandled) levelFlow.OnMoveMade();
    }

    /// <summary>
    /// Returns the cell under the pointer, or null if a window or a button covers it, or while taps are ignored. Players can tap while
    /// effects of the last move are running, but not while pieces change places or when the level has ended.
    /// </summary>
    BoardCell? FindTappableCell()
    {
        if (status.inputLocked || status.movingPieces > 0 || status.settleHoldCount > 0) return null;
        if (status.endWindowShown || AreGoalsComplete()) return null;
        if (Pointer.IsOverUi) return null;
        return CellAt(Pointer.Position) is { } cell && TappableCells?.Contains(cell.Place) != false ? cell : null;
    }

    /// <summary>Returns true if a tap on the cell would make a move or use the selected booster.</summary>
    public bool CanTap(GridPoint place) =>
        status.selectedBooster == InLevelBoosterKind.none ? CanMove(place) : CanUse(status.selectedBooster, place);

    /// <summary>
    /// Indices of the pieces on which the pointer is held down, if releasing it would make a move; otherwise null. A booster doesn't use
    /// the whole group, so there is none while one is selected.
    /// </summary>
    public List<int>? PressedGroup =>
        Pointer.IsHeld && status.selectedBooster == InLevelBoosterKind.none && FindTappableCell() is { } cell && CanMove(cell.Place)
            ? GetGroupOfPiece(cell.pieceIndex)
            : null;

    /// <summary>Returns the cell at a position in stage units, or null.</summary>
    public BoardCell? CellAt(Vector2 onStage) => cellGrid[PlaceAt(onStage)];

    /// <summary>Returns the column and row at a position in stage units, whether or not there is a cell.</summary>
    public GridPoint PlaceAt(Vector2 onStage)
    {
        var point = mContent.PositionAt(onStage) - mContent.Position;
        return new((int)MathF.Floor(point.X / Scale_X), (int)MathF.Floor(point.Y / Scale_Y));
    }

    // ---- moves

    bool CanMove(GridPoint place) =>
        cellGrid[place] is { curtain: 0, TopLayer: EItemType.none } cell && pieces[cell.pieceIndex] is { falling: false } piece
        && (IsSimpleSpecial(piece.type) || GetGroupOfPiece(piece.index) is { Count: > 1 });

    /// <summary>Makes a move with the tapped piece. If that isn't possible, animates the piece or its layer and returns false.</summary>
    bool TryMove(BoardCell cell)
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

    /// <summary>
    /// Returns true if a booster can be used on a cell. The hammer needs something that a hit changes, and nothing can hurt an animal, for
    /// example. The Ferris wheel needs a free cube. The cross rocket can start from any cell.
    /// </summary>
    bool CanUse(InLevelBoosterKind booster, GridPoint place) => cellGrid[place] is { } cell && booster switch
    {
        InLevelBoosterKind.hammer =>
            cell.curtain == 0
            && (cell.TopLayer != EItemType.none || pieces[cell.pieceIndex] is { falling: false } piece && CanBeHit(piece)),
        InLevelBoosterKind.ferrisWheel =>
            cell is { curtain: 0, TopLayer: EItemType.none } && pieces[cell.pieceIndex] is { type: EItemType.cube, falling: false },
        _ => true,
    };

    bool TryUse(InLevelBoosterKind booster, BoardCell cell)
    {
        if (!CanUse(booster, cell.Place)) return false;
        switch (booster)
        {
            case InLevelBoosterKind.hammer: UseHammer(cell); break;
            case InLevelBoosterKind.rocket_cross: UseCrossRocket(cell); break;
            case InLevelBoosterKind.ferrisWheel: UseFerrisWheel(pieces[cell.pieceIndex]!); break;
        }
        return true;
    }

    /// <summary>Uses up the hammer. The window around the board shows it and then hits the cell.</summary>
    void UseHammer(BoardCell cell)
    {
        status.hammerUses++;
        var strikesPiece = cell.TopLayer == EItemType.none && !PieceShape.IsIceBreaker(pieces[cell.pieceIndex]!.type);
        SpendBooster(strikesPiece ? pieces[cell.pieceIndex]!.GetLocalPosition() : CentreOf(cell.x, cell.y), cell.Place);
    }

    void UseCrossRocket(BoardCell cell)
    {
        StartActivation(new CrossRocketPropEffect(), cell.x, cell.y).Play(cell.x, cell.y);
        status.crossRocketUses++;
        SpendBooster();
    }

    /// <summary>Removes all cubes that have the colour of this one.</summary>
    void UseFerrisWheel(BoardPieceInfo cube)
    {
        AddBusy();
        AddSettleHold();
        StartActivation(new FerrisWheelPropEffect(), cube.x, cube.y).Play(EItemType.none, cube.color, 0);
        status.ferrisWheelUses++;
        SpendBooster();
    }

    void SpendBooster(Vector2 at = default, GridPoint cell = default)
    {
        Display?.OnBoosterUsed(status.selectedBooster, at, cell);
        status.selectedBooster = InLevelBoosterKind.none;
    }
}
