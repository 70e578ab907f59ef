using Cubegrove.Engine.Sounds;
namespace Cubegrove.Game.App;

/// <summary>Plays all sounds of the game: one music track at a time, and any number of short sounds.</summary>
public sealed class AudioManager
{
    readonly Saved<string> musicMuted = new("zvq_MusicMuteKey", "false"), soundMuted = new("zvq_SoundMuteKey", "false");

    AudioVolumePair settings = null!;
    string currentMusic = "";
    Tween? fadeTween;
    RunningTask? resume;

    public static AudioManager Instance => RunningGame.Get<AudioManager>();

    public AudioManager() => LoadSettings();

    public SoundSource? MusicAudio { get; set; } = new();
    public SoundSource? SoundAudio { get; set; } = new();

    /// <summary>Node that runs the timers. It is the screen, since music goes on when the scene changes.</summary>
    static Node Owner => RunningGame.Current.Screen;

    public void PlaySound(string name)
    {
        if (SoundAudio != null && AudioResContainer.Instance.GetClip(name) is { } clip) SoundAudio.PlayOnce(clip);
    }

    /// <summary>Plays a track. If it is already playing, it continues, and a fade-out stops at the volume that it has reached.</summary>
    public void PlayMusic(string name, bool loop)
    {
        StopFade();
        if (name == currentMusic)
        {
            Log.InEditor("仅在编辑器上输出，音乐的名称一样，不予播放");
            return;
        }
        if (MusicAudio == null || AudioResContainer.Instance.GetClip(name) is not { } clip) return;
        currentMusic = name;
        (MusicAudio.Clip, MusicAudio.Loops, MusicAudio.Volume, MusicAudio.Pitch) = (clip, loop, settings.musicVolume, 1);
        MusicAudio.Play();
        Log.InEditor($"music pitch:{MusicAudio.Pitch}");
    }

    public void FadeOutMusic(float seconds)
    {
        StopFade();
        if (MusicAudio is not { } music) return;
        fadeTween = Tween.To(Owner, seconds, float.Lerp, () => music.Volume, volume => music.Volume = volume, 0).Then(() =>
        {
            StopFade();
            StopMusic();
            music.Volume = settings.musicVolume;             // so that the next track starts at normal volume
        });
    }

    void StopFade()
    {
        fadeTween?.Kill();
        fadeTween = null;
    }

    public void StopMusic()
    {
        currentMusic = "";
        if (MusicAudio == null) return;
        MusicAudio.Stop();
        MusicAudio.Pitch = 1;
    }

    public void StopSound() => SoundAudio?.Stop();

    public void MuteMusicFor(float seconds)
    {
        MusicAudio?.Muted = true;
        resume?.Stop();
        resume = Owner.After(seconds, MusicResume);
    }

    void MusicResume()
    {
        if (MusicAudio != null) (MusicAudio.Volume, MusicAudio.Muted) = (settings.musicVolume, settings.musicMuted);
    }

    /// <summary>Returns the settings in use, not a copy. Pass them to <see cref="ApplySettings"/> after a change.</summary>
    public AudioVolumePair GetSettings() => settings;

    public void ApplySettings(AudioVolumePair record)
    {
        settings = record;
        settings.musicVolume = Math.Clamp(settings.musicVolume, 0, 1);
        settings.soundVolume = Math.Clamp(settings.soundVolume, 0, 1);
        SaveAndApply();
    }

    public void ToggleMusic() => Toggle(ref settings.musicMuted);
    public void ToggleSound() => Toggle(ref settings.soundMuted);

    void Toggle(ref bool isMuted)
    {
        isMuted = !isMuted;
        SaveAndApply();
    }

    public void SaveAndApply()
    {
        MusicResume();
        if (SoundAudio != null) (SoundAudio.Volume, SoundAudio.Muted) = (settings.soundVolume, settings.soundMuted);
        musicMuted.Value = settings.musicMuted.ToString();
        soundMuted.Value = settings.soundMuted.ToString();
    }

    /// <summary>Loads the saved switches. Invalid values count as false. Volumes are not saved.</summary>
    public void LoadSettings()
    {
        ApplySettings(new()
        {
            musicMuted = bool.TryParse(musicMuted, out var music) && music,
            soundMuted = bool.TryParse(soundMuted, out var sound) && sound,
        });
    }
}
