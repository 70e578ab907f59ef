namespace Cubegrove.Baker.Sounds;

enum Wave { Sine, Tri, Saw, Square, Noise, Pluck }

/// <summary>
/// A wave that is part of a sound, written as "WAVE PITCH key=value …". The pitch is a note, a frequency in hertz, *2 (twice the
/// frequency of the played note), or a glide between two of these. Times are in seconds; d and r are the times after which
/// the volume has fallen to a twentieth.
/// </summary>
sealed record Layer
{
    public required Wave Wave { get; init; }
    public Glide Pitch { get; private init; } = new(1, 1);
    /// <summary>True if the pitch is a multiple of the played note's frequency.</summary>
    public bool FollowsNote { get; private init; } = true;

    public float At { get; private init; }
    public float Volume { get; private init; }
    public float Pan { get; private init; }

    public float Attack { get; private init; }
    public float Hold { get; private init; }
    public float Decay { get; private init; }
    public float Sustain { get; private init; }
    public float Release { get; private init; }
    /// <summary>Length after which the sound is cut off; 0 lets it fade out.</summary>
    public float Length { get; private init; }

    public Glide? LowPass { get; private init; }
    public Glide? HighPass { get; private init; }
    public Glide? BandPass { get; private init; }
    public float Resonance { get; private init; }
    public float Drive { get; private init; }
    /// <summary>How quickly a plucked string loses its high frequencies.</summary>
    public float Damp { get; private init; }

    public (float Rate, float Semitones) Vibrato { get; private init; }
    /// <summary>
    /// Frequency modulation by a second sine wave: its frequency as a multiple of the first, its strength, and the time in
    /// which the modulation fades.
    /// </summary>
    public (float Ratio, float Depth, float Decay) Modulation { get; private init; }
    public Repeat Repeat { get; private init; }

    public static Layer Read(Wave wave, string? pitch, Options options)
    {
        var layer = new Layer { Wave = wave };
        if (pitch != null) layer = layer with { Pitch = Glide.Read(pitch.Replace("*", "")), FollowsNote = pitch.StartsWith('*') };
        var vibrato = options.Numbers("vib", 0, 0);
        var modulation = options.Numbers("fm", 0, 0, .3f);
        return layer with
        {
            At = options.Number("at", 0), Volume = options.Number("v", .7f), Pan = options.Number("pan", 0),
            Attack = options.Number("a", .003f), Hold = options.Number("h", 0), Decay = options.Number("d", .2f),
            Sustain = options.Number("s", 0), Release = options.Number("r", .12f), Length = options.Number("t", 0),
            LowPass = options.Glide("lp"), HighPass = options.Glide("hp"), BandPass = options.Glide("bp"),
            Resonance = options.Number("q", .7f),
            Drive = options.Number("drive", 0), Damp = options.Number("damp", .5f),
            Vibrato = (vibrato[0], vibrato[1]), Modulation = (modulation[0], modulation[1], modulation[2]), Repeat = Repeat.Read(options),
        };
    }
}

/// <summary>
/// Repetitions of a note, written as x=count,seconds,semitones,fade: the interval, and the change of pitch and volume from
/// one to the next.
/// </summary>
readonly record struct Repeat(int Count, float Seconds, float Semitones, float Fade)
{
    public static Repeat Read(Options options)
    {
        var x = options.Numbers("x", 1, .1f, 0, 1);
        return new((int)x[0], x[1], x[2], x[3]);
    }

    public IEnumerable<Note> Of(Note note)
    {
        for (var i = 0; i < Count; i++)
            yield return note with
            {
                At = note.At + i * Seconds,
                Hertz = note.Hertz * MathF.Pow(2, i * Semitones / 12),
                Volume = note.Volume * MathF.Pow(Fade, i),
            };
    }
}
