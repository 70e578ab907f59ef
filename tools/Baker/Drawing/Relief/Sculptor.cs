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
        var shadow = material.Shadow > 0 ? material.ShBlur * 2.5f + material.ShDy : 0;
        var around = (material.Outline + shadow) * pixelsPerUnit + 3;
        var space = SpaceAround(bounds);
        corner = space.Location;
        if (bounds.Width <= 0 || bounds.Height <= 0) return null;
        cutOff = space.Location - SpaceAround(whole).Location;

        var picture = new SKBitmap(new SKImageInfo(space.Width, space.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(-corner.X, -corner.Y);
        if (material.Shadow > 0) PaintShadow(canvas, form);
        if (material.Outline > 0) PaintOutline(canvas, form, bounds);
        using var body = Body(form, space, whole);
        canvas.DrawBitmap(body, corner.X, corner.Y, SKSamplingOptions.Default);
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

    SKBitmap Body(SKPath form, SKRectI space, SKRect bounds)
    {
        using var coverage = Coverage(form, space);
        var height = SurfaceOf(coverage);
        var lighting = new Lighting(material, colours);
        var grain = new Grain(material, seed);
        var middle = new Vector2(bounds.MidX - space.Left, bounds.MidY - space.Top);
        var half = new Vector2(MathF.Max(1, bounds.Width / 2), MathF.Max(1, bounds.Height / 2));

        var body = new SKBitmap(new SKImageInfo(space.Width, space.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var pixels = MemoryMarshal.Cast<byte, uint>(body.GetPixelSpan());
        var covered = coverage.GetPixelSpan();
        for (var y = 0; y < space.Height; y++)
            for (var x = 0; x < space.Width; x++)
            {
                ref var pixel = ref pixels[y * space.Width + x];
                float cover = covered[y * coverage.RowBytes + x];
                pixel = 0;
                if (cover == 0) continue;

                float u = (x - middle.X) / half.X, v = (y - middle.Y) / half.Y;
                var slope = height.Slope(x, y);
                var normal = Vector3.Normalize(new(material.Dome * u - slope.X, material.Dome * v - slope.Y, 1));
                var rough = material.Grain == 0 ? 0 : grain.At((x + cutOff.X) / pixelsPerUnit, (y + cutOff.Y) / pixelsPerUnit) - .5f;
                pixel = Packed(lighting.Shade(normal, u, v, rough) * cover);
            }
        return body;
    }

    static SKBitmap Coverage(SKPath form, SKRectI space)
    {
        var coverage = new SKBitmap(new SKImageInfo(space.Width, space.Height, SKColorType.Alpha8, SKAlphaType.Premul));
        using var canvas = new SKCanvas(coverage);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(-space.Left, -space.Top);
        canvas.DrawPath(form, paint);
        return coverage;
    }

    /// <summary>Returns the height of each pixel: the rim rises in a quarter circle to the flat face. The material can add bumps.</summary>
    Field SurfaceOf(SKBitmap coverage)
    {
        var height = Field.DistanceToEdge(coverage);
        var deepest = 0f;
        foreach (var distance in height.Values) deepest = MathF.Max(deepest, distance);
        var rim = MathF.Max(1.5f, MathF.Min(material.Bevel * pixelsPerUnit, deepest));
        foreach (ref var value in height.Values)
        {
            var outward = 1 - MathF.Min(value / rim, 1);
            value = rim * material.Depth * MathF.Sqrt(MathF.Max(0, 1 - outward * outward));
        }
        if (material.Bump != 0)
        {
            var grain = new Grain(material, seed);
            for (var i = 0; i < height.Values.Length; i++)
            {
                var (y, x) = Math.DivRem(i, height.Width);
                var bump = grain.At((x + cutOff.X) / pixelsPerUnit, (y + cutOff.Y) / pixelsPerUnit) - .5f;
                height.Values[i] += material.Bump * pixelsPerUnit * bump;
            }
        }
        height.Blur(MathF.Max(.6f, material.Soft * pixelsPerUnit));
        return height;
    }

    static uint Packed(Vector4 colour) =>
        (uint)(colour.X + .5f) | (uint)(colour.Y + .5f) << 8 | (uint)(colour.Z + .5f) << 16 | (uint)(colour.W + .5f) << 24;
}
