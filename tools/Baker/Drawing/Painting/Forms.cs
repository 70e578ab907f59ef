using Cubegrove.Baker.Drawing.Language;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing.Painting;

/// <summary>Creates the outlines of the drawing language's forms.</summary>
static class Forms
{
    /// <summary>Returns the outline in the form's own coordinates, without its transform.</summary>
    public static SKPath Outline(Element form)
    {
        var path = form.Name switch
        {
            "rect" => Rectangle(form),
            "circle" => Oval(form, form.Number("r"), form.Number("r")),
            "ellipse" => Oval(form, form.Number("rx"), form.Number("ry")),
            "line" => Corners([new(form.Number("x1"), form.Number("y1")), new(form.Number("x2"), form.Number("y2"))], closed: false),
            "polyline" => Corners(form.Get("points", Points), closed: false),
            "polygon" => Corners(form.Get("points", Points), closed: true),
            "path" => form.Get("d", Path),
            "star" => Star(form),
            "heart" => Heart(form),
            "g" => Combined(form.Children),
            _ => throw new Mistake($"<{form.Name}> has no outline", form.Source),
        };
        if (form.Number("round") is > 0 and var round) path = Rounded(path, round);
        if (form.Has("line")) path = Stroked(path, form.Number("line"));
        if (form.Number("grow") is not 0 and var grow)
            path = path.With(Stroked(path, MathF.Abs(grow) * 2), grow > 0 ? SKPathOp.Union : SKPathOp.Difference);
        return path;
    }

    /// <summary>Returns the outline in the coordinates of the form's container.</summary>
    public static SKPath Placed(Element form) => Outline(form).Moved(form.Transform);

    public static SKPath Moved(this SKPath path, SKMatrix by)
    {
        var moved = new SKPath();
        path.Transform(by, moved);
        return moved;
    }

    static SKPath Build(Action<SKPathBuilder> add)
    {
        using var builder = new SKPathBuilder();
        add(builder);
        return builder.Detach();
    }

    static SKPath Rectangle(Element form)
    {
        var box = SKRect.Create(form.Number("x"), form.Number("y"), form.Number("width"), form.Number("height"));
        var rx = form.Number("rx", form.Number("ry"));
        var ry = form.Number("ry", rx);
        return Build(path =>
        {
            if (rx > 0) path.AddRoundRect(box, MathF.Min(rx, box.Width / 2), MathF.Min(ry, box.Height / 2));
            else path.AddRect(box);
        });
    }

    static SKPath Oval(Element form, float rx, float ry)
    {
        float x = form.Number("cx"), y = form.Number("cy");
        return Build(path => path.AddOval(new(x - rx, y - ry, x + rx, y + ry)));
    }

    static SKPath Corners(SKPoint[] points, bool closed) => Build(path => path.AddPoly(points, closed));

    static SKPoint[] Points(string text) =>
        Number.List(text) is { Length: > 2 } n && n.Length % 2 == 0
            ? [.. n.Chunk(2).Select(pair => new SKPoint(pair[0], pair[1]))]
            : throw new Mistake("points need an x and a y each, and there must be two at least");

    static SKPath Path(string data) => SKPath.ParseSvgPathData(data) ?? throw new Mistake($"'{data}' is not a valid path");

    /// <summary>Creates a star with n points; r is the distance of the tips, r2 that of the corners between them.</summary>
    static SKPath Star(Element form)
    {
        var tips = (int)form.Number("n", 5);
        float x = form.Number("cx"), y = form.Number("cy"), outer = form.Number("r"), inner = form.Number("r2", outer / 2);
        var start = (form.Number("turn") - 90) * MathF.PI / 180;
        return Corners([.. Enumerable.Range(0, 2 * tips).Select(Corner)], closed: true);

        SKPoint Corner(int i)
        {
            var (sin, cos) = MathF.SinCos(start + i * MathF.PI / tips);
            var away = i % 2 == 0 ? outer : inner;
            return new(x + away * cos, y + away * sin);
        }
    }

    static SKPath Heart(Element form)
    {
        const string heart = "M0 48C-10 40 -52 14 -52 -14C-52 -34 -38 -46 -24 -46C-12 -46 -4 -39 0 -31"
            + "C4 -39 12 -46 24 -46C38 -46 52 -34 52 -14C52 14 10 40 0 48Z";
        var size = form.Number("r") / 50;                    // the path above has a radius of 50
        return Path(heart).Moved(SKMatrix.CreateTranslation(form.Number("cx"), form.Number("cy")).Then(SKMatrix.CreateScale(size, size)));
    }

    /// <summary>
    /// Combines forms into one outline. With op="minus", "and" or "xor" a form is subtracted, intersected or excluded
    /// instead of added.
    /// </summary>
    static SKPath Combined(IEnumerable<Element> forms)
    {
        var all = new SKPath();
        foreach (var form in forms)
        {
            var how = form.Get("op", SKPathOp.Union, Operation);
            all = all.IsEmpty && how == SKPathOp.Union ? Placed(form) : all.With(Placed(form), how);
        }
        return all;
    }

    /// <summary>Combines two outlines; returns the first one if that fails.</summary>
    static SKPath With(this SKPath path, SKPath other, SKPathOp how) => path.Op(other, how) ?? path;

    static SKPathOp Operation(string word) => word switch
    {
        "minus" => SKPathOp.Difference,
        "and" => SKPathOp.Intersect,
        "xor" => SKPathOp.Xor,
        _ => throw new Mistake($"there is no op '{word}', only minus, and, xor"),
    };

    static SKPath Rounded(SKPath path, float radius)
    {
        using var corners = SKPathEffect.CreateCorner(radius);
        using var paint = new SKPaint { PathEffect = corners };
        return paint.GetFillPath(path) ?? path;
    }

    static SKPath Stroked(SKPath path, float width)
    {
        using var paint = new SKPaint
        {
            Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        return (paint.GetFillPath(path, 4f) ?? path).Simplify() ?? path;
    }
}
