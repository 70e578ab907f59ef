namespace Cubegrove.Baker.Sounds;

/// <summary>A reverb: for each channel, eight damped echoes followed by four all-pass filters that blur them.</summary>
static class Reverb
{
    /// <summary>Additional delay of the right channel in samples, which gives the stereo effect.</summary>
    const int StereoDelay = 23;
    /// <summary>Frequency in hertz below which there is no reverb, since many low sounds together would only rumble.</summary>
    const float CutOff = 260;
    /// <summary>Delays of the echoes and of the all-pass filters, in samples.</summary>
    static readonly int[] EchoDelays = [1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617], AllPassDelays = [556, 441, 341, 225];

    /// <summary>Returns the reverb of a sound. For a loop, the reverb of the end continues at the beginning.</summary>
    public static Stereo Of(Stereo sound, float size, bool loops)
    {
        var reverb = new Stereo(sound.Length);
        Fill(sound.Left, reverb.Left, 0, size, loops);
        Fill(sound.Right, reverb.Right, StereoDelay, size, loops);
        return reverb;
    }

    static void Fill(float[] sound, float[] reverb, int extraDelay, float size, bool loops)
    {
        // a loop begins with its last four seconds, which fill the echoes; this part of the reverb is not stored
        var first = loops ? -Math.Min(sound.Length, 4 * Renderer.Rate) : 0;
        var feedback = .72f + .25f * Math.Clamp(size, 0, 1);
        var echoes = EchoDelays.Select(delay => new float[delay + extraDelay]).ToArray();
        var allPasses = AllPassDelays.Select(delay => new float[delay + extraDelay]).ToArray();
        var damped = new float[echoes.Length];
        Filter highPass = default;
        for (var i = first; i < sound.Length; i++)
        {
            var sample = highPass.HighPass(sound[i < 0 ? i + sound.Length : i], CutOff, .7f) * .03f;
            var time = i - first;
            var sum = 0f;
            for (var k = 0; k < echoes.Length; k++)
            {
                ref var delayed = ref echoes[k][time % echoes[k].Length];
                sum += delayed;
                damped[k] = delayed * .62f + damped[k] * .38f;
                delayed = sample + damped[k] * feedback;
            }
            foreach (var allPass in allPasses)
            {
                ref var delayed = ref allPass[time % allPass.Length];
                var input = sum;
                sum = delayed - input;
                delayed = input + delayed * .5f;
            }
            if (i >= 0) reverb[i] = sum;
        }
    }
}
