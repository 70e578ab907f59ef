using System.Xml;
using System.Xml.Linq;
using Cubegrove.Baker.Drawing.Language;
namespace Cubegrove.Baker.Drawing;

/// <summary>A file with a drawing. It contains one picture, or one for each of its "sprite" elements.</summary>
sealed record DrawingFile(string Name, string Group, XElement Root)
{
    /// <summary>Reads all drawings of a folder except for the library. A file that can't be read is reported and skipped.</summary>
    public static IEnumerable<DrawingFile> All(string art, Mistakes mistakes)
    {
        foreach (var file in Directory.EnumerateFiles(art, "*.svg", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var name = Path.GetRelativePath(art, Path.ChangeExtension(file, null)).Replace('\\', '/');
            var group = name.Split('/')[0];
            if (group == "lib") continue;

            XElement? root = null;
            if (mistakes.Try(() => root = Load(file, mistakes))) yield return new(name, group, root!);
        }
    }

    public static XElement Load(string file, Mistakes mistakes)
    {
        try
        {
            var root = XDocument.Load(file, LoadOptions.SetLineInfo | LoadOptions.SetBaseUri).Root!;
            Grammar.Check(root, mistakes);
            return root;
        }
        catch (XmlException broken)
        {
            throw new Mistake(broken.Message, new Place(Path.GetFullPath(file), broken.LineNumber, broken.LinePosition));
        }
    }

    /// <summary>Returns the pictures of the drawing; a figure is shown in its resting pose.</summary>
    public IEnumerable<Sketch> Sketches()
    {
        var sprites = Root.Elements().Where(element => element.Name.LocalName == "sprite").ToArray();
        if (sprites.Length == 0) return [new(Name, Group, Root.Elements(), Root)];
        return sprites.Select(sprite => new Sketch(sprite.Attribute("name")?.Value ?? Name, Group, Root.Elements(), Root, sprite));
    }
}
