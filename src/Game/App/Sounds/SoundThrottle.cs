namespace Cubegrove.Game.App;

/// <summary>Many pieces may want the same sound in the same moment: it is played once.</summary>
public sealed class SoundThrottle
{
    readonly Dictionary<string, double> lastPlayed = [];

    public static SoundThrottle Instance => RunningGame.Get<SoundThrottle>();

    /// <summary>Plays it, unless it was played through here no more than so many seconds ago.</summary>
    public void Play(string name, float minInterval)
    {
        if (Clock.Time <= lastPlayed.GetValueOrDefault(name, -1) + minInterval) return;
        AudioManager.Instance.PlaySound(name);
        lastPlayed[name] = Clock.Time;
    }
}
