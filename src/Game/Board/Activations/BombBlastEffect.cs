namespace Cubegrove.Game.Board;

/// <summary>A bomb that hits its own cell and the eight cells around it. No pieces fall into these cells until the blast is over.</summary>
public sealed class BombBlastEffect : Activation
{
    const float Fuse = .1f;

    public void Play(int x, int y)
    {
        GridPoint[] around = [.. GamePlay.CellsAround(x, y, reach: 1)];
        Board.SetCellsLocked(around, release: false);
        Run(RunBlast(around));
    }

    IEnumerator<Wait> RunBlast(GridPoint[] around)
    {
        var bomb = Show("board/bomb");
        bomb.ScaleTo(1.4f, Fuse);
        AddShockWave(-.1f, 1.2f);                                   // pulls the pieces towards the bomb
        yield return Wait.Seconds(Fuse);

        Vibrate(ShakeKind.small);
        bomb.Destroy();
        Burst("bomb");
        AddShockWave(.24f, 1.8f, jolt: .07f);
        PlaySound("sound_bomb");
        foreach (var cell in around) Board.HitCell(cell.x, cell.y);

        yield return Wait.Seconds(.3f);
        Board.SetCellsLocked(around, release: true);
        Destroy(after: 2.7f);
    }
}
