namespace Cubegrove.Game.Board;

/// <summary>Two combined bombs, which hit all cells up to three cells away.</summary>
public sealed class DoubleBombComboEffect : Activation
{
    const float Fuse = .833f;

    public void Play(int x, int y, float delay) => Run(RunStart(x, y, delay));

    /// <summary>Runs the whole effect.</summary>
    IEnumerator<Wait> RunStart(int x, int y, float delay)
    {
        yield return Wait.Seconds(delay);
        var bomb = Show("board/big-bomb", SizeOfPiece);
        new Sequence(bomb)
            .Append(bomb.ScaleTo(1, .3f).Ease(Ease.OutBack))
            .Append(bomb.ScaleTo(1.3f, Fuse - .3f).Ease(Ease.InQuad));
        bomb.ShakeTurn(Fuse, 12, vibrato: 20, fades: false);
        Burst("big-bomb-fuse");
        PlaySound("sound_bigBomb");
        yield return Wait.Seconds(Fuse);

        Vibrate(ShakeKind.big);
        bomb.Destroy();
        Burst("big-bomb");
        AddShockWave(.45f, 3.5f, jolt: .14f);
        PlaySound("sound_bomb");
        Board.ShakeCamera();
        foreach (var cell in GamePlay.CellsAround(x, y, reach: 3)) Board.HitCell(cell.x, cell.y);

        yield return Wait.Seconds(.3f);
        Board.RemoveBusy();
        Destroy(after: 2.7f);
    }
}
