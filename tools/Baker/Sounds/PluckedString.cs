namespace Cubegrove.Baker.Sounds;

/// <summary>Simulates a plucked string (Karplus-Strong): a short buffer of noise is repeated and filtered a little each time.</summary>
sealed class PluckedString
{
    readonly float[] buffer;
    readonly float damp, allPassCoefficient;
    int position;
    float last, allPassIn, allPassOut;

    public PluckedString(float hertz, float damp, uint seed)
    {
        this.damp = damp;
        // the period is not a whole number of samples; without the fraction high notes would be out of tune
        var period = Renderer.Rate / hertz - damp * .5f;
        buffer = new float[Math.Max(2, (int)(period - .5f))];
        var fraction = period - buffer.Length;
        allPassCoefficient = (1 - fraction) / (1 + fraction);

        var noise = new Noise(seed);
        var smoothed = 0f;
        for (var i = 0; i < buffer.Length; i++) buffer[i] = smoothed += (noise.Next() - smoothed) * .55f;
        var middle = buffer.Average();
        for (var i = 0; i < buffer.Length; i++) buffer[i] -= middle;
    }

    public float Next()
    {
        var now = buffer[position];
        var damped = now + (last - now) * damp * .5f;
        last = now;
        allPassOut = allPassCoefficient * damped + allPassIn - allPassCoefficient * allPassOut;
        allPassIn = damped;
        buffer[position] = allPassOut * .9965f;
        if (++position == buffer.Length) position = 0;
        return now * 1.6f;
    }
}
