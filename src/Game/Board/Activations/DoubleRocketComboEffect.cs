namespace Cubegrove.Game.Board;

/// <summary>Two combined rockets, which clear a row and a column.</summary>
public sealed class DoubleRocketComboEffect() : RocketsEffect(count: 4)
{
    public void Play(int x, int y, float delay)
    {
        Board.AddBusy();
        After(delay, () =>
        {
            Vibrate(ShakeKind.big);
            foreach (var side in AllSides) SpawnMissile(x, y, side);
            Burst("rocket-start");
            AddShockWave(.16f, 1.5f, jolt: .05f);
            PlaySound("sound_CrossRocket");
        });
    }
}
