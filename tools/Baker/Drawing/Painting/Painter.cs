using Cubegrove.Baker.Drawing.Language;
using Cubegrove.Baker.Drawing.Relief;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing.Painting;

/// <summary>Paints the elements of a drawing, back to front. One that has a mistake is left out, and the others still come.</summary>
sealed class Painter(SKCanvas canvas, float pixelsPerUnit, Mistakes mistakes)
{
    /// <summary>In pixels: more than any rim is wide.</summary>
    const float Beyond = 200;

    /// <summary>Each sculpted form has a grain of its own.</summary>
    uint seed;

    public void Paint(IEnumerable<Element> elements, SKMatrix place, Ink ink)
    {
        foreach (var element in elements) mistakes.Try(() => Paint(element, place, ink), element.Source);
    }

    void Paint(Element element, SKMatrix place, Ink ink)
    {
        place = place.Then(element.Transform);
        if (element.Name == "put") Put(element, place, ink);
        else if (element.Name == "bone") Paint(Bone.AtRest(element), place.Then(Bone.Joint(element)), ink);
        else if (element.Has("mat")) Sculpt(element, place);
        else if (element.Name == "in") PaintWithin(element, place, ink.With(element));
        else if (element.Name == "g") Together(element, () => Paint(element.Children, place, ink.With(element)));
        else PaintFlat(element, place, ink.With(element));
    }

    /// <summary>A part from the library: what stands on put, or else on the part itself, are its variables.</summary>
    void Put(Element put, SKMatrix place, Ink ink)
    {
        var part = put.Get("part", put.Scope.Loans.Part);
        var scope = put.Scope.With([.. new Element(part, put.Scope).Variables, .. put.Variables]);
        var size = put.Get("s", [1], Number.List);
        var at = place
            .Then(SKMatrix.CreateTranslation(put.Number("x"), put.Number("y")))
            .Then(SKMatrix.CreateRotationDegrees(put.Number("r")))
            .Then(SKMatrix.CreateScale(size[0], size[^1]));
        Together(put, () => Paint(Element.All(part.Elements(), scope), at, ink));
    }

    /// <summary>The first form is a window through which the others are seen.</summary>
    void PaintWithin(Element element, SKMatrix place, Ink ink)
    {
        var inside = element.Children.ToArray();
        if (inside.Length == 0) throw new Mistake("<in> needs a form to look through", element.Source);
        using var window = Forms.Placed(inside[0]).Moved(place);
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.ResetMatrix();
        canvas.ClipPath(window, SKClipOperation.Intersect, antialias: true);
        Together(element, () => Paint(inside.Skip(1), place, ink));
    }

    /// <summary>With an opacity or a blend, what is inside is painted apart and then laid on as one.</summary>
    void Together(Element element, Action paintInside)
    {
        var opacity = element.Number("opacity", 1);
        if (opacity >= 1 && !element.Has("blend"))
        {
            paintInside();
            return;
        }
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(opacity * 255)), BlendMode = Blend(element) };
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.SaveLayer(paint);
        paintInside();
    }

    void PaintFlat(Element element, SKMatrix place, Ink ink)
    {
        using var path = Forms.Outline(element);
        using var blur = element.Number("blur") is > 0 and var sigma ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma) : null;
        using var dashes = ink.Dashes.Length > 0 ? SKPathEffect.CreateDash(ink.Dashes, 0) : null;
        using var paint = new SKPaint { IsAntialias = true, BlendMode = Blend(element), MaskFilter = blur };
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.SetMatrix(place);

        var opacity = element.Number("opacity", 1);
        if (ink.Fill != "none")
        {
            paint.Use(ink.Fill, path.TightBounds, opacity);
            canvas.DrawPath(path, paint);
        }
        if (ink.Stroke != "none")
        {
            paint.Use(ink.Stroke, path.TightBounds, opacity);
            (paint.Style, paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin, paint.PathEffect) = (SKPaintStyle.Stroke, ink.Width, ink.Cap, ink.Join, dashes);
            canvas.DrawPath(path, paint);
        }
    }

    /// <summary>mat="MATERIAL FAMILY word=number …". Lit after all turns and scalings, so the light always comes from above.</summary>
    void Sculpt(Element element, SKMatrix place)
    {
        seed++;
        var (material, colours) = element.Get("mat", text =>
        {
            var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length < 2) throw new Mistake("mat begins with a material and a colour family");
            return (element.Scope.Loans.Material(words[0]).With(words.Skip(2)), element.Scope.Loans.Colours(words[1]));
        });
        using var form = Seen(Forms.Outline(element).Moved(place));
        var sculptor = new Sculptor(material.Scaled(place.Size() / pixelsPerUnit), colours, pixelsPerUnit, seed);
        using var picture = sculptor.Sculpt(form, out var corner);
        if (picture == null) return;

        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * element.Number("opacity", 1))), BlendMode = Blend(element) };
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.ResetMatrix();
        canvas.DrawBitmap(picture, corner.X, corner.Y, SKSamplingOptions.Default, paint);
    }

    /// <summary>A picture may show only a part of its drawing. What is left and right of it costs time and is never seen; a rim that is cut there stays outside.</summary>
    SKPath Seen(SKPath form)
    {
        var seen = SKRect.Inflate(canvas.DeviceClipBounds, Beyond, 0);
        var bounds = form.Bounds;
        if (bounds.Left >= seen.Left && bounds.Right <= seen.Right) return form;
        using var window = new SKPathBuilder();
        window.AddRect(new(seen.Left, bounds.Top - 1, seen.Right, bounds.Bottom + 1));
        using var path = window.Detach();
        return form.Op(path, SKPathOp.Intersect) ?? form;
    }

    static SKBlendMode Blend(Element element) => element.Get("blend", SKBlendMode.SrcOver, word => word switch
    {
        "add" => SKBlendMode.Plus,
        "screen" => SKBlendMode.Screen,
        "multiply" => SKBlendMode.Multiply,
        "overlay" => SKBlendMode.Overlay,
        "soft" => SKBlendMode.SoftLight,
        _ => throw new Mistake($"no blend '{word}': there are add, screen, multiply, overlay, soft"),
    });
}
