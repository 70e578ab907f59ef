using Cubegrove.Baker.Drawing.Language;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing.Painting;

/// <summary>Fill and stroke of flat forms. Groups pass them on to their content.</summary>
readonly record struct Ink(string Fill, string Stroke, float Width, SKStrokeCap Cap, SKStrokeJoin Join, float[] Dashes)
{
    public static readonly Ink Plain = new("#000", "none", 1, SKStrokeCap.Butt, SKStrokeJoin.Miter, []);

    public Ink With(Element element) => new(
        element.Text("fill") ?? Fill,
        element.Text("stroke") ?? Stroke,
        element.Number("stroke-width", Width),
        element.Get("stroke-linecap", Cap, ReadCap),
        element.Get("stroke-linejoin", Join, ReadJoin),
        element.Get("stroke-dasharray", Dashes, Number.List));

    static SKStrokeCap ReadCap(string word) => word switch
    {
        "butt" => SKStrokeCap.Butt,
        "round" => SKStrokeCap.Round,
        "square" => SKStrokeCap.Square,
        _ => throw new Mistake($"there is no stroke-linecap '{word}'"),
    };

    static SKStrokeJoin ReadJoin(string word) => word switch
    {
        "miter" => SKStrokeJoin.Miter,
        "round" => SKStrokeJoin.Round,
        "bevel" => SKStrokeJoin.Bevel,
        _ => throw new Mistake($"there is no stroke-linejoin '{word}'"),
    };
}
