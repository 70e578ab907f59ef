namespace Cubegrove.Game.Board;

/// <summary>Brings grass to a cell. At once and without looks yet.</summary>
public sealed class GrassMissileElement : Activation
{
    public void FlyTo(int x, int y)
    {
        Board.AddGrassAt(x, y, raisesGoal: true);
        Destroy();
    }
}
