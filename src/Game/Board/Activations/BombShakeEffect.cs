namespace Cubegrove.Game.Board;

/// <summary>
/// A bomb that trembles before it explodes. The caller must call <see cref="GamePlay.AddBusy"/>; the bomb calls <see
/// cref="GamePlay.RemoveBusy"/> at the end. Not used at present.
/// </summary>
public sealed class BombShakeEffect : Activation
{
    const float Fuse = .5f;

    public void Play(int x, int y) => Run(RunBlast(x, y));

    IEnumerator<Wait> RunBlast(int x, int y)
    {
        var bomb = Show("board/bomb");
        bomb.Shake(Fuse, .1f, vibrato: 100, fades: false);
        yield return Wait.Seconds(Fuse);

        bomb.Destroy();
        Burst("bomb");
        PlaySound("sound_bomb");
        foreach (var cell in GamePlay.CellsAround(x, y, reach: 1)) Board.HitCell(cell.x, cell.y);
        yield return Wait.Seconds(.3f);

        Board.RemoveBusy();
        Destroy(after: 3);
    }
}
