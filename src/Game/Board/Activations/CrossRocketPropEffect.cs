namespace Cubegrove.Game.Board;

/// <summary>The cross rocket, a booster that clears a row and a column.</summary>
public sealed class CrossRocketPropEffect() : RocketsEffect(count: 4)
{
    const float Fuse = .8f;

    public void Play(int x, int y)
    {
        PlaySound("sound_crossRocket_prefix");
        Board.AddBusy();
        Run(Launch(x, y));
    }

    IEnumerator<Wait> Launch(int x, int y)
    {
        var rocket = Show("board/rocket-cross", .2f);
        new Sequence(rocket)
            .Append(rocket.ScaleTo(1.7f, .35f).Ease(Ease.OutBack))
            .Append(rocket.ScaleTo(1.45f, Fuse - .35f));
        rocket.TurnBy(-360, Fuse).Ease(Ease.InOutSine);
        yield return Wait.Seconds(Fuse);

        Vibrate(ShakeKind.small);
        rocket.Destroy();
        Burst("rocket-start");
        AddShockWave(.16f, 1.5f, jolt: .05f);
        foreach (var side in AllSides) SpawnMissile(x, y, side, "cross-missile");
        PlaySound("sound_CrossRocket");
    }
}
