namespace Cubegrove.Game.Board;

/// <summary>A bomb clears the cells around it. At once and without looks yet.</summary>
public sealed class BombBlastEffect : Activation
{
    public void Play(int x, int y)
    {
        Board.HitCellsAround(x, y, reach: 1);
        Destroy();
    }
}
