namespace Cubegrove.Game.App;

/// <summary>The player's sound settings. Only the two switches are saved.</summary>
public sealed class AudioVolumePair
{
    public bool musicMuted, soundMuted;
    public float musicVolume = .5f, soundVolume = .5f;
}
