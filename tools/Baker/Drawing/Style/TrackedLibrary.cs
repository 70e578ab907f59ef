using System.Xml.Linq;
namespace Cubegrove.Baker.Drawing.Style;

/// <summary>
/// Gives a picture access to the library and records which items it uses, since it must be painted again when one of them changes.
/// </summary>
sealed class TrackedLibrary(Library library)
{
    readonly SortedSet<(string Kind, string Name)> used = [];

    public IReadOnlyCollection<(string Kind, string Name)> Used => used;

    public XElement Part(string name) => Use<XElement>(Library.Part, name);
    public Material Material(string name) => Use<Material>(Library.Material, name);

    /// <summary>Returns the colour family with this name, or one created from a colour such as #c04040.</summary>
    public ColourFamily Colours(string name) =>
        name.StartsWith('#') ? ColourFamily.Around(Colour.Read(name)) : Use<ColourFamily>(Library.Family, name);

    T Use<T>(string kind, string name)
    {
        used.Add((kind, name));
        return library.Get<T>(kind, name);
    }
}
