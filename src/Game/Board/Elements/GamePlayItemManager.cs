namespace Cubegrove.Game.Board;

/// <summary>Makes the element of a piece: the one place that knows which class shows which kind.</summary>
public static class GamePlayItemManager
{
    /// <summary>None for what never stands on a board: layers, goals, combinations.</summary>
    public static BoardElementBase? Make(BoardPieceInfo piece) =>
        PieceKinds.Of(piece.type).IsPiece ? new PictureElement() : null;
}
