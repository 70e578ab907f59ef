namespace Cubegrove.Baker.Sounds;

/// <summary>Measures the perceived loudness of a sound in LUFS (ITU-R BS.1770) and adjusts it.</summary>
static class Loudness
{
    /// <summary>
    /// Samples above Knee are compressed, so that they stay below Ceiling. Peaks are then lower than -1 dB even after encoding.
    /// </summary>
    const float Ceiling = .86f, Knee = .6f;
    const int Hop = Renderer.Rate / 10;                      // samples per tenth of a second; loudness is measured over four of these

    /// <summary>Returns the loudness of the loudest 0.4 seconds, which is used for short sounds.</summary>
    public static float Loudest(Stereo sound) => Decibels(PowersOfMoments(sound).Max());

    /// <summary>Returns the average loudness without silent passages, which is used for music.</summary>
    public static float Average(Stereo sound)
    {
        var heard = PowersOfMoments(sound).Where(power => Decibels(power) > -70).DefaultIfEmpty(0).ToArray();
        var gate = Decibels(heard.Average()) - 10;
        return Decibels(heard.Where(power => Decibels(power) >= gate).Average());
    }

    /// <summary>Changes the loudness of a sound from a measured to a desired value.</summary>
    public static void Adjust(Stereo sound, float from, float to)
    {
        // the gain is limited, because a short click would otherwise become far too loud: most of the 0.4 seconds measured are silent
        var gain = MathF.Min(MathF.Pow(10, (to - from) / 20), 1 / sound.Peak);
        sound.Each((sample, _) => Compress(sample * gain));
    }

    static float Compress(float sample)
    {
        var size = MathF.Abs(sample);
        return size < Knee ? sample : MathF.CopySign(Knee + (Ceiling - Knee) * MathF.Tanh((size - Knee) / (Ceiling - Knee)), sample);
    }

    static float Decibels(double power) => (float)(-.691 + 10 * Math.Log10(power + 1e-12));

    /// <summary>Returns the power of each 0.4 seconds. They overlap: a new one begins every tenth of a second.</summary>
    static IEnumerable<double> PowersOfMoments(Stereo sound)
    {
        var hops = new double[Math.Max(4, (sound.Length + Hop - 1) / Hop)];
        AddPower(sound.Left, hops);
        AddPower(sound.Right, hops);
        for (var i = 0; i + 4 <= hops.Length; i++) yield return (hops[i] + hops[i + 1] + hops[i + 2] + hops[i + 3]) / (4 * Hop);
    }

    static void AddPower(float[] channel, double[] hops)
    {
        HearingFilter highShelf = HearingFilter.HighShelf, highPass = HearingFilter.HighPass;
        for (var i = 0; i < channel.Length; i++)
        {
            var heard = highPass.Apply(highShelf.Apply(channel[i]));
            hops[i / Hop] += heard * heard;
        }
    }
}

/// <summary>
/// A filter that changes a sound in the way that human hearing does. Two of them are applied before loudness is measured.
/// </summary>
struct HearingFilter(double b0, double b1, double b2, double a1, double a2)
{
    double first, second;

    /// <summary>Boosts high frequencies a little, like the shape of the head.</summary>
    public static HearingFilter HighShelf
    {
        get
        {
            const double quality = .7071752369554196;
            var k = Math.Tan(Math.PI * 1681.974450955533 / Renderer.Rate);
            double high = Math.Pow(10, 3.999843853973347 / 20), band = Math.Pow(high, .4996667741545416);
            var a0 = 1 + k / quality + k * k;
            return new(
                b0: (high + band * k / quality + k * k) / a0,
                b1: 2 * (k * k - high) / a0,
                b2: (high - band * k / quality + k * k) / a0,
                a1: 2 * (k * k - 1) / a0,
                a2: (1 - k / quality + k * k) / a0);
        }
    }

    /// <summary>Reduces very low frequencies, which are hardly audible.</summary>
    public static HearingFilter HighPass
    {
        get
        {
            const double quality = .5003270373238773;
            var k = Math.Tan(Math.PI * 38.13547087602444 / Renderer.Rate);
            var a0 = 1 + k / quality + k * k;
            return new(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / quality + k * k) / a0);
        }
    }

    public double Apply(double sample)
    {
        var heard = b0 * sample + first;
        first = b1 * sample - a1 * heard + second;
        second = b2 * sample - a2 * heard;
        return heard;
    }
}
