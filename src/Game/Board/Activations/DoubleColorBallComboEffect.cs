namespace Cubegrove.Game.Board;

/// <summary>Two colour balls clear the whole board. At once and without looks yet.</summary>
public sealed class DoubleColorBallComboEffect : Activation
{
    public void Play(int x, int y, float delay)
    {
        Board.HitCellsInRing(x, y, 0, GamePlay.GridSize);
        GamePlay.mGameStatus.doubleColorBallEffects--;
        Board.RemoveBusy();
        Destroy();
    }
}
