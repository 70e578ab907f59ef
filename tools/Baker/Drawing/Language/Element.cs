using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing.Language;

/// <summary>
/// An XML element of a drawing together with the variables that are valid there. Mistakes in its attributes are reported
/// with their line.
/// </summary>
readonly record struct Element(XElement Source, Scope Scope)
{
    public string Name => Source.Name.LocalName;

    public bool Has(string attribute) => Source.Attribute(attribute) != null;

    public string? Text(string attribute) => Source.Attribute(attribute) is { } found ? Read(found, text => text) : null;

    public float Number(string attribute, float otherwise = 0) =>
        Source.Attribute(attribute) is { } found ? Read(found, Drawing.Number.Read) : otherwise;

    /// <summary>Reads an attribute, or returns the default if it is missing.</summary>
    public T Get<T>(string attribute, T otherwise, Func<string, T> read) =>
        Source.Attribute(attribute) is { } found ? Read(found, read) : otherwise;

    /// <summary>Reads a required attribute.</summary>
    public T Get<T>(string attribute, Func<string, T> read) =>
        Read(Source.Attribute(attribute) ?? throw new Mistake($"<{Name}> needs {attribute}=\"…\"", Source), read);

    public SKMatrix Transform => Get("transform", SKMatrix.Identity, Transforms.Read);

    /// <summary>The attributes as variables for a part that is inserted here.</summary>
    public IEnumerable<(string, string)> Variables
    {
        get
        {
            foreach (var attribute in Source.Attributes()) yield return (attribute.Name.LocalName, Read(attribute, text => text));
        }
    }

    /// <summary>
    /// The child elements to draw: repetitions are expanded, and definitions and elements whose condition is false are left
    /// out.
    /// </summary>
    public IEnumerable<Element> Children => All(Source.Elements(), Scope);

    public static IEnumerable<Element> All(IEnumerable<XElement> sources, Scope scope)
    {
        foreach (var child in sources)
        {
            var element = new Element(child, scope);
            if (Grammar.DrawsNothing(element.Name) || child.Attribute("if") is { } condition && !scope.Holds(condition.Value)) continue;
            if (element.Name != "rep")
            {
                yield return element;
                continue;
            }
            var counter = element.Text("i") ?? "i";
            var times = (int)element.Get("n", Drawing.Number.Read);
            for (var i = 0; i < times; i++)
            {
                var inside = scope.With((counter, i.ToString(CultureInfo.InvariantCulture)));
                foreach (var copy in All(child.Elements(), inside)) yield return copy;
            }
        }
    }

    T Read<T>(XAttribute attribute, Func<string, T> read)
    {
        var scope = Scope;
        return Mistake.In(() => Place.Of(attribute), () => read(scope.Fill(attribute.Value)));
    }
}
