namespace Cubegrove.Baker.Sounds;

/// <summary>A stereo sound: two channels of samples.</summary>
sealed class Stereo(int length)
{
    public float[] Left { get; private set; } = Silence(length);
    public float[] Right { get; private set; } = Silence(length);
    public int Length => Left.Length;

    public float Peak => MathF.Max(Left.Max(MathF.Abs), Right.Max(MathF.Abs));

    public static Stereo Of(short[] samples, int channels)
    {
        var sound = new Stereo(samples.Length / channels);
        for (var i = 0; i < sound.Length; i++)
        {
            sound.Left[i] = samples[i * channels] / (float)short.MaxValue;
            sound.Right[i] = samples[(i + 1) * channels - 1] / (float)short.MaxValue;
        }
        return sound;
    }

    /// <summary>Returns 16-bit samples, interleaved, or a single channel if both are the same.</summary>
    public short[] ToSamples(out int channels)
    {
        channels = Left.AsSpan().SequenceEqual(Right) ? 1 : 2;
        var samples = new short[Length * channels];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)MathF.Round((i % channels == 0 ? Left : Right)[i / channels] * short.MaxValue);
        return samples;
    }

    /// <summary>
    /// Returns zeros that have been written once. Unwritten memory takes far longer when it is first read and then changed, as in a mix.
    /// </summary>
    static float[] Silence(int length)
    {
        var samples = new float[length];
        Array.Clear(samples);
        return samples;
    }

    public void Truncate(int length) => (Left, Right) = (Left[..length], Right[..length]);

    /// <summary>Changes each sample of both channels.</summary>
    public void Each(Func<float, int, float> change)
    {
        for (var i = 0; i < Length; i++) (Left[i], Right[i]) = (change(Left[i], i), change(Right[i], i));
    }
}

/// <summary>Volumes with which a note is mixed into the left and right channel, directly and for the reverb.</summary>
readonly struct Gain
{
    public readonly float Left, Right, ReverbLeft, ReverbRight;

    public Gain(Note note)
    {
        (Left, Right) = Sides(note.Pan, note.Volume);
        (ReverbLeft, ReverbRight) = Sides(note.Pan / 2, note.Volume * note.ReverbSend);
    }

    /// <summary>Distributes the volume so that the note is equally loud at every position.</summary>
    static (float, float) Sides(float pan, float volume)
    {
        var (right, left) = MathF.SinCos((Math.Clamp(pan, -1, 1) + 1) * MathF.PI / 4);
        return (left * volume * MathF.Sqrt(2), right * volume * MathF.Sqrt(2));
    }
}

/// <summary>The mix of all notes: the direct sound, and the sound to which the reverb is applied.</summary>
sealed class Mix(int length)
{
    public int Length => length;
    public Stereo Direct { get; } = new(length);
    public Stereo ReverbInput { get; } = new(length);

    public void Add(int at, float sample, in Gain gain)
    {
        Direct.Left[at] += sample * gain.Left;
        Direct.Right[at] += sample * gain.Right;
        ReverbInput.Left[at] += sample * gain.ReverbLeft;
        ReverbInput.Right[at] += sample * gain.ReverbRight;
    }
}
