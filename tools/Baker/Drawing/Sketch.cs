using System.Runtime.InteropServices;
using System.Xml.Linq;
using Cubegrove.Baker.Drawing.Language;
using Cubegrove.Baker.Drawing.Painting;
using Cubegrove.Baker.Drawing.Style;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing;

/// <summary>A picture to paint: the elements of a drawing, with the variables of this picture.</summary>
sealed class Sketch
{
    readonly XElement[] elements;
    readonly XElement[] heads;
    readonly Dictionary<string, string> variables = [];

    /// <param name="heads">Elements whose attributes are the picture's variables. Later ones replace the values of earlier ones.</param>
    public Sketch(string name, string group, IEnumerable<XElement> elements, params XElement[] heads)
    {
        (Name, Group, this.heads) = (name, group, heads);
        this.elements = [.. elements.Where(element => !Grammar.DrawsNothing(element.Name.LocalName))];
        foreach (var attribute in heads.Attributes()) variables[attribute.Name.LocalName] = attribute.Value;
        variables.Remove("also");
    }

    public string Name { get; }
    /// <summary>Name of the group; its pictures share pages.</summary>
    public string Group { get; }
    /// <summary>All names of the picture in the game.</summary>
    public IEnumerable<string> Names => [Name, .. Attribute("also")?.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? []];
    /// <summary>The element to which mistakes about the whole picture refer.</summary>
    public XElement Head => heads[^1];

    /// <summary>Replaces the view box of the drawing.</summary>
    public string ViewBox { init => variables["viewBox"] = value; }

    /// <summary>Everything that determines how the picture looks, except for the library items that it uses.</summary>
    public string Recipe => string.Concat(
        variables.OrderBy(variable => variable.Key, StringComparer.Ordinal).Select(variable => $"{variable.Key}={variable.Value}\n")
            .Concat(elements.Select(element => element.ToString(SaveOptions.DisableFormatting))));

    /// <summary>
    /// Reads an attribute with four whole numbers (left, top, right, bottom), such as nine, edge or pad. Empty if it is
    /// missing.
    /// </summary>
    public int[] Sides(string attribute) => Read<int[]>(attribute, [], text => [.. Number.List(text, 4).Select(Whole)]);

    static int Whole(float side) => side == (int)side ? (int)side : throw new Mistake($"{side} is not a whole number");

    public SKBitmap Paint(TrackedLibrary library, Mistakes mistakes)
    {
        var view = Read("viewBox", [], text => Number.List(text, 4));
        if (view is not [_, _, > 0, > 0]) throw new Mistake("a drawing needs viewBox=\"left top width height\"", heads[0]);
        var samples = Read("ss", 2, static text =>
            text is "1" or "2" or "3" or "4" ? text[0] - '0'
                : throw new Mistake("ss, the number of samples per pixel in each direction, must be 1 to 4"));
        int width = (int)MathF.Ceiling(view[2]), height = (int)MathF.Ceiling(view[3]);
        var size = new SKImageInfo(width * samples, height * samples, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var large = new SKBitmap(size, SKBitmapAllocFlags.ZeroPixels);
        using var canvas = new SKCanvas(large);
        var place = SKMatrix.CreateScale(samples, samples).Then(SKMatrix.CreateTranslation(-view[0], -view[1]));
        new Painter(canvas, samples, mistakes).Paint(Element.All(elements, new(library, variables)), place, Ink.Plain);
        return Reduce(large, samples);
    }

    XAttribute? Attribute(string name) => heads.Reverse().Select(head => head.Attribute(name)).FirstOrDefault(found => found != null);

    T Read<T>(string attribute, T otherwise, Func<string, T> read) =>
        variables.TryGetValue(attribute, out var value) ? Mistake.In(() => Place.Of(Attribute(attribute)!), () => read(value)) : otherwise;

    /// <summary>Reduces a picture by averaging squares of pixels, which gives smoother edges than the canvas does.</summary>
    static SKBitmap Reduce(SKBitmap large, int by)
    {
        var small = new SKBitmap(new SKImageInfo(large.Width / by, large.Height / by, SKColorType.Rgba8888, SKAlphaType.Premul));
        var (width, height, largeWidth, count) = (small.Width, small.Height, large.Width, by * by);
        Span<uint> from = MemoryMarshal.Cast<byte, uint>(large.GetPixelSpan()), to = MemoryMarshal.Cast<byte, uint>(small.GetPixelSpan());
        uint[] means = [.. Enumerable.Range(0, 255 * count + 1).Select(sum => (uint)((sum + count / 2) / count))];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var sums = 0ul;
                for (var down = 0; down < by; down++)
                    for (var across = 0; across < by; across++) sums += Spread(from[(y * by + down) * largeWidth + x * by + across]);
                to[y * width + x] = Mean(0) | Mean(32) << 8 | Mean(16) << 16 | Mean(48) << 24;

                uint Mean(int place) => means[(ushort)(sums >> place)];
            }
        return small;
    }

    /// <summary>Gives each byte of a pixel 16 bits, so that pixels can be added: the first, the third, the second, the fourth.</summary>
    static ulong Spread(uint pixel) => pixel & 0x00ff00ff | (ulong)(pixel & 0xff00ff00) << 24;
}
