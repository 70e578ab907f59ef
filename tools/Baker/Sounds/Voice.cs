namespace Cubegrove.Baker.Sounds;

/// <summary>Renders one note of one layer and adds it to a mix.</summary>
static class Voice
{
    /// <summary>Number of samples over which a note fades out at its end, to avoid a click.</summary>
    const int Fade = 200;

    public static void Render(Layer layer, Note note, Mix mix, uint seed)
    {
        var envelope = new Envelope(layer, note.Length);
        var pitch = layer.Pitch * note.Hertz;
        var count = (int)(envelope.Length * Renderer.Rate);
        var start = (int)(note.At * Renderer.Rate);
        var gain = new Gain(note);

        var oscillator = new Oscillator(layer, seed);
        var plucked = layer.Wave == Wave.Pluck ? new PluckedString(pitch.From, layer.Damp, seed) : null;
        Filter lowPass = default, highPass = default, bandPass = default;

        for (var i = 0; i < count && start + i < mix.Length; i++)
        {
            var time = i / (float)Renderer.Rate;
            var part = i / (float)count;
            var sample = plucked?.Next() ?? oscillator.Next(pitch.At(part) * Vibrato(layer, time), time);

            if (layer.LowPass is { } low) sample = lowPass.LowPass(sample, low.At(part), layer.Resonance);
            if (layer.HighPass is { } high) sample = highPass.HighPass(sample, high.At(part), layer.Resonance);
            if (layer.BandPass is { } band) sample = bandPass.BandPass(sample, band.At(part), layer.Resonance);
            if (layer.Drive > 0) sample = MathF.Tanh(sample * (1 + layer.Drive * 4)) / (1 + layer.Drive);

            mix.Add(start + i, sample * envelope.At(time) * MathF.Min(1, (count - i) / (float)Fade), gain);
        }
    }

    static float Vibrato(Layer layer, float time)
    {
        var (rate, semitones) = layer.Vibrato;
        return rate == 0 ? 1 : MathF.Pow(2, MathF.Sin(time * rate * MathF.Tau) * semitones * MathF.Min(1, time * 5) / 12);
    }
}

/// <summary>The volume of a note over time.</summary>
readonly struct Envelope(Layer layer, float held)
{
    readonly float held = layer.Sustain > 0 ? MathF.Max(held, layer.Attack + .02f) : layer.Attack + layer.Hold;

    /// <summary>Time in seconds until the note is inaudible.</summary>
    public float Length =>
        layer.Sustain > 0 ? held + layer.Release * 1.6f
        : layer.Length > 0 ? layer.Length
        : held + layer.Decay * 2.3f;

    public float At(float time)
    {
        if (time < layer.Attack) return time / layer.Attack;
        if (layer.Sustain == 0) return time > held ? Fall(time - held, layer.Decay) : 1;
        var level = layer.Sustain + (1 - layer.Sustain) * Fall(time - layer.Attack, layer.Decay);
        return time > held ? level * Fall(time - held, layer.Release) : level;
    }

    static float Fall(float time, float length) => MathF.Exp(-3 * time / length);
}
