namespace Cubegrove.Baker.Sounds;

/// <summary>Simulates a plucked string (Karplus-Strong): a short buffer of noise is repeated and filtered a little each time.</summary>
sealed class PluckedString
{
    readonly float[] buffer;
    readonly float damp, fine;
    int place;
    float last, allPassIn, allPassOut;

    public PluckedString(float hertz, float damp, uint seed)
    {
        this.damp = damp;
        // the period is not a whole number of samples; without the fraction high notes would be out of tune
        var period = Renderer.Rate / hertz - damp * .5f;
        buffer = new float[Math.Max(2, (int)(period - .5f))];
        var fraction = period - buffer.Length;
        fine = (1 - fraction) / (1 + fraction);

        var noise = new Noise(seed);
        var soft = 0f;
        for (var i = 0; i < buffer.Length; i++) buffer[i] = soft += (noise.Next() - soft) * .55f;
        var middle = buffer.Average();
        for (var i = 0; i < buffer.Length; i++) buffer[i] -= middle;
    }

    public float Next()
    {
        var now = buffer[place];
        var damped = now + (last - now) * damp * .5f;
        last = now;
        allPassOut = fine * damped + allPassIn - fine * allPassOut;
        allPassIn = damped;
        buffer[place] = allPassOut * .9965f;
        if (++place == buffer.Length) place = 0;
        return now * 1.6f;
    }
}
