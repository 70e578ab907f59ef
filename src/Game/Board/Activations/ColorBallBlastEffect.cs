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
}
