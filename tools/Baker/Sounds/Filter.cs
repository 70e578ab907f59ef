namespace Cubegrove.Baker.Sounds;

/// <summary>
/// A state variable filter. Its frequency can change with every sample without causing clicks. A new resonance is only applied when
/// the frequency changes, too.
/// </summary>
struct Filter
{
    float first, second, frequency, g, k, d;

    public float LowPass(float sample, float frequency, float resonance)
    {
        Run(sample, frequency, resonance, out _, out var low);
        return low;
    }

    public float HighPass(float sample, float frequency, float resonance)
    {
        Run(sample, frequency, resonance, out var band, out var low);
        return sample - k * band - low;
    }

    public float BandPass(float sample, float frequency, float resonance)
    {
        Run(sample, frequency, resonance, out var band, out _);
        return band * k;
    }

    void Run(float sample, float frequency, float resonance, out float band, out float low)
    {
        if (MathF.Abs(frequency - this.frequency) > this.frequency * .002f) Tune(frequency, resonance);
        band = (first + g * (sample - second)) * d;
        low = second + g * band;
        first = 2 * band - first;
        second = 2 * low - second;
    }

    void Tune(float frequency, float resonance)
    {
        this.frequency = frequency;
        g = MathF.Tan(MathF.PI * MathF.Min(frequency, 18000) / Renderer.Rate);
        k = 1 / MathF.Max(.3f, resonance);
        d = 1 / (1 + g * (g + k));
    }
}
