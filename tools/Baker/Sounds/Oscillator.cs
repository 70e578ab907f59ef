namespace Cubegrove.Baker.Sounds;

/// <summary>Generates a wave sample by sample.</summary>
struct Oscillator(Layer layer, uint seed)
{
    Noise noise = new(seed);
    float phase, bendPhase;

    public float Next(float hertz, float time)
    {
        var step = hertz / Renderer.Rate;
        phase = Wrap(phase + step);
        return layer.Wave switch
        {
            Wave.Sine => MathF.Sin((phase + Bend(step, time)) * MathF.Tau),
            Wave.Tri => 4 * MathF.Abs(phase - .5f) - 1,
            Wave.Saw => 2 * phase - 1 - Corner(phase, step),
            Wave.Square => (phase < .5f ? 1 : -1) + Corner(phase, step) - Corner(Wrap(phase + .5f), step),
            _ => noise.Next(),
        };
    }

    float Bend(float step, float time)
    {
        if (layer.Bend.Depth == 0) return 0;
        bendPhase = Wrap(bendPhase + step * layer.Bend.Ratio);
        return MathF.Sin(bendPhase * MathF.Tau) * layer.Bend.Depth * MathF.Exp(-3 * time / layer.Bend.Decay) / MathF.Tau;
    }

    static float Wrap(float phase) => phase - MathF.Floor(phase);

    /// <summary>
    /// Smooths the jumps of saw and square waves (PolyBLEP), which would otherwise add wrong frequencies to high notes.
    /// </summary>
    static float Corner(float phase, float step)
    {
        if (phase < step)
        {
            phase /= step;
            return phase + phase - phase * phase - 1;
        }
        if (phase <= 1 - step) return 0;
        phase = (phase - 1) / step;
        return phase * phase + phase + phase + 1;
    }
}

/// <summary>Generates noise that depends on the seed only.</summary>
struct Noise(uint seed)
{
    uint state = seed * 2654435761 | 1;

    /// <summary>Returns the next value, from -1 to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state & 0xffff) / 32768f - 1;
    }
}
