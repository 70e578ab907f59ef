using System.Xml.Linq;
using Cubegrove.Baker.Drawing.Language;
using Cubegrove.Baker.Drawing.Painting;
using Cubegrove.Baker.Drawing.Style;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing;

/// <summary>A picture that is not painted yet: the elements of a drawing, read with this picture's own variables.</summary>
sealed class Sketch
{
    readonly XElement[] elements;
    readonly XElement[] heads;
    readonly Dictionary<string, string> variables = [];

    /// <summary>The heads' attributes are its variables; the later ones win.</summary>
    public Sketch(string name, string group, IEnumerable<XElement> elements, params XElement[] heads)
    {
        (Name, Group, this.elements, this.heads) = (name, group, [.. elements.Where(element => !Grammar.IsSilent(element.Name.LocalName))], heads);
        foreach (var attribute in heads.Attributes()) variables[attribute.Name.LocalName] = attribute.Value;
        variables.Remove("also");
    }

    public string Name { get; }
    /// <summary>Pictures of a group share their pages.</summary>
    public string Group { get; }
    /// <summary>All names under which the game finds it.</summary>
    public IEnumerable<string> Names => [Name, .. Attribute("also")?.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? []];
    /// <summary>Where a mistake about the picture as a whole is shown.</summary>
    public XElement Head => heads[^1];

    /// <summary>For a picture that shows another part of the plane than its drawing.</summary>
    public string ViewBox { init => variables["viewBox"] = value; }

    /// <summary>Everything of its own that decides how it looks.</summary>
    public string Recipe => string.Concat(
        variables.OrderBy(variable => variable.Key, StringComparer.Ordinal).Select(variable => $"{variable.Key}={variable.Value}\n")
            .Concat(elements.Select(element => element.ToString(SaveOptions.DisableFormatting))));

    /// <summary>Four whole widths along its sides, or none: nine="…", edge="…", pad="…".</summary>
    public int[] Sides(string attribute) =>
        Read<int[]>(attribute, [], text => [.. Number.List(text, 4).Select(side => side == (int)side ? (int)side : throw new Mistake($"{side} is not a whole number"))]);

    public SKBitmap Paint(Loans loans, Mistakes mistakes)
    {
        var view = Read("viewBox", [], text => Number.List(text, 4));
        if (view is not [_, _, > 0, > 0]) throw new Mistake("a drawing needs viewBox=\"left top width height\"", heads[0]);
        var fine = Read("ss", 2, text => text is "1" or "2" or "3" or "4" ? text[0] - '0' : throw new Mistake("ss, how finely it is painted, is 1 to 4"));
        int width = (int)MathF.Ceiling(view[2]), height = (int)MathF.Ceiling(view[3]);
        using var large = new SKBitmap(new SKImageInfo(width * fine, height * fine, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(large);
        canvas.Clear(SKColors.Transparent);
        var place = SKMatrix.CreateScale(fine, fine).Then(SKMatrix.CreateTranslation(-view[0], -view[1]));
        new Painter(canvas, fine, mistakes).Paint(Element.All(elements, new(loans, variables)), place, Ink.Plain);
        return Smaller(large, fine);
    }

    XAttribute? Attribute(string name) => heads.Reverse().Select(head => head.Attribute(name)).FirstOrDefault(found => found != null);

    T Read<T>(string attribute, T otherwise, Func<string, T> read) =>
        variables.TryGetValue(attribute, out var value) ? Mistake.In(() => Place.Of(Attribute(attribute)!), () => read(value)) : otherwise;

    /// <summary>Each pixel is the mean of a square: finer edges than the canvas draws by itself.</summary>
    static SKBitmap Smaller(SKBitmap large, int by)
    {
        var small = new SKBitmap(new SKImageInfo(large.Width / by, large.Height / by, SKColorType.Rgba8888, SKAlphaType.Premul));
        Span<byte> from = large.GetPixelSpan(), to = small.GetPixelSpan();
        var count = by * by;
        for (var y = 0; y < small.Height; y++)
            for (var i = 0; i < small.RowBytes; i++)
            {
                var corner = y * by * large.RowBytes + i / 4 * by * 4 + i % 4;
                var sum = count / 2;
                for (var down = 0; down < by; down++)
                    for (var across = 0; across < by; across++) sum += from[corner + down * large.RowBytes + across * 4];
                to[y * small.RowBytes + i] = (byte)(sum / count);
            }
        return small;
    }
}
