using System.Runtime.InteropServices;
namespace Cubegrove.Engine.Sounds;

/// <summary>
/// Plays one main clip, once or in a loop, and any number of other clips at the same time. It only keeps track of what is
/// playing; the program's audio output produces the sound.
/// </summary>
public sealed class SoundSource
{
    /// <summary>The pitch of a sound rises if it is repeated within this number of seconds.</summary>
    const double ClimbSeconds = 1.2;

    readonly Mixer mixer = RunningGame.Get<Mixer>();
    readonly List<Playing> playing = [];
    readonly Dictionary<SoundClip, (double At, int Step)> climbs = [];

    public SoundSource() => mixer.Add(this);

    public SoundClip? Clip;
    public bool Loops;
    /// <summary>Volume from 0 to 1.</summary>
    public float Volume = 1;
    /// <summary>Mutes the sound without stopping it.</summary>
    public bool Muted;
    /// <summary>Playback speed, which also changes the pitch; 1 is normal.</summary>
    public float Pitch = 1;

    /// <summary>Sounds that are playing now, oldest first.</summary>
    public ReadOnlySpan<Playing> PlayingSounds
    {
        get
        {
            ForgetEnded();
            return CollectionsMarshal.AsSpan(playing);
        }
    }

    /// <summary>Sounds with a lower number were stopped, so the audio output must end them at once.</summary>
    public long StoppedBefore { get; private set; }

    /// <summary>Stops everything and plays the main clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip != null) Begin(Clip, 1, Loops);
    }

    /// <summary>Plays a clip in addition to those that are playing.</summary>
    public void PlayOnce(SoundClip clip)
    {
        var pitch = clip.Climb.Length == 0 ? 1 : MathF.Pow(2, clip.Climb[NextStep(clip)] / 12f);
        Begin(clip, pitch, loops: false);
    }

    public void Stop()
    {
        playing.Clear();
        StoppedBefore = mixer.NextNumber;
    }

    void Begin(SoundClip clip, float pitch, bool loops)
    {
        ForgetEnded();                                       // without audio output nothing else would remove them
        playing.Add(new(mixer.NextNumber++, clip, Clock.Time, pitch, loops));
    }

    void ForgetEnded()
    {
        for (var i = playing.Count - 1; i >= 0; i--)
            if (playing[i].IsOver) playing.RemoveAt(i);
    }

    int NextStep(SoundClip clip)
    {
        var (at, step) = climbs.GetValueOrDefault(clip, (double.MinValue, 0));
        if (Clock.Time - at > ClimbSeconds) step = 0;
        else if (Clock.Time > at) step = (step + 1) % clip.Climb.Length;
        climbs[clip] = (Clock.Time, step);
        return step;
    }
}

/// <summary>A sound that was started. The sounds of all sources are numbered in the order of their start.</summary>
public readonly record struct Playing(long Number, SoundClip Clip, double Began, float Pitch, bool Loops)
{
    internal bool IsOver => !Loops && Clock.Time >= Began + Clip.Seconds / Pitch;
}
