using System.Runtime.InteropServices;
using Cubegrove.Engine.Ui;
using SkiaSharp;
namespace Cubegrove.Engine.Pictures;

/// <summary>
/// Cuts pieces of any shape out of a picture and makes them look like printed cardboard, with a light upper rim and a dark
/// lower one.
/// </summary>
public static class Cardboard
{
    /// <summary>Widths of the rim and of the outline, in percent of the piece's width.</summary>
    const float Rim = 1.4f, Seam = .5f;

    static readonly SKColor Light = SKColors.White.WithAlpha(120), Shade = new(20, 10, 50, 90), Ink = new(20, 10, 50, 110);

    /// <param name="outline">An SVG path in pixels of the picture, from its upper left corner.</param>
    /// <param name="part">The part of the picture that the result shows. Areas beyond the picture stay empty.</param>
    public static Pixels Cut(Pixels picture, string outline, Rect part)
    {
        var piece = new Pixels((int)part.Width, (int)part.Height);
        using var form = SKPath.ParseSvgPathData(outline) ?? throw new FormatException($"'{outline}' is no path.");
        form.Offset(-part.X, -part.Y);
        var (from, to) = (GCHandle.Alloc(picture.Bytes, GCHandleType.Pinned), GCHandle.Alloc(piece.Bytes, GCHandleType.Pinned));
        try
        {
            using var print = SKImage.FromPixels(picture.Format, from.AddrOfPinnedObject());
            using var surface = SKSurface.Create(piece.Format, to.AddrOfPinnedObject());
            surface.Canvas.ClipPath(form, antialias: true);
            surface.Canvas.DrawImage(print, -part.X, -part.Y, SKSamplingOptions.Default);
            DrawRim(surface.Canvas, form, part.Width / 100);
        }
        finally
        {
            from.Free();
            to.Free();
        }
        return piece;
    }

    static void DrawRim(SKCanvas canvas, SKPath form, float hundredth)
    {
        foreach (var (colour, down) in (ReadOnlySpan<(SKColor, float)>)[(Light, Rim), (Shade, -Rim)])
        {
            using var inner = new SKPath(form);
            inner.Offset(0, down * hundredth);
            canvas.Save();
            canvas.ClipPath(inner, SKClipOperation.Difference, antialias: true);
            canvas.DrawColor(colour, SKBlendMode.SrcATop);
            canvas.Restore();
        }
        using var seam = new SKPaint
        {
            Color = Ink, Style = SKPaintStyle.Stroke, StrokeWidth = 2 * Seam * hundredth,
            IsAntialias = true, BlendMode = SKBlendMode.SrcATop,
        };
        canvas.DrawPath(form, seam);
    }
}
