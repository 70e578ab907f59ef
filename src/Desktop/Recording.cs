using Cubegrove.Engine.Sounds;
using Microsoft.Xna.Framework.Audio;
namespace Cubegrove.Desktop;

/// <summary>A sound in memory, and the voices that play it at the same time.</summary>
sealed class Recording(Task<SoundEffect?> loading) : IDisposable
{
    /// <summary>More than these nobody can tell apart: the oldest gives way.</summary>
    const int MostVoices = 6;

    readonly List<Voice> voices = [];
    double lastBegan = -1;

    public bool IsReady => loading.IsCompleted;

    /// <summary>It was heard, and now it is not.</summary>
    public bool HasEnded
    {
        get
        {
            foreach (var voice in voices)
                if (voice.IsPlaying) return false;
            return voices.Count > 0;
        }
    }

    /// <summary>The same sound several times in one step is one sound: together they would only be too loud.</summary>
    public void Play(SoundSource source, Playing sound)
    {
        if (loading.Result is not { } effect || sound.Began == lastBegan) return;
        lastBegan = sound.Began;
        FreeVoice(effect).Start(source, sound);
    }

    Voice FreeVoice(SoundEffect effect)
    {
        Voice? oldest = null;
        foreach (var voice in voices)
        {
            if (!voice.IsPlaying) return voice;
            if (oldest == null || voice.Number < oldest.Number) oldest = voice;
        }
        if (voices.Count == MostVoices) return oldest!;
        voices.Add(new(effect.CreateInstance()));
        return voices[^1];
    }

    public void Follow()
    {
        foreach (var voice in voices) voice.Follow();
    }

    public void Dispose()
    {
        foreach (var voice in voices) voice.Dispose();
        if (IsReady) loading.Result?.Dispose();
    }
}

/// <summary>Plays one sound of one source, as loud and as high as that source is from moment to moment.</summary>
sealed class Voice(SoundEffectInstance instance) : IDisposable
{
    SoundSource source = null!;
    Playing sound;

    public bool IsPlaying { get; private set; }
    public long Number => sound.Number;

    public void Start(SoundSource source, Playing sound)
    {
        instance.Stop();
        (this.source, this.sound, IsPlaying) = (source, sound, true);
        instance.IsLooped = sound.Loops;
        Tune();
        instance.Play();
    }

    public void Follow()
    {
        if (!IsPlaying) return;
        if (sound.Number < source.StoppedBefore || instance.State == SoundState.Stopped)
        {
            instance.Stop();                                 // also gives back the card's voice when it came to its end
            IsPlaying = false;
        }
        else Tune();
    }

    void Tune()
    {
        instance.Volume = source.Muted ? 0 : Math.Clamp(source.Volume, 0, 1);
        instance.Pitch = Math.Clamp(MathF.Log2(source.Pitch * sound.Pitch), -1, 1);
    }

    public void Dispose() => instance.Dispose();
}
