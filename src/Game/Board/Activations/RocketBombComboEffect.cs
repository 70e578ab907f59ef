namespace Cubegrove.Game.Board;

/// <summary>A rocket combined with a bomb. They spin faster and faster, and then clear three rows and three columns.</summary>
public sealed class RocketBombComboEffect() : RocketsEffect(count: 12)
{
    const float SpinSeconds = 1.267f;

    /// <summary>
    /// Vibrations of the phone while they spin: the seconds before each, and the shortest allowed time since the previous vibration.
    /// </summary>
    static readonly (float Pause, float MinInterval)[] Vibrations =
    [
        (.166f, .1f), (.166f, .1f), (.133f, .1f), (.1f, .1f), (.1f, .1f), (.1f, .1f), (.1f, .1f), (.1f, .1f),
        (.0667f, .05f), (.0667f, .05f), (.0667f, .05f), (.0667f, .05f), (.0667f, .05f),
    ];

    public void Play(int x, int y, float delay)
    {
        PlaySound("sound_BombRocketRotate");
        Run(RunStart(x, y, delay));
    }

    /// <summary>Runs the whole effect.</summary>
    IEnumerator<Wait> RunStart(int x, int y, float delay)
    {
        yield return Wait.Seconds(delay);
        var both = Show("board/rocket-bomb", SizeOfPiece);
        both.ScaleTo(.85f, .3f).Ease(Ease.OutBack);
        both.TurnBy(-720, SpinSeconds).Ease(Ease.InQuad);
        Burst("rocket-bomb");
        Run(RunVibration());
        yield return Wait.Seconds(SpinSeconds);

        Vibrate(ShakeKind.big);
        both.Destroy();
        Burst("bomb");
        AddShockWave(.3f, 2.5f, jolt: .1f);
        PlaySound("sound_bomb");
        PlaySound("sound_BombRocket");
        for (var row = y - 1; row <= y + 1; row++) SpawnMissile(x, row, EDir.left);
        for (var row = y - 1; row <= y + 1; row++) SpawnMissile(x, row, EDir.right);
        yield return Wait.Seconds(.05f);

        for (var column = x - 1; column <= x + 1; column++) SpawnMissile(column, y, EDir.up);
        for (var column = x - 1; column <= x + 1; column++) SpawnMissile(column, y, EDir.down);
    }

    static IEnumerator<Wait> RunVibration()
    {
        foreach (var (pause, minInterval) in Vibrations)
        {
            yield return Wait.Seconds(pause);
            Vibrate(ShakeKind.small, minInterval);
        }
    }
}
