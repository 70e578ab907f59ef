using System.Numerics;
using Cubegrove.Baker.Drawing.Style;
namespace Cubegrove.Baker.Drawing.Relief;

/// <summary>What the game's one light makes of a point of a form. The light stands high, a little left, in front.</summary>
readonly struct Lighting(Material material, ColourFamily colours)
{
    static readonly Vector3 Light = Vector3.Normalize(new(-.34f, -.74f, .70f));
    /// <summary>Halfway between the light and the eye: what looks there shines.</summary>
    static readonly Vector3 Shine = Vector3.Normalize(new(-.34f, -.74f, 1.70f));
    /// <summary>Light that the ground throws back from below.</summary>
    static readonly Vector3 Ground = Vector3.Normalize(new(.35f, .85f, .30f));

    const float BouncedTone = 200 / 255f;

    /// <summary>Colour and cover of a point that looks along the normal, at u, v (-1 to 1 across the form). Premultiplied.</summary>
    public Vector4 Shade(Vector3 normal, float u, float v, float grain)
    {
        var colour = colours.Shade(Tone(normal, u, v, grain));
        // bounced light keeps the family's colour: it is a lighter tone, not a veil of white
        colour = Vector3.Lerp(colour, colours.Shade(BouncedTone), Bounced(normal));
        var white = White(normal, u, v);
        var body = Body(normal) * (1 - white);
        return new(colour * body + new Vector3(white), body + white);
    }

    /// <summary>Where on the family's scale from dark to light the point lies.</summary>
    float Tone(Vector3 normal, float u, float v, float grain)
    {
        var tone = material.Tone + material.Gain * (Vector3.Dot(normal, Light) - Light.Z) - material.Vgrad * v + material.Grain * grain;
        if (material.Metal > 0) tone += material.Metal * (Reflection(normal) - .5f);
        if (tone < material.Floor) tone = material.Floor - (material.Floor - tone) * .25f;   // shadows keep their colour

        var through = MathF.Max(0, v * .75f + u * .25f);
        return Math.Clamp(tone + material.Sss * through * through * normal.Z, 0, 1);
    }

    /// <summary>Polished metal shows a bright sky, a dark horizon and warm ground, by where the surface looks.</summary>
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

    /// <summary>The white light that lies on the surface.</summary>
    float White(Vector3 normal, float u, float v)
    {
        float white = 0;
        if (material.Sheen > 0) white = material.Sheen * Sheen(normal, v);
        if (material.Gloss > 0) white = MathF.Max(white, material.Gloss * Gloss(normal, u));
        if (material.Spec > 0) white += material.Spec * MathF.Pow(MathF.Max(0, Vector3.Dot(normal, Shine)), material.Power);
        return Math.Clamp(white, 0, 1);
    }

    /// <summary>The upper half of the face is lighter, with a crisp curved border.</summary>
    float Sheen(Vector3 normal, float v)
    {
        var up = -normal.Y - normal.X * .25f;
        return Smooth.Step(material.SheenAt - .035f, material.SheenAt + .035f, up) * (1 - .35f * (v + 1) / 2) * Smooth.Step(-.1f, .5f, normal.Z);
    }

    /// <summary>A bent soft lamp: a piece of a ring around "up and a little left", stronger on the left.</summary>
    float Gloss(Vector3 normal, float u)
    {
        var across = (MathF.Sqrt(normal.X * normal.X + normal.Y * normal.Y) - material.GlossAt) / material.GlossW;
        if (across is <= -1 or >= 1) return 0;

        var along = (MathF.Atan2(normal.X, -normal.Y) + .32f) / material.GlossArc;
        (across, along) = (across * across, along * along);
        var outward = MathF.Sqrt(across * across + along * along);                          // rounder than a rectangle, fuller than an oval
        return (1 - Smooth.Step(.62f, 1, outward)) * (.72f - .28f * u);
    }

    /// <summary>How much the body hides; glass hides more where it turns away.</summary>
    float Body(Vector3 normal) => float.Lerp(material.Alpha, material.AlphaEdge, MathF.Min(1, (1 - normal.Z) * 1.6f));
}
