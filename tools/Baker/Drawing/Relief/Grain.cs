using Cubegrove.Baker.Drawing.Style;
namespace Cubegrove.Baker.Drawing.Relief;

/// <summary>
/// The grain of a surface: three layers of smooth noise, stretched and rotated, which can be turned into the rings of wood.
/// </summary>
readonly struct Grain(Material material, uint seed)
{
    readonly (float Sin, float Cos) turn = MathF.SinCos(material.Turn * MathF.PI / 180);

    /// <summary>Value from 0 to 1 at a point in drawing units.</summary>
    public float At(float x, float y)
    {
        (x, y) = ((x * turn.Cos + y * turn.Sin) / material.GrainX, (y * turn.Cos - x * turn.Sin) / material.GrainY);
        var grain = Noise(x, y, seed) * .6f + Noise(x * 2.1f, y * 2.1f, seed + 7) * .28f + Noise(x * 4.3f, y * 4.3f, seed + 13) * .12f;
        if (material.Rings <= 0) return grain;

        var ring = grain * material.Rings;
        ring -= MathF.Floor(ring);
        return Smooth.Step(0, .22f, ring) * (1 - Smooth.Step(.78f, 1, ring) * .6f);
    }

    static float Noise(float x, float y, uint seed)
    {
        int left = (int)MathF.Floor(x), top = (int)MathF.Floor(y);
        float across = Smooth.Step(0, 1, x - left), down = Smooth.Step(0, 1, y - top);
        return float.Lerp(
            float.Lerp(Chance(left, top, seed), Chance(left + 1, top, seed), across),
            float.Lerp(Chance(left, top + 1, seed), Chance(left + 1, top + 1, seed), across), down);
    }

    /// <summary>Returns a pseudo-random value from 0 to 1 that depends only on the point and the seed.</summary>
    static float Chance(int x, int y, uint seed)
    {
        var h = (uint)x * 374761393u + (uint)y * 668265263u + seed * 2246822519u;
        h = (h ^ (h >> 13)) * 1274126177u;
        h ^= h >> 16;
        return (h & 0xffffff) / 16777216f;
    }
}
