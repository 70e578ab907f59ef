namespace Cubegrove.Game.Board;

/// <summary>A colour ball clears all cubes of its colour, or makes rockets or bombs of them and fires those. At once and without looks yet.</summary>
public sealed class ColorBallBlastEffect : Activation
{
    public void Play(EItemType becomes, EColorType colour, float delay, List<GridPoint> group)
    {
        var made = new List<int>();
        foreach (var cube in Board.FindCubesOfColor(colour, includeCovered: false, includeChained: true))
            made.Add(Board.DamageChainsAt(cube.x, cube.y, becomes, colour, activatable: false, countGoals: true));
        foreach (var index in made)
            if (Board.GetPiece(index) is { } piece) Board.TriggerPiece(piece, withGroup: false);
        Board.RemoveBusy();
        Board.RemoveSettleHold();
        Destroy();
    }

    /// <summary>Those come first that lie furthest back on the way into that direction.</summary>
    public static void SortPiecesByDirection(List<BoardPieceInfo> pieces, EDir direction)
    {
        Func<BoardPieceInfo, (int, int)>? place = direction switch
        {
            EDir.up => static piece => (piece.y, piece.x),
            EDir.right => static piece => (piece.x, -piece.y),
            EDir.down => static piece => (-piece.y, piece.x),
            EDir.left => static piece => (-piece.x, -piece.y),
            _ => null,
        };
        if (place == null) return;
        BoardPieceInfo[] sorted = [.. pieces.OrderBy(place)];
        pieces.Clear();
        pieces.AddRange(sorted);
    }
}
