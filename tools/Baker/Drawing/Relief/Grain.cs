using System.Numerics;
using Cubegrove.Baker.Drawing.Style;
namespace Cubegrove.Baker.Drawing.Relief;

/// <summary>
/// The grain of a surface: three layers of smooth noise, stretched and rotated, which can be turned into the rings of wood. It is
/// calculated for several points at once, since it takes long.
/// </summary>
readonly struct Grain(Material material, uint seed)
{
    readonly (float Sin, float Cos) turn = MathF.SinCos(material.Turn * MathF.PI / 180);

    /// <summary>Values from 0 to 1 at points in drawing units.</summary>
    public Vector<float> At(Vector<float> x, Vector<float> y)
    {
        (x, y) = ((x * turn.Cos + y * turn.Sin) / material.GrainX, (y * turn.Cos - x * turn.Sin) / material.GrainY);
        var grain = Noise(x, y, seed) * .6f + Noise(x * 2.1f, y * 2.1f, seed + 7) * .28f + Noise(x * 4.3f, y * 4.3f, seed + 13) * .12f;
        if (material.Rings <= 0) return grain;

        var ring = grain * material.Rings;
        ring -= Vector.Floor(ring);
        return Smooth.Step(0, .22f, ring) * (Vector<float>.One - Smooth.Step(.78f, 1, ring) * .6f);
    }

    static Vector<float> Noise(Vector<float> x, Vector<float> y, uint seed)
    {
        Vector<float> left = Vector.Floor(x), top = Vector.Floor(y);
        Vector<float> across = Smooth.Step(0, 1, x - left), down = Smooth.Step(0, 1, y - top);
        Vector<float> right = left + Vector<float>.One, bottom = top + Vector<float>.One;
        return Vector.Lerp(
            Vector.Lerp(Chance(left, top, seed), Chance(right, top, seed), across),
            Vector.Lerp(Chance(left, bottom, seed), Chance(right, bottom, seed), across), down);
    }

    /// <summary>Returns pseudo-random values from 0 to 1 that depend only on the points and the seed.</summary>
    static Vector<float> Chance(Vector<float> x, Vector<float> y, uint seed)
    {
        var (column, row) = (Vector.ConvertToInt32(x).As<int, uint>(), Vector.ConvertToInt32(y).As<int, uint>());
        var h = column * 374761393u + row * 668265263u + new Vector<uint>(seed * 2246822519u);
        h = (h ^ (h >> 13)) * 1274126177u;
        h ^= h >> 16;
        return Vector.ConvertToSingle((h & new Vector<uint>(0xffffff)).As<uint, int>()) / 16777216f;
    }
}
