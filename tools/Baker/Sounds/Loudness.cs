namespace Cubegrove.Baker.Sounds;

/// <summary>How loud a sound is for the ear, in LUFS (ITU-R BS.1770), and how it is brought to the wanted loudness.</summary>
static class Loudness
{
    /// <summary>Peaks stay below -1 dB, also after packing; from Knee on they are rounded off.</summary>
    const float Ceiling = .86f, Knee = .6f;
    const int Hop = Renderer.Rate / 10;                      // a moment is four of these: 0.4 seconds

    /// <summary>The loudest moment: what counts for a short sound.</summary>
    public static float Loudest(Stereo sound) => Decibels(Moments(sound).Max());

    /// <summary>The average without its silent stretches: what counts for music.</summary>
    public static float Whole(Stereo sound)
    {
        var heard = Moments(sound).Where(power => Decibels(power) > -70).DefaultIfEmpty(0).ToArray();
        var gate = Decibels(heard.Average()) - 10;
        return Decibels(heard.Where(power => Decibels(power) >= gate).Average());
    }

    public static void Level(Stereo sound, float from, float to)
    {
        // a click is short: it is not blown up until its 0.4 seconds are as loud as a chord's
        var gain = MathF.Min(MathF.Pow(10, (to - from) / 20), 1 / sound.Peak);
        sound.Each((sample, _) => Round(sample * gain));
    }

    static float Round(float sample)
    {
        var size = MathF.Abs(sample);
        return size < Knee ? sample : MathF.CopySign(Knee + (Ceiling - Knee) * MathF.Tanh((size - Knee) / (Ceiling - Knee)), sample);
    }

    static float Decibels(double power) => (float)(-.691 + 10 * Math.Log10(power + 1e-12));

    static IEnumerable<double> Moments(Stereo sound)
    {
        var hops = new double[Math.Max(4, (sound.Length + Hop - 1) / Hop)];
        Measure(sound.Left, hops);
        Measure(sound.Right, hops);
        for (var i = 0; i + 4 <= hops.Length; i++) yield return (hops[i] + hops[i + 1] + hops[i + 2] + hops[i + 3]) / (4 * Hop);
    }

    static void Measure(float[] channel, double[] hops)
    {
        Ear high = Ear.Head, low = Ear.Deep;
        for (var i = 0; i < channel.Length; i++)
        {
            var heard = low.Hear(high.Hear(channel[i]));
            hops[i / Hop] += heard * heard;
        }
    }
}

/// <summary>One of the two filters that weigh a sound as the ear does.</summary>
struct Ear(double b0, double b1, double b2, double a1, double a2)
{
    double first, second;

    /// <summary>The head makes what is high a little louder.</summary>
    public static Ear Head
    {
        get
        {
            const double quality = .7071752369554196;
            double k = Math.Tan(Math.PI * 1681.974450955533 / Renderer.Rate), high = Math.Pow(10, 3.999843853973347 / 20), band = Math.Pow(high, .4996667741545416);
            var a0 = 1 + k / quality + k * k;
            return new((high + band * k / quality + k * k) / a0, 2 * (k * k - high) / a0, (high - band * k / quality + k * k) / a0, 2 * (k * k - 1) / a0, (1 - k / quality + k * k) / a0);
        }
    }

    /// <summary>The deepest tones are hardly heard.</summary>
    public static Ear Deep
    {
        get
        {
            const double quality = .5003270373238773;
            var k = Math.Tan(Math.PI * 38.13547087602444 / Renderer.Rate);
            var a0 = 1 + k / quality + k * k;
            return new(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / quality + k * k) / a0);
        }
    }

    public double Hear(double sample)
    {
        var heard = b0 * sample + first;
        first = b1 * sample - a1 * heard + second;
        second = b2 * sample - a2 * heard;
        return heard;
    }
}
