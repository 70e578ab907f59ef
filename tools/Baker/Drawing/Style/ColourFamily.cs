using System.Numerics;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing.Style;

/// <summary>Five tones of one colour from dark to light, with all shades between them.</summary>
sealed class ColourFamily
{
    public static readonly string[] ToneNames = ["ink", "deep", "base", "light", "glow"];

    readonly SKColor[] tones;
    readonly Vector3[] shades;

    public ColourFamily(SKColor[] tones)
    {
        this.tones = tones;
        var lab = tones.Select(OkLab.From).ToArray();
        shades = [.. Enumerable.Range(0, 256).Select(i => OkLab.ToRgb(Between(lab, i / 255f * (lab.Length - 1))))];
    }

    /// <summary>Red, green and blue from 0 to 1, for a tone from 0 (ink, the darkest) to 1 (glow, the lightest).</summary>
    public Vector3 Shade(float tone) => shades[(int)(tone * 255)];

    public SKColor Opaque(float tone) => Colour(Shade(Math.Clamp(tone, 0, 1)));

    public SKColor this[string tone] => tones[Array.IndexOf(ToneNames, tone)];

    /// <summary>Interpolates along a smooth curve through all tones, to avoid visible steps.</summary>
    static Vector3 Between(Vector3[] points, float at)
    {
        var k = Math.Min((int)at, points.Length - 2);
        Vector3 a = points[Math.Max(k - 1, 0)], b = points[k], c = points[k + 1], d = points[Math.Min(k + 2, points.Length - 1)];
        var t = at - k;
        return (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t) / 2;
    }

    /// <summary>Creates a family from one colour. Its shadows are shifted towards violet, its highlights towards yellow.</summary>
    public static ColourFamily Around(SKColor colour)
    {
        var lab = OkLab.From(colour);
        var strength = MathF.Sqrt(lab.Y * lab.Y + lab.Z * lab.Z);
        var hue = MathF.Atan2(lab.Z, lab.Y);
        return new([Tone(-.34f, .75f, -.32f), Tone(-.15f, 1, -.16f), colour, Tone(.10f, .92f, .14f), Tone(.22f, .55f, .26f)]);

        SKColor Tone(float lighter, float stronger, float turn)
        {
            const float violet = -1.2f, yellow = 1.75f;
            var way = MathF.IEEERemainder((turn < 0 ? violet : yellow) - hue, MathF.Tau);
            var (sin, cos) = MathF.SinCos(hue + Math.Clamp(way, -1, 1) * MathF.Abs(turn));
            return Colour(OkLab.ToRgb(new(Math.Clamp(lab.X + lighter, .12f, .97f), cos * strength * stronger, sin * strength * stronger)));
        }
    }

    static SKColor Colour(Vector3 rgb) => new((byte)(rgb.X * 255), (byte)(rgb.Y * 255), (byte)(rgb.Z * 255));
}
