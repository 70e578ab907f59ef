namespace Cubegrove.Game.App;

/// <summary>Plays a sound only once if many pieces request it at about the same time.</summary>
public sealed class SoundThrottle
{
    readonly Dictionary<string, double> lastPlayed = [];

    public static SoundThrottle Instance => RunningGame.Get<SoundThrottle>();

    /// <summary>Plays a sound, unless this method has already played it within the last <paramref name="minInterval"/> seconds.</summary>
    public void Play(string name, float minInterval)
    {
        if (Clock.Time <= lastPlayed.GetValueOrDefault(name, -1) + minInterval) return;
        AudioManager.Instance.PlaySound(name);
        lastPlayed[name] = Clock.Time;
    }
}
