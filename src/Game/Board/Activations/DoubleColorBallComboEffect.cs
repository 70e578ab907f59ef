namespace Cubegrove.Game.Board;

/// <summary>Two combined colour balls, which clear the whole board in rings that spread from their cell.</summary>
public sealed class DoubleColorBallComboEffect : Activation
{
    const float Gathering = 2;

    public void Play(int x, int y, float delay) => Run(RunStart(x, y, delay));

    /// <summary>Runs the whole effect.</summary>
    IEnumerator<Wait> RunStart(int x, int y, float delay)
    {
        yield return Wait.Seconds(delay);
        var ball = Show("board/double-ball", SizeOfPiece);
        new Sequence(ball)
            .Append(ball.ScaleTo(.95f, .4f).Ease(Ease.OutBack))
            .Append(ball.ScaleTo(1.15f, Gathering - .55f).Ease(Ease.InQuad))
            .Append(ball.ScaleTo(.3f, .15f).Ease(Ease.InQuad));
        ball.TurnBy(-1080, Gathering).Ease(Ease.InQuad);
        var light = Show(new("double-ball"));
        PlaySound("sound_color");
        yield return Wait.Seconds(Gathering);

        ball.Destroy();
        light.Destroy();
        AddShockWave(.45f, 5, jolt: .12f);
        PlaySound("sound_bomb");
        Vibrate(ShakeKind.big);
        Burst("double-ball-blast");
        yield return Wait.For(HitBoardInRings(x, y));

        Board.RemoveBusy();
        GamePlay.mGameStatus.doubleColorBallEffects--;
        Destroy();
    }
}
