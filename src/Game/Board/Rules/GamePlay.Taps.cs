using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Handles taps on the board: they make a move, use a booster, or wiggle a piece that can't be played.</summary>
partial class GamePlay
{
    static Pointer Pointer => RunningGame.Current.Screen.Pointer;

    void OnTap()
    {
        if (!Pointer.WasReleased || FindTappableCell() is not { } cell) return;
        if (status.selectedBooster == InLevelBoosterKind.none ? Play(cell) : Use(status.selectedBooster, cell)) leader.OnMoveMade();
    }

    /// <summary>
    /// Returns the cell under the pointer, or null while taps are ignored. Effects of the last tap may still be running, but no piece
    /// may be moving to another cell.
    /// </summary>
    BoardCell? FindTappableCell()
    {
        if (status.inputLocked || status.movingPieces > 0 || status.settleHoldCount > 0 || AreGoalsComplete()) return null;
        if (status.selectedBooster == InLevelBoosterKind.none && Pointer.IsOverUi) return null;
        return CellAt(Pointer.Position) is { } cell && TappableCells?.Contains(cell.Place) != false ? cell : null;
    }

    /// <summary>Returns true if a tap on the cell would make a move or use the selected booster.</summary>
    public bool CanTap(GridPoint place) =>
        status.selectedBooster == InLevelBoosterKind.none ? CanPlay(place) : CanTake(status.selectedBooster, place);

    /// <summary>
    /// Indices of the pieces on which the pointer is held down, if releasing it would make a move; otherwise null. A booster doesn't use
    /// the whole group, so there is none while one is selected.
    /// </summary>
    public List<int>? PressedGroup =>
        Pointer.IsHeld && status.selectedBooster == InLevelBoosterKind.none && FindTappableCell() is { } cell && CanPlay(cell.Place)
            ? GetGroupOfPiece(cell.pieceIndex)
            : null;

    /// <summary>Returns the cell at a stage position, or null.</summary>
    public BoardCell? CellAt(Vector2 onStage) => cellGrid[PlaceAt(onStage)];

    /// <summary>Returns the column and row at a stage position, whether or not there is a cell.</summary>
    public GridPoint PlaceAt(Vector2 onStage)
    {
        var point = mContent.PositionAt(onStage) - mContent.Position;
        return new((int)MathF.Floor(point.X / Scale_X), (int)MathF.Floor(point.Y / Scale_Y));
    }

    // ---- moves

    bool CanPlay(GridPoint place) =>
        cellGrid[place] is { curtain: 0, TopLayer: EItemType.none } cell && pieces[cell.pieceIndex] is { falling: false } piece
        && (IsSimpleSpecial(piece.type) || GetGroupOfPiece(piece.index) is { Count: > 1 });

    /// <summary>Plays the tapped piece. Returns true if this was a move.</summary>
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

    /// <summary>
    /// Returns true if a booster can be used on a cell. The hammer needs a layer or a piece, the Ferris wheel a free cube;
    /// the cross rocket can start from any cell.
    /// </summary>
    bool CanTake(InLevelBoosterKind booster, GridPoint place) => cellGrid[place] is { } cell && booster switch
    {
        InLevelBoosterKind.hammer =>
            cell.curtain == 0 && (cell.TopLayer != EItemType.none || pieces[cell.pieceIndex] is { falling: false }),
        InLevelBoosterKind.ferrisWheel =>
            cell is { curtain: 0, TopLayer: EItemType.none } && pieces[cell.pieceIndex] is { type: EItemType.cube, falling: false },
        _ => true,
    };

    bool Use(InLevelBoosterKind booster, BoardCell cell)
    {
        if (!CanTake(booster, cell.Place)) return false;
        switch (booster)
        {
            case InLevelBoosterKind.hammer: UseHammer(cell); break;
            case InLevelBoosterKind.rocket_cross: UseCrossRocket(cell); break;
            case InLevelBoosterKind.ferrisWheel: UseFerrisWheel(pieces[cell.pieceIndex]!); break;
        }
        return true;
    }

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
