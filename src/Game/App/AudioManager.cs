namespace Cubegrove.Game.App;

/// <summary>Plays sounds by name. Silent yet.</summary>
public sealed class AudioManager
{
    public static AudioManager Instance => RunningGame.Get<AudioManager>();

    public void PlaySound(string name) { }
}
