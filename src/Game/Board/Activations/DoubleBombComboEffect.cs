namespace Cubegrove.Game.Board;

/// <summary>Two bombs clear everything up to three cells away. At once and without looks yet.</summary>
public sealed class DoubleBombComboEffect : Activation
{
    public void Play(int x, int y, float delay)
    {
        Board.HitCellsAround(x, y, reach: 3);
        Board.RemoveBusy();
        Destroy();
    }
}
