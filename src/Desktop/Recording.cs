using Cubegrove.Engine.Sounds;
using Microsoft.Xna.Framework.Audio;
namespace Cubegrove.Desktop;

/// <summary>A sound in memory, and the voices that play it. With several voices it can be heard several times at once.</summary>
sealed class Recording(Task<SoundEffect?> loading) : IDisposable
{
    /// <summary>Maximum number of voices, since the player can't hear more. After that the oldest one is used again.</summary>
    const int MaxVoices = 6;
    /// <summary>
    /// A sound that is repeated within this number of seconds is played softer. Otherwise a rocket that breaks a row of nine sweets would be
    /// much louder than a bomb.
    /// </summary>
    const double RowSeconds = .15;

    readonly List<Voice> voices = [];
    double lastBegan = -1;

    public bool IsReady => loading.IsCompleted;

    /// <summary>True while the sound is being decoded or played.</summary>
    public bool IsInUse
    {
        get
        {
            foreach (var voice in voices)
                if (voice.IsPlaying) return true;
            return !IsReady;
        }
    }

    /// <summary>
    /// Plays the sound. If it is started several times in one step, it is only played once: more would only make it louder.
    /// </summary>
    public void Play(SoundSource source, Playing sound)
    {
        if (loading.Result is not { } effect || sound.Began == lastBegan) return;
        lastBegan = sound.Began;
        var others = 0;
        foreach (var voice in voices)
            if (voice.IsPlaying && !sound.Loops && voice.Began > sound.Began - RowSeconds) others++;
        FindVoice(effect).Start(source, sound, volume: 1f / (1 + others));
    }

    Voice FindVoice(SoundEffect effect)
    {
        Voice? oldest = null;
        foreach (var voice in voices)
        {
            if (!voice.IsPlaying) return voice;
            if (oldest == null || voice.Number < oldest.Number) oldest = voice;
        }
        if (voices.Count == MaxVoices) return oldest!;
        voices.Add(new(effect.CreateInstance()));
        return voices[^1];
    }

    public void Update()
    {
        foreach (var voice in voices) voice.Update();
    }

    public void Dispose()
    {
        foreach (var voice in voices) voice.Dispose();
        if (IsReady) loading.Result?.Dispose();
    }
}

/// <summary>Plays a sound of a source, with the volume and pitch that the source has at each moment.</summary>
sealed class Voice(SoundEffectInstance instance) : IDisposable
{
    SoundSource source = null!;
    Playing sound;
    float volume;

    public bool IsPlaying { get; private set; }
    public long Number => sound.Number;
    public double Began => sound.Began;

    /// <param name="volume">Volume of this sound, from 0 to 1. It is multiplied by the volume of the source.</param>
    public void Start(SoundSource source, Playing sound, float volume)
    {
        instance.Stop();
        (this.source, this.sound, this.volume, IsPlaying) = (source, sound, volume, true);
        instance.IsLooped = sound.Loops;
        ApplyVolumeAndPitch();
        instance.Play();
    }

    public void Update()
    {
        if (!IsPlaying) return;
        if (sound.Number < source.StoppedBefore || instance.State == SoundState.Stopped)
        {
            instance.Stop();                                 // needed after the end, too: it releases the sound card's voice
            IsPlaying = false;
        }
        else ApplyVolumeAndPitch();
    }

    void ApplyVolumeAndPitch()
    {
        instance.Volume = source.Muted ? 0 : Math.Clamp(source.Volume, 0, 1) * volume;
        instance.Pitch = Math.Clamp(MathF.Log2(source.Pitch * sound.Pitch), -1, 1);
    }

    public void Dispose() => instance.Dispose();
}
