using Cubegrove.Engine;
using Cubegrove.Engine.Sounds;
using Microsoft.Xna.Framework.Audio;
namespace Cubegrove.Desktop;

/// <summary>
/// Plays the sounds of a game. Files are decoded in the background, so the game never waits for a sound. Without a sound card it is
/// silent until there is one. When a headset is plugged in or out, it changes to the card that the system uses then.
/// </summary>
public sealed class Speaker(RunningGame game) : IDisposable
{
    /// <summary>
    /// Maximum delay of a short sound in seconds. If decoding takes longer, the sound is not played, since it would no longer match
    /// what the player sees.
    /// </summary>
    const double MaxDelay = .25;
    /// <summary>Milliseconds between checks whether the sound card is still the right one.</summary>
    const int CheckInterval = 1000;

    readonly Dictionary<SoundClip, Recording> recordings = [];
    readonly List<(SoundSource Source, Playing Sound)> waiting = [];
    readonly Lock cardLock = new();
    long nextNumber, nextCheck;
    SoundCard? card;
    bool silent;
    Task<bool>? reconnecting;

    /// <summary>Starts and stops sounds as the game has done in its last steps. Called once per frame.</summary>
    public void Update()
    {
        using var entry = game.Enter();
        KeepCard();
        if (silent) return;
        foreach (var (clip, recording) in recordings)
        {
            recording.Update();
            if (!clip.IsLong || recording.IsInUse || IsWaiting(clip)) continue;
            recording.Dispose();                             // a piece of music takes 20 MB
            recordings.Remove(clip);
        }
        // after the above: music that has ended because the sound card was lost can only start again when its recording is removed
        FindNewSounds(RunningGame.Get<Mixer>());
        for (var i = waiting.Count - 1; i >= 0; i--)
            if (TryPlay(waiting[i].Source, waiting[i].Sound)) waiting.RemoveAt(i);
    }

    /// <summary>Connects to a sound card if there was none, if the current one was lost, or if the system uses another one now.</summary>
    void KeepCard()
    {
        if (reconnecting is { IsCompleted: true })
        {
            if (reconnecting.Result)
            {
                if (silent) recordings.Clear();              // they could not be loaded without a card
                (silent, nextNumber) = (false, 0);           // the music that should be playing starts again
            }
            reconnecting = null;
        }
        if (reconnecting != null || Environment.TickCount64 < nextCheck) return;
        nextCheck = Environment.TickCount64 + CheckInterval;
        if (silent) reconnecting = Task.Run(SoundCard.Exists);
        else if (card is { MustReconnect: true }) reconnecting = Task.Run(card.Reconnect);
    }

    void FindNewSounds(Mixer mixer)
    {
        for (var i = 0; i < mixer.Sources.Count; i++)
            foreach (var sound in mixer.Sources[i].PlayingSounds)
                if (sound.Number >= nextNumber) waiting.Add((mixer.Sources[i], sound));
        nextNumber = mixer.NextNumber;
    }

    bool IsWaiting(SoundClip clip)
    {
        foreach (var (_, sound) in waiting)
            if (sound.Clip == clip) return true;
        return false;
    }

    /// <summary>Plays a sound; returns false while it is still being decoded.</summary>
    bool TryPlay(SoundSource source, Playing sound)
    {
        if (sound.Number < source.StoppedBefore) return true;
        if (!recordings.TryGetValue(sound.Clip, out var recording))
            recordings[sound.Clip] = recording = new(Task.Run(() => Load(sound.Clip)));
        if (!recording.IsReady) return false;
        if (sound.Clip.IsLong || Clock.Time - sound.Began <= MaxDelay) recording.Play(source, sound);
        return true;
    }

    SoundEffect? Load(SoundClip clip)
    {
        try { return Unpack(clip); }
        catch (Exception error)
        {
            LogError($"The sound '{clip.Name}' can't be played: {error.Message}");
        }
        finally
        {
            // decoding music leaves 50 MB of garbage, and a game that allocates nothing else would not collect it for long
            if (clip.IsLong) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
        }
        return null;
    }

    /// <summary>Returns null if there is no sound card.</summary>
    SoundEffect? Unpack(SoundClip clip)
    {
        var samples = ReadStereo(clip.File);
        var bytes = new byte[samples.Length * sizeof(short)];
        Buffer.BlockCopy(samples, 0, bytes, 0, bytes.Length);
        lock (cardLock)
        {
            if (card == null && (silent || !SoundCard.Exists()))
            {
                if (!silent) LogError("There is no sound card: the game is silent.");
                silent = true;
                return null;
            }
            var effect = new SoundEffect(bytes, SoundFile.Rate, AudioChannels.Stereo);
            card ??= new();
            return effect;
        }
    }

    /// <summary>
    /// Decodes a sound to two channels. The sound library would play a single one 4.5 decibels softer than two equal ones.
    /// </summary>
    internal static short[] ReadStereo(string file)
    {
        var samples = SoundFile.Read(file, out var channels);
        if (channels == 2) return samples;
        var both = new short[samples.Length * 2];
        for (var i = 0; i < both.Length; i++) both[i] = samples[i / 2];
        return both;
    }

    void LogError(string text) => game.Messages.Post(() => Log.Error(text));

    public void Dispose()
    {
        foreach (var recording in recordings.Values) recording.Dispose();
        card?.Dispose();
    }
}
