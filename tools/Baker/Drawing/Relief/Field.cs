using SkiaSharp;
namespace Cubegrove.Baker.Drawing.Relief;

/// <summary>A grid with one number for each pixel of a picture.</summary>
sealed class Field(int width, int height)
{
    readonly float[] values = new float[width * height];

    public int Width => width;
    public int Height => height;
    public Span<float> Values => values;

    public float this[int x, int y] => values[y * width + x];

    /// <summary>Returns the gradient at a pixel; beyond the border the values continue unchanged.</summary>
    public (float X, float Y) Slope(int x, int y) => (
        (this[Math.Min(x + 1, width - 1), y] - this[Math.Max(x - 1, 0), y]) / 2,
        (this[x, Math.Min(y + 1, height - 1)] - this[x, Math.Max(y - 1, 0)]) / 2);

    /// <summary>
    /// Calculates the distance of each covered pixel to the nearest uncovered one: first along the columns, then along the
    /// rows.
    /// </summary>
    public static Field DistanceToEdge(SKBitmap coverage)
    {
        const float far = 30_000;
        var field = new Field(coverage.Width, coverage.Height);
        var (width, height, values) = (field.Width, field.Height, field.values);
        var covered = coverage.GetPixelSpan();
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                values[y * width + x] = covered[y * coverage.RowBytes + x] < 128 ? 0 : y == 0 ? far : values[(y - 1) * width + x] + 1;
        for (var i = (height - 1) * width - 1; i >= 0; i--) values[i] = MathF.Min(values[i], values[i + width] + 1);

        foreach (ref var value in field.Values) value *= value;
        var envelope = new Envelope(width);
        for (var y = 0; y < height; y++) envelope.Lower(values.AsSpan(y * width, width));
        foreach (ref var value in field.Values) value = MathF.Sqrt(value);
        return field;
    }

    /// <summary>Blurs the values with three box blurs, which come close to a Gaussian blur.</summary>
    public void Blur(float sigma)
    {
        var reach = Math.Max(1, (int)MathF.Round(sigma));
        var between = new float[values.Length];
        for (var i = 0; i < 3; i++)
        {
            for (var y = 0; y < height; y++) Average(values, between, y * width, 1, width, reach);
            for (var x = 0; x < width; x++) Average(between, values, x, width, height, reach);
        }
    }

    /// <summary>
    /// Replaces each value of a row or column by the mean of its neighbours. Beyond the ends the last values are repeated.
    /// </summary>
    static void Average(float[] from, float[] to, int start, int step, int count, int reach)
    {
        var share = 1f / (2 * reach + 1);
        var sum = from[start] * (reach + 1);
        for (var i = 1; i <= reach; i++) sum += from[start + Math.Min(i, count - 1) * step];
        for (var i = 0; i < count; i++)
        {
            to[start + i * step] = sum * share;
            sum += from[start + Math.Min(i + reach + 1, count - 1) * step] - from[start + Math.Max(i - reach, 0) * step];
        }
    }
}
