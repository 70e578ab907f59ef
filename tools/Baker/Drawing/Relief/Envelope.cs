namespace Cubegrove.Baker.Drawing.Relief;

/// <summary>
/// Calculates squared distances along a line by the algorithm of Felzenszwalb and Huttenlocher. The object holds the
/// working memory.
/// </summary>
sealed class Envelope(int longest)
{
    readonly float[] heights = new float[longest];
    /// <summary>The parabolas that form the lower envelope, from left to right.</summary>
    readonly int[] owners = new int[longest];
    /// <summary>The positions from which each of these parabolas is the lowest.</summary>
    readonly float[] begins = new float[longest + 1];

    /// <summary>
    /// Replaces each value by the lower envelope of the parabolas that stand on all values of the line. Results above the limit are only
    /// known to be above it, which saves time.
    /// </summary>
    public void Lower(Span<float> line, float limit)
    {
        line.CopyTo(heights);
        var last = 0;
        owners[0] = 0;
        begins[0] = float.NegativeInfinity;
        begins[1] = float.PositiveInfinity;
        for (var q = 1; q < line.Length; q++)
        {
            if (heights[q] > limit) continue;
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
