namespace Cubegrove.Game.Board;

/// <summary>The blast of a reactor, which hits the whole board.</summary>
public sealed class NuclearBlastEffect : Activation
{
    /// <summary>Starts the blast. The rings of hits spread from the given cell.</summary>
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
