namespace Cubegrove.Baker.Sounds;

/// <summary>Simulates a plucked string (Karplus-Strong): a short buffer of noise is repeated and filtered a little each time.</summary>
sealed class PluckedString
{
    readonly float[] row;
    readonly float damp, fine;
    int place;
    float last, allPassIn, allPassOut;

    public PluckedString(float hertz, float damp, uint seed)
    {
        this.damp = damp;
        // the period is not a whole number of samples; without the fraction high notes would be out of tune
        var period = Renderer.Rate / hertz - damp * .5f;
        row = new float[Math.Max(2, (int)(period - .5f))];
        var fraction = period - row.Length;
        fine = (1 - fraction) / (1 + fraction);

        var noise = new Noise(seed);
        var soft = 0f;
        for (var i = 0; i < row.Length; i++) row[i] = soft += (noise.Next() - soft) * .55f;
        var middle = row.Average();
        for (var i = 0; i < row.Length; i++) row[i] -= middle;
    }

    public float Next()
    {
        var now = row[place];
        var damped = now + (last - now) * damp * .5f;
        last = now;
        allPassOut = fine * damped + allPassIn - fine * allPassOut;
        allPassIn = damped;
        row[place] = allPassOut * .9965f;
        if (++place == row.Length) place = 0;
        return now * 1.6f;
    }
}
