using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing.Relief;

/// <summary>A grid with one number for each pixel of a picture.</summary>
sealed class Field(int width, int height)
{
    /// <summary>The values, row by row. Behind them is space for vectors that reach beyond the end.</summary>
    readonly float[] values = new float[width * height + Vector<float>.Count];

    public int Width => width;
    public int Height => height;
    public ReadOnlySpan<float> Values => values.AsSpan(0, width * height);

    /// <summary>All values in groups, which are calculated several times as fast as single ones.</summary>
    public Span<Vector<float>> Groups =>
        MemoryMarshal.Cast<float, Vector<float>>(values.AsSpan(0, width * height + Vector<float>.Count - 1));

    public float this[int x, int y] => values[y * width + x];

    /// <summary>Returns the gradient at a pixel that is not at the border.</summary>
    public (float X, float Y) Slope(int x, int y) => ((this[x + 1, y] - this[x - 1, y]) / 2, (this[x, y + 1] - this[x, y - 1]) / 2);

    /// <summary>Sets a pixel and those to the right of it. At the end of a row, this also changes the beginning of the next one.</summary>
    public void Set(int x, int y, Vector<float> group) => group.CopyTo(values, y * width + x);

    /// <summary>
    /// Calculates the distance of each covered pixel to the nearest uncovered one, in one part of a picture: first along the columns, then
    /// along the rows. Distances above the limit are only known to be above it.
    /// </summary>
    public static Field DistanceToEdge(SKBitmap coverage, SKRectI area, float limit)
    {
        const float far = 30_000;
        var (width, height) = (area.Width, area.Height);
        var field = new Field(width, height);
        var values = field.values;
        var covered = coverage.GetPixelSpan();
        var coveredRow = coverage.RowBytes;
        for (var y = 0; y < height; y++)
        {
            var row = covered.Slice((area.Top + y) * coveredRow + area.Left, width);
            for (var x = 0; x < row.Length; x++)
                values[y * width + x] = row[x] < 128 ? 0 : y == 0 ? far : values[(y - 1) * width + x] + 1;
        }
        for (var i = (height - 1) * width - 1; i >= 0; i--) values[i] = MathF.Min(values[i], values[i + width] + 1);

        foreach (ref var group in field.Groups) group *= group;
        var envelope = new Envelope(width);
        for (var y = 0; y < height; y++) envelope.Lower(values.AsSpan(y * width, width), limit * limit);
        foreach (ref var group in field.Groups) group = Vector.SquareRoot(group);
        return field;
    }

    /// <summary>Blurs the values with three box blurs, which come close to a Gaussian blur.</summary>
    public void Blur(float sigma)
    {
        var reach = Math.Max(1, (int)MathF.Round(sigma));
        var between = new Field(width, height);
        for (var i = 0; i < 3; i++)
        {
            AverageRows(values, between.values, reach);
            AverageColumns(between.values, values, reach);
        }
    }

    /// <summary>
    /// Replaces each value by the mean of itself and its neighbours to the left and right. Beyond the ends the last values are repeated.
    /// </summary>
    void AverageRows(float[] from, float[] to, int reach)
    {
        var share = 1f / (2 * reach + 1);
        for (var y = 0; y < height; y++)
        {
            ReadOnlySpan<float> row = from.AsSpan(y * width, width);
            var means = to.AsSpan(y * width, width);
            var sum = row[0] * (reach + 1);
            for (var i = 1; i <= reach; i++) sum += row[Math.Min(i, width - 1)];
            for (var x = 0; x < means.Length; x++)
            {
                means[x] = sum * share;
                sum += row[Math.Min(x + reach + 1, row.Length - 1)] - row[Math.Max(x - reach, 0)];
            }
        }
    }

    /// <summary>Does the same with the neighbours above and below, in all columns at once: memory is read fastest row by row.</summary>
    void AverageColumns(float[] from, float[] to, int reach)
    {
        var share = 1f / (2 * reach + 1);
        var sums = new float[width];
        for (var x = 0; x < width; x++) sums[x] = from[x] * (reach + 1);
        for (var i = 1; i <= reach; i++)
        {
            var row = Row(i);
            for (var x = 0; x < row.Length; x++) sums[x] += row[x];
        }
        for (var y = 0; y < height; y++)
        {
            ReadOnlySpan<float> next = Row(y + reach + 1), last = Row(y - reach);
            var means = to.AsSpan(y * width, width);
            for (var x = 0; x < means.Length; x++)
            {
                means[x] = sums[x] * share;
                sums[x] += next[x] - last[x];
            }
        }

        ReadOnlySpan<float> Row(int y) => from.AsSpan(Math.Clamp(y, 0, height - 1) * width, width);
    }
}
