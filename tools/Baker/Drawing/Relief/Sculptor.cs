using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;
using Cubegrove.Baker.Drawing.Style;
namespace Cubegrove.Baker.Drawing.Relief;

/// <summary>
/// Turns a flat form into a lit relief with a rounded rim, an outline and a soft shadow. The height of each pixel depends on its distance
/// from the edge of the form; the light depends on the slope.
/// </summary>
sealed class Sculptor(Material material, ColourFamily colours, float pixelsPerUnit, uint seed)
{
    /// <summary>Distance in pixels from the corner of the whole form, where the grain begins, to that of the visible part.</summary>
    SKPointI cutOff;

    /// <summary>
    /// Returns the picture of a form given in pixels, and the position of its upper left corner; null if there is nothing
    /// to see.
    /// </summary>
    /// <param name="whole">
    /// Bounds of the form before parts outside the picture were cut off. Light and grain depend on them, so that they continue in another
    /// picture of the same drawing.
    /// </param>
    public SKBitmap? Sculpt(SKPath form, SKRect whole, out SKPointI corner)
    {
        var bounds = form.TightBounds;
        var shadow = material.Shadow > 0 ? material.ShBlur * 2.5f + MathF.Abs(material.ShDy) : 0;
        var around = (material.Outline + shadow) * pixelsPerUnit + 3;
        var space = SpaceAround(bounds);
        corner = space.Location;
        if (bounds.Width <= 0 || bounds.Height <= 0) return null;
        cutOff = space.Location - SpaceAround(whole).Location;

        var size = new SKImageInfo(space.Width, space.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var picture = new SKBitmap(size, SKBitmapAllocFlags.ZeroPixels);
        using var canvas = new SKCanvas(picture);
        canvas.Translate(-corner.X, -corner.Y);
        if (material.Shadow > 0) PaintShadow(canvas, form);
        if (material.Outline > 0) PaintOutline(canvas, form, bounds);
        PaintBody(picture, form, space, whole);
        picture.SetImmutable();                              // otherwise it would be copied before it is drawn
        return picture;

        SKRectI SpaceAround(SKRect bounds) => SKRectI.Ceiling(SKRect.Inflate(bounds, around, around), outwards: true);
    }

    void PaintShadow(SKCanvas canvas, SKPath form)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, MathF.Max(.3f, material.ShBlur * pixelsPerUnit));
        var colour = colours.Opaque(0).WithAlpha((byte)(material.Shadow * 255));
        using var paint = new SKPaint { IsAntialias = true, Color = colour, MaskFilter = blur };
        if (material.Outline > 0)
        {
            (paint.Style, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, SKStrokeJoin.Round);
            paint.StrokeWidth = material.Outline * 2 * pixelsPerUnit;
        }
        canvas.Save();
        canvas.Translate(0, material.ShDy * pixelsPerUnit);
        canvas.DrawPath(form, paint);
        canvas.Restore();
    }

    void PaintOutline(SKCanvas canvas, SKPath form, SKRect bounds)
    {
        SKColor[] fromLight = [colours.Opaque(material.OutTone + .13f), colours.Opaque(material.OutTone)];
        using var shader = SKShader.CreateLinearGradient(new(0, bounds.Top), new(0, bounds.Bottom), fromLight, SKShaderTileMode.Clamp);
        using var paint = new SKPaint
        {
            IsAntialias = true, Shader = shader,
            Style = SKPaintStyle.Stroke, StrokeWidth = material.Outline * 2 * pixelsPerUnit, StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(form, paint);
    }

    void PaintBody(SKBitmap picture, SKPath form, SKRectI space, SKRect bounds)
    {
        using var coverage = Coverage(form, space);
        var area = ReliefArea(form, space);
        var grain = material.Grain == 0 && material.Bump == 0 ? null : GrainOf(area);
        var height = SurfaceOf(coverage, area, grain);
        var lighting = new Lighting(material, colours);
        var middle = new Vector2(bounds.MidX - space.Left, bounds.MidY - space.Top);
        var half = new Vector2(MathF.Max(1, bounds.Width / 2), MathF.Max(1, bounds.Height / 2));

        var pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        var covered = coverage.GetPixelSpan();
        var coveredRow = coverage.RowBytes;
        for (var y = 0; y < height.Height; y++)
            for (var x = 0; x < height.Width; x++)
            {
                float cover = covered[(y + area.Top) * coveredRow + x + area.Left];
                if (cover == 0) continue;

                float u = (x + area.Left - middle.X) / half.X, v = (y + area.Top - middle.Y) / half.Y;
                var slope = height.Slope(x, y);
                var normal = Vector3.Normalize(new(material.Dome * u - slope.X, material.Dome * v - slope.Y, 1));
                var rough = grain == null ? 0 : grain[x, y];
                ref var pixel = ref pixels[(y + area.Top) * space.Width + x + area.Left];
                pixel = Over(Packed(lighting.Shade(normal, u, v, rough) * cover), pixel);
            }
    }

    /// <summary>Returns the part of the picture that has a relief: the form and the pixels around it that smoothing changes.</summary>
    SKRectI ReliefArea(SKPath form, SKRectI space)
    {
        var picture = SKRectI.Create(space.Size);
        if (material.Bump != 0) return picture;              // the grain is everywhere
        var margin = 3 * Softness + 3;                       // three blurs, each of which reaches as far as its rounded strength
        var area = SKRectI.Ceiling(SKRect.Inflate(form.TightBounds, margin, margin), outwards: true);
        area.Offset(-space.Left, -space.Top);
        return SKRectI.Intersect(area, picture);
    }

    float Softness => MathF.Max(.6f, material.Soft * pixelsPerUnit);

    static SKBitmap Coverage(SKPath form, SKRectI space)
    {
        var size = new SKImageInfo(space.Width, space.Height, SKColorType.Alpha8, SKAlphaType.Premul);
        var coverage = new SKBitmap(size, SKBitmapAllocFlags.ZeroPixels);
        using var canvas = new SKCanvas(coverage);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.Translate(-space.Left, -space.Top);
        canvas.DrawPath(form, paint);
        return coverage;
    }

    /// <summary>Returns the height of each pixel: the rim rises in a quarter circle to the flat face. The material can add bumps.</summary>
    Field SurfaceOf(SKBitmap coverage, SKRectI area, Field? grain)
    {
        var bevel = material.Bevel * pixelsPerUnit;
        var height = Field.DistanceToEdge(coverage, area, limit: MathF.Max(1.5f, bevel));
        var deepest = 0f;
        foreach (var distance in height.Values) deepest = MathF.Max(deepest, distance);
        var rim = MathF.Max(1.5f, MathF.Min(bevel, deepest));
        foreach (ref var group in height.Groups)
        {
            var outward = Vector<float>.One - Vector.Min(group / rim, Vector<float>.One);
            group = rim * material.Depth * Vector.SquareRoot(Vector<float>.One - outward * outward);
        }
        if (grain != null)
            for (var i = 0; i < height.Groups.Length; i++) height.Groups[i] += material.Bump * pixelsPerUnit * grain.Groups[i];
        height.Blur(Softness);
        return height;
    }

    /// <summary>Returns the grain of each pixel, from -.5 to .5.</summary>
    Field GrainOf(SKRectI area)
    {
        var grain = new Grain(material, seed);
        var field = new Field(area.Width, area.Height);
        var from = area.Location + cutOff;
        for (var y = 0; y < field.Height; y++)
            for (var x = 0; x < field.Width; x += Vector<float>.Count)
            {
                var across = Vector.CreateSequence<float>(from.X + x, 1) / pixelsPerUnit;
                field.Set(x, y, grain.At(across, new((from.Y + y) / pixelsPerUnit)) - new Vector<float>(.5f));
            }
        return field;
    }

    /// <summary>Paints a colour over another one, with the same rounding as the canvas.</summary>
    static uint Over(uint top, uint below)
    {
        var through = 255 - (top >> 24);
        var redBlue = (below & 0x00ff00ff) * through + 0x00ff00ff >> 8 & 0x00ff00ff;
        var greenAlpha = (below >> 8 & 0x00ff00ff) * through + 0x00ff00ff & 0xff00ff00;
        return top + redBlue + greenAlpha;
    }

    static uint Packed(Vector4 colour) =>
        (uint)(colour.X + .5f) | (uint)(colour.Y + .5f) << 8 | (uint)(colour.Z + .5f) << 16 | (uint)(colour.W + .5f) << 24;
}
