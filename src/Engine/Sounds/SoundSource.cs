using System.Runtime.InteropServices;
namespace Cubegrove.Engine.Sounds;

/// <summary>
/// Plays one clip, once or round and round, and any number of others over it. It makes no noise itself: it knows what is to be heard,
/// and the program's loudspeaker follows it.
/// </summary>
public sealed class SoundSource
{
    /// <summary>A sound that comes again within this time goes on climbing.</summary>
    const double Soon = 1.2;

    readonly Mixer mixer = RunningGame.Get<Mixer>();
    readonly List<Playing> playing = [];
    readonly Dictionary<SoundClip, (double At, int Step)> climbs = [];

    public SoundSource() => mixer.Add(this);

    public SoundClip? Clip;
    public bool Loops;
    /// <summary>0 … 1.</summary>
    public float Volume = 1;
    /// <summary>Silent, but it plays on.</summary>
    public bool Muted;
    /// <summary>How fast it plays, and so how high; 1 is as it was made.</summary>
    public float Pitch = 1;

    /// <summary>What it plays now, the oldest first.</summary>
    public ReadOnlySpan<Playing> Now
    {
        get
        {
            ForgetEnded();
            return CollectionsMarshal.AsSpan(playing);
        }
    }

    /// <summary>What began before this number was stopped, and must not ring on.</summary>
    public long StoppedBefore { get; private set; }

    /// <summary>Its clip, from the beginning, and nothing else.</summary>
    public void Play()
    {
        Stop();
        if (Clip != null) Begin(Clip, 1, Loops);
    }

    /// <summary>Over all that it plays already.</summary>
    public void PlayOnce(SoundClip clip) => Begin(clip, clip.Climb.Length == 0 ? 1 : MathF.Pow(2, clip.Climb[NextStep(clip)] / 12f), loops: false);

    public void Stop()
    {
        playing.Clear();
        StoppedBefore = mixer.NextNumber;
    }

    void Begin(SoundClip clip, float pitch, bool loops)
    {
        ForgetEnded();                                       // without a loudspeaker nobody else may ever ask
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
        if (Clock.Time - at > Soon) step = 0;
        else if (Clock.Time > at) step = (step + 1) % clip.Climb.Length;
        climbs[clip] = (Clock.Time, step);
        return step;
    }
}

/// <summary>A sound that was started. Later ones have higher numbers, over all sources.</summary>
public readonly record struct Playing(long Number, SoundClip Clip, double Began, float Pitch, bool Loops)
{
    internal bool IsOver => !Loops && Clock.Time >= Began + Clip.Seconds / Pitch;
}
