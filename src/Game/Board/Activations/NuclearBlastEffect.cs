namespace Cubegrove.Game.Board;

/// <summary>The blast of a reactor, which runs over the whole board.</summary>
public sealed class NuclearBlastEffect : Activation
{
    /// <param name="x">The cell from which the rings run out; the light stands where the effect does.</param>
    public void Play(int x, int y) => Run(RunBlast(x, y));

    IEnumerator<Wait> RunBlast(int x, int y)
    {
        Burst("reactor-blast");
        Burst("reactor-smoke");
        PlaySound("sound_bomb");
        Vibrate(ShakeKind.big);
        Board.ShakeCamera();
        yield return Wait.For(Sweep(x, y));
        Destroy();
    }
}
