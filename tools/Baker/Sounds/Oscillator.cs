namespace Cubegrove.Baker.Sounds;

/// <summary>Generates a wave sample by sample.</summary>
struct Oscillator(Layer layer, uint seed)
{
    Noise noise = new(seed);
    float phase, modulatorPhase;

    public float Next(float hertz, float time)
    {
        var step = hertz / Renderer.Rate;
        phase = Wrap(phase + step);
        return layer.Wave switch
        {
            Wave.Sine => MathF.Sin((phase + Modulation(step, time)) * MathF.Tau),
            Wave.Tri => 4 * MathF.Abs(phase - .5f) - 1,
            Wave.Saw => 2 * phase - 1 - JumpCorrection(phase, step),
            Wave.Square => (phase < .5f ? 1 : -1) + JumpCorrection(phase, step) - JumpCorrection(Wrap(phase + .5f), step),
            _ => noise.Next(),
        };
    }

    float Modulation(float step, float time)
    {
        if (layer.Modulation.Depth == 0) return 0;
        modulatorPhase = Wrap(modulatorPhase + step * layer.Modulation.Ratio);
        return MathF.Sin(modulatorPhase * MathF.Tau) * layer.Modulation.Depth * MathF.Exp(-3 * time / layer.Modulation.Decay) / MathF.Tau;
    }

    static float Wrap(float phase) => phase - MathF.Floor(phase);

    /// <summary>
    /// Returns the correction that smooths a jump of a saw or square wave (PolyBLEP). High notes would otherwise contain wrong frequencies.
    /// </summary>
    static float JumpCorrection(float phase, float step)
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
