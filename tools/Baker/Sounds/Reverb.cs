namespace Cubegrove.Baker.Sounds;

/// <summary>A reverb: for each channel, eight damped echoes followed by four all-pass filters that blur them.</summary>
static class Reverb
{
    /// <summary>Additional delay of the right channel in samples, which gives the stereo effect.</summary>
    const int Apart = 23;
    /// <summary>Frequency in hertz below which there is no reverb, since many low sounds together would only rumble.</summary>
    const float Rumble = 260;

    static readonly int[] Echoes = [1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617], Blurs = [556, 441, 341, 225];

    /// <summary>Returns the reverb of a sound. For a loop, the reverb of the end continues at the beginning.</summary>
    public static Stereo Of(Stereo sound, float size, bool loops)
    {
        var room = new Stereo(sound.Length);
        Fill(sound.Left, room.Left, 0, size, loops);
        Fill(sound.Right, room.Right, Apart, size, loops);
        return room;
    }

    static void Fill(float[] sound, float[] room, int more, float size, bool loops)
    {
        var from = loops ? -Math.Min(sound.Length, 4 * Renderer.Rate) : 0;
        var keep = .72f + .25f * Math.Clamp(size, 0, 1);
        var echoes = Echoes.Select(length => new float[length + more]).ToArray();
        var blurs = Blurs.Select(length => new float[length + more]).ToArray();
        var dull = new float[echoes.Length];
        Filter low = default;

        for (var i = from; i < sound.Length; i++)
        {
            var sample = low.High(sound[i < 0 ? i + sound.Length : i], Rumble, .7f) * .03f;
            var time = i - from;
            var sum = 0f;
            for (var k = 0; k < echoes.Length; k++)
            {
                ref var old = ref echoes[k][time % echoes[k].Length];
                sum += old;
                dull[k] = old * .62f + dull[k] * .38f;
                old = sample + dull[k] * keep;
            }
            foreach (var blur in blurs)
            {
                ref var old = ref blur[time % blur.Length];
                var now = sum;
                sum = old - now;
                old = now + old * .5f;
            }
            if (i >= 0) room[i] = sum;
        }
    }
}
