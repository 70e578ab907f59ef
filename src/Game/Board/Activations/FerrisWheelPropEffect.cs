namespace Cubegrove.Game.Board;

/// <summary>The booster that clears all cubes of a colour. At once and without looks yet.</summary>
public sealed class FerrisWheelPropEffect : Activation
{
    public void Play(EItemType becomes, EColorType colour, float delay)
    {
        foreach (var cube in Board.FindCubesOfColor(colour, includeCovered: false, includeChained: true))
            Board.DamageChainsAt(cube.x, cube.y, EItemType.none, colour, activatable: false, countGoals: true);
        Board.RemoveBusy();
        Board.RemoveSettleHold();
        Destroy();
    }
}
