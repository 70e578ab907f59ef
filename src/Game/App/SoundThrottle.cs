namespace Cubegrove.Game.App;

/// <summary>Many pieces may want the same sound in the same moment: it is played once. Silent yet.</summary>
public sealed class SoundThrottle
{
    public static SoundThrottle Instance => RunningGame.Get<SoundThrottle>();

    public void Play(string name, float minInterval) { }
}
