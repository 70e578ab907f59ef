using System.Numerics;
using Cubegrove.Baker.Drawing.Style;
namespace Cubegrove.Baker.Drawing.Relief;

/// <summary>
/// Calculates the colour of a surface in the light that all pictures share. The light comes from above in front, a little
/// from the left.
/// </summary>
readonly struct Lighting(Material material, ColourFamily colours)
{
    static readonly Vector3 Light = Vector3.Normalize(new(-.34f, -.74f, .70f));
    /// <summary>Direction halfway between light and viewer; surfaces that face it have a highlight.</summary>
    static readonly Vector3 Shine = Vector3.Normalize(new(-.34f, -.74f, 1.70f));
    /// <summary>Direction of the light that the ground reflects.</summary>
    static readonly Vector3 Ground = Vector3.Normalize(new(.35f, .85f, .30f));

    /// <summary>Tone of the light that the ground reflects, on the colour family's scale.</summary>
    const float BouncedTone = 200 / 255f;

    /// <summary>
    /// Premultiplied colour and opacity of a point with the given normal; u and v are its position across the form, from -1
    /// to 1.
    /// </summary>
    public Vector4 Shade(Vector3 normal, float u, float v, float grain)
    {
        var colour = colours.Shade(Tone(normal, u, v, grain));
        // reflected light is a lighter tone of the same colour family, not white
        colour = Vector3.Lerp(colour, colours.Shade(BouncedTone), Bounced(normal));
        var white = White(normal, u, v);
        var body = Body(normal) * (1 - white);
        return new(colour * body + new Vector3(white), body + white);
    }

    /// <summary>Tone of a point on the colour family's scale from 0 (dark) to 1 (light).</summary>
    float Tone(Vector3 normal, float u, float v, float grain)
    {
        var tone = material.Tone + material.Gain * (Vector3.Dot(normal, Light) - Light.Z) - material.Vgrad * v + material.Grain * grain;
        if (material.Metal > 0) tone += material.Metal * (Reflection(normal) - .5f);
        if (tone < material.Floor) tone = material.Floor - (material.Floor - tone) * .25f;   // keeps shadows from turning black

        var through = MathF.Max(0, v * .75f + u * .25f);
        return Math.Clamp(tone + material.Sss * through * through * normal.Z, 0, 1);
    }

    /// <summary>Returns the brightness that polished metal reflects: that of a bright sky, a dark horizon or the ground.</summary>
    static float Reflection(Vector3 normal)
    {
        var down = normal.Y * 1.1f + normal.X * .35f;
        return down < 0 ? .62f + .38f * Smooth.Step(-.05f, -.55f, down) : .30f + .42f * Smooth.Step(.12f, .8f, down);
    }

    float Bounced(Vector3 normal)
    {
        var below = MathF.Max(0, Vector3.Dot(normal, Ground));
        return MathF.Min(1, below * below * below * material.Rim * (1 - normal.Z) * 1.6f);
    }

    /// <summary>Strength of the white reflections at a point.</summary>
    float White(Vector3 normal, float u, float v)
    {
        float white = 0;
        if (material.Sheen > 0) white = material.Sheen * Sheen(normal, v);
        if (material.Gloss > 0) white = MathF.Max(white, material.Gloss * Gloss(normal, u));
        if (material.Spec > 0) white += material.Spec * MathF.Pow(MathF.Max(0, Vector3.Dot(normal, Shine)), material.Power);
        return Math.Clamp(white, 0, 1);
    }

    /// <summary>A lighter upper half of the surface with a sharp curved border.</summary>
    float Sheen(Vector3 normal, float v)
    {
        var up = -normal.Y - normal.X * .25f;
        var border = Smooth.Step(material.SheenAt - .035f, material.SheenAt + .035f, up);
        return border * (1 - .35f * (v + 1) / 2) * Smooth.Step(-.1f, .5f, normal.Z);
    }

    /// <summary>The reflection of a lamp: a soft piece of a ring near the upper edge, stronger on the left.</summary>
    float Gloss(Vector3 normal, float u)
    {
        var across = (MathF.Sqrt(normal.X * normal.X + normal.Y * normal.Y) - material.GlossAt) / material.GlossW;
        if (across is <= -1 or >= 1) return 0;

        var along = (MathF.Atan2(normal.X, -normal.Y) + .32f) / material.GlossArc;
        (across, along) = (across * across, along * along);
        var outward = MathF.Sqrt(across * across + along * along);                          // a shape between a rectangle and an ellipse
        return (1 - Smooth.Step(.62f, 1, outward)) * (.72f - .28f * u);
    }

    /// <summary>Opacity of the body; glass is less transparent towards its edges.</summary>
    float Body(Vector3 normal) => float.Lerp(material.Alpha, material.AlphaEdge, MathF.Min(1, (1 - normal.Z) * 1.6f));
}
