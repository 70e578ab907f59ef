namespace Cubegrove.Game.Board;

/// <summary>The explosion of a reactor (see <see cref="NuclearDeviceElement"/>), which hits the whole board.</summary>
public sealed class NuclearBlastEffect : Activation
{
    /// <summary>Starts the explosion, which spreads from this cell.</summary>
    public void Play(int x, int y) => Run(RunBlast(x, y));

    IEnumerator<Wait> RunBlast(int x, int y)
    {
        Burst("reactor-blast");
        Burst("reactor-smoke");
        PlaySound("sound_bomb");
        Vibrate(ShakeKind.big);
        Board.ShakeCamera();
        yield return Wait.For(HitBoardInRings(x, y));
        Destroy();
    }
}
