using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing.Style;

/// <summary>The items that all drawings share: parts, colour families and materials.</summary>
sealed class Library
{
    public const string Part = "part", Family = "colour family", Material = "material";

    readonly Dictionary<(string Kind, string Name), (object Item, string Appearance)> items = [];

    public static Library Read(string art, Mistakes mistakes)
    {
        var library = new Library();
        foreach (var line in StyleLine.Read(Path.Combine(art, "style", "palette.txt"))) mistakes.Try(() => library.AddFamily(line));
        foreach (var line in StyleLine.Read(Path.Combine(art, "style", "materials.txt"))) mistakes.Try(() => library.AddMaterial(line));
        foreach (var file in Directory.EnumerateFiles(Path.Combine(art, "lib"), "*.svg"))
            mistakes.Try(() => library.AddParts(DrawingFile.Load(file, mistakes)));
        return library;
    }

    public T Get<T>(string kind, string name) =>
        items.TryGetValue((kind, name), out var found) ? (T)found.Item : throw new Mistake($"there is no {kind} '{name}'");

    /// <summary>Returns a text that changes whenever the item looks different; empty if the item no longer exists.</summary>
    public string AppearanceOf(string kind, string name) => items.GetValueOrDefault((kind, name)).Appearance ?? "";

    void AddFamily(StyleLine line)
    {
        var tones = Mistake.In(() => line.Place, () => line.Words.Select(Colour.Read).ToArray());
        Add(Family, line.Name, line.Place, string.Join(' ', line.Words), tones.Length switch
        {
            1 => ColourFamily.Around(tones[0]),
            5 => new ColourFamily(tones),
            _ => throw new Mistake("a colour family needs five tones, or one from which the others are calculated", line.Place),
        });
    }

    /// <summary>Adds a material. If its first word has no "=", it names the material to start from.</summary>
    void AddMaterial(StyleLine line)
    {
        var material = Mistake.In(() => line.Place, () => line.Words is [var first, .. var changes] && !first.Contains('=')
            ? Get<Material>(Material, first).With(changes)
            : new Material().With(line.Words));
        Add(Material, line.Name, line.Place, material.ToString(), material);
    }

    void AddParts(XElement root)
    {
        foreach (var part in root.Elements())
            Add(Part, part.Attribute("id")?.Value ?? "", Place.Of(part), part.ToString(SaveOptions.DisableFormatting), part);
    }

    void Add(string kind, string name, Place place, string appearance, object item)
    {
        if (!items.TryAdd((kind, name), (item, appearance))) throw new Mistake($"{kind} '{name}' is defined twice", place);
    }
}
