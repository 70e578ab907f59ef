using Cubegrove.Baker.Drawing.Language;
using Cubegrove.Baker.Drawing.Relief;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing.Painting;

/// <summary>Paints the elements of a drawing from back to front. Elements with mistakes are reported and skipped.</summary>
sealed class Painter(SKCanvas canvas, float pixelsPerUnit, Mistakes mistakes)
{
    /// <summary>Distance in pixels from the picture at which forms are cut off. It is larger than any rim.</summary>
    const float Margin = 200;

    /// <summary>Random seed for the grain; each sculpted form gets another one.</summary>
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
        else if (element.Name == "g") PaintGroup(element, () => Paint(element.Children, place, ink.With(element)));
        else PaintFlat(element, place, ink.With(element));
    }

    /// <summary>
    /// Inserts a part of the library. The part's attributes are the default values of its variables; those of the "put"
    /// element replace them.
    /// </summary>
    void Put(Element put, SKMatrix place, Ink ink)
    {
        var part = put.Get("part", put.Scope.Library.Part);
        var scope = put.Scope.With([.. new Element(part, put.Scope).Variables, .. put.Variables]);
        var size = put.Get("s", [1], Number.List);
        var at = place
            .Then(SKMatrix.CreateTranslation(put.Number("x"), put.Number("y")))
            .Then(SKMatrix.CreateRotationDegrees(put.Number("r")))
            .Then(SKMatrix.CreateScale(size[0], size[^1]));
        PaintGroup(put, () => Paint(Element.All(part.Elements(), scope), at, ink));
    }

    /// <summary>Paints the content of an "in" element, clipped to its first form.</summary>
    void PaintWithin(Element element, SKMatrix place, Ink ink)
    {
        var inside = element.Children.ToArray();
        if (inside.Length == 0) throw new Mistake("<in> needs a form that clips its content", element.Source);
        using var window = Forms.Placed(inside[0]).Moved(place);
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.ResetMatrix();
        canvas.ClipPath(window, SKClipOperation.Intersect, antialias: true);
        PaintGroup(element, () => Paint(inside.Skip(1), place, ink));
    }

    /// <summary>
    /// Paints a group. With an opacity or blend mode, the content is painted to a separate layer first and then drawn as a
    /// whole.
    /// </summary>
    void PaintGroup(Element element, Action paintInside)
    {
        var opacity = element.Number("opacity", 1);
        if (opacity >= 1 && !element.Has("blend"))
        {
            paintInside();
            return;
        }
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(opacity * 255)), BlendMode = Blend(element) };
        using var content = Record(paintInside);
        // The layer is only as large as the content: most groups are small, but there can be hundreds in a large picture.
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.SaveLayer(content.CullRect, paint);
        canvas.DrawPicture(content);
    }

    /// <summary>Records what is painted instead of painting it at once. The result knows which area it will cover.</summary>
    SKPicture Record(Action paint)
    {
        var below = canvas;
        using var recorder = new SKPictureRecorder();
        canvas = recorder.BeginRecording(below.DeviceClipBounds, useRTree: true);
        try
        {
            paint();
            return recorder.EndRecording();
        }
        finally
        {
            canvas = below;
        }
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
            (paint.Style, paint.StrokeWidth, paint.PathEffect) = (SKPaintStyle.Stroke, ink.Width, dashes);
            (paint.StrokeCap, paint.StrokeJoin) = (ink.Cap, ink.Join);
            canvas.DrawPath(path, paint);
        }
    }

    /// <summary>
    /// Paints a form with an attribute mat="MATERIAL FAMILY word=number …" as a lit relief. The light is calculated after
    /// all rotations and scalings, so it always comes from above.
    /// </summary>
    void Sculpt(Element element, SKMatrix place)
    {
        seed++;
        var (material, colours) = element.Get("mat", text =>
        {
            var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length < 2) throw new Mistake("mat begins with a material and a colour family");
            return (element.Scope.Library.Material(words[0]).With(words.Skip(2)), element.Scope.Library.Colours(words[1]));
        });
        using var whole = Forms.Outline(element).Moved(place);
        using var form = CutToPicture(whole);
        var sculptor = new Sculptor(material.Scaled(place.Size() / pixelsPerUnit), colours, pixelsPerUnit, seed);
        using var picture = sculptor.Sculpt(form, whole.TightBounds, out var corner);
        if (picture == null) return;

        var alpha = (byte)(255 * element.Number("opacity", 1));
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha(alpha), BlendMode = Blend(element) };
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.ResetMatrix();
        canvas.DrawBitmap(picture, corner.X, corner.Y, SKSamplingOptions.Default, paint);
    }

    /// <summary>
    /// Cuts off the parts of a form that are far to the left or right of the picture, to save time. The cuts get a rim like all edges, but
    /// are so far outside that it is not visible.
    /// </summary>
    SKPath CutToPicture(SKPath form)
    {
        var area = SKRect.Inflate(canvas.DeviceClipBounds, Margin, 0);
        var bounds = form.Bounds;
        if (bounds.Left >= area.Left && bounds.Right <= area.Right) return form;
        using var window = new SKPathBuilder();
        window.AddRect(new(area.Left, bounds.Top - 1, area.Right, bounds.Bottom + 1));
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
        _ => throw new Mistake($"there is no blend mode '{word}', only add, screen, multiply, overlay and soft"),
    });
}
