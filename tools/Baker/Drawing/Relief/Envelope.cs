namespace Cubegrove.Baker.Drawing.Relief;

/// <summary>Squared distances along a line, after Felzenszwalb and Huttenlocher. Holds its working space.</summary>
sealed class Envelope(int longest)
{
    readonly float[] heights = new float[longest];
    /// <summary>Whose parabola is lowest, from left to right, and where it begins to be.</summary>
    readonly int[] owners = new int[longest];
    readonly float[] begins = new float[longest + 1];

    /// <summary>Replaces each value by the lowest of all parabolas that stand on the line's values.</summary>
    public void Lower(Span<float> line)
    {
        line.CopyTo(heights);
        var last = 0;
        owners[0] = 0;
        begins[0] = float.NegativeInfinity;
        begins[1] = float.PositiveInfinity;
        for (var q = 1; q < line.Length; q++)
        {
            var meet = Meet(q, owners[last]);
            while (meet <= begins[last] && last > 0) meet = Meet(q, owners[--last]);
            last++;
            owners[last] = q;
            begins[last] = meet;
            begins[last + 1] = float.PositiveInfinity;
        }

        for (int q = 0, k = 0; q < line.Length; q++)
        {
            while (begins[k + 1] < q) k++;
            float away = q - owners[k];
            line[q] = away * away + heights[owners[k]];
        }
    }

    float Meet(int q, int p) => (heights[q] + (float)q * q - (heights[p] + (float)p * p)) / (2f * (q - p));
}
