using System.Xml.Linq;
namespace Cubegrove.Baker.Drawing.Style;

/// <summary>Records the library items that one picture uses. The picture must be painted again when one of them changes.</summary>
sealed class Loans(Library library)
{
    readonly SortedSet<(string Kind, string Name)> taken = [];

    public IReadOnlyCollection<(string Kind, string Name)> Taken => taken;

    public XElement Part(string name) => Take<XElement>(Library.Part, name);
    public Material Material(string name) => Take<Material>(Library.Material, name);

    /// <summary>Returns the colour family with this name, or one created from a colour such as #c04040.</summary>
    public ColourFamily Colours(string name) =>
        name.StartsWith('#') ? ColourFamily.Around(Colour.Read(name)) : Take<ColourFamily>(Library.Family, name);

    T Take<T>(string kind, string name)
    {
        taken.Add((kind, name));
        return library.Get<T>(kind, name);
    }
}
