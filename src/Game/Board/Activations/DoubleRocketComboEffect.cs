namespace Cubegrove.Game.Board;

/// <summary>Two rockets clear a row and a column.</summary>
public sealed class DoubleRocketComboEffect : Activation
{
    int finished;

    public void Play(int x, int y, float delay)
    {
        Board.AddBusy();
        After(delay, () =>
        {
            Vibrate(ShakeKind.big);
            foreach (var side in (ReadOnlySpan<EDir>)[EDir.left, EDir.right, EDir.up, EDir.down]) RocketBlastEffect.SpawnMissile(CentreOf(x, y), side, OnMissileDone);
            Burst("rocket-start");
        Shock(.16f, 1.5f, jolt: .05f);
        PlaySound("sound_CrossRocket");
        });
    }

    void OnMissileDone()
    {
        if (++finished < 4) return;
        Board.RemoveBusy();
        Destroy(after: 1);
    }
}
