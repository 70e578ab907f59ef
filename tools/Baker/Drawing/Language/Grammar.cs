using System.Xml.Linq;
namespace Cubegrove.Baker.Drawing.Language;

/// <summary>The elements and attributes of the drawing language. Unknown ones are reported, even in parts that no drawing uses.</summary>
static class Grammar
{
    /// <summary>Elements that allow any attribute, since each attribute defines a variable.</summary>
    static readonly HashSet<string> Free = ["svg", "sprite", "part", "put"];

    /// <summary>Attributes that several elements have in common.</summary>
    const string Place = "id if transform opacity blend ";
    const string Ink = "fill stroke stroke-width stroke-linecap stroke-linejoin stroke-dasharray ";
    const string Form = Place + Ink + "mat op round line grow blur ";

    static readonly Dictionary<string, HashSet<string>> Elements = new()
    {
        ["lib"] = [],
        ["note"] = [],
        ["g"] = Words(Form),
        ["in"] = Words(Place + Ink),
        ["rep"] = Words("if n i"),
        ["rect"] = Words(Form + "x y width height rx ry"),
        ["circle"] = Words(Form + "cx cy r"),
        ["ellipse"] = Words(Form + "cx cy rx ry"),
        ["line"] = Words(Form + "x1 y1 x2 y2"),
        ["polyline"] = Words(Form + "points"),
        ["polygon"] = Words(Form + "points"),
        ["path"] = Words(Form + "d"),
        ["star"] = Words(Form + "cx cy r r2 n turn"),
        ["heart"] = Words(Form + "cx cy r"),
        ["bone"] = Words("id x y r behind"),
        ["anim"] = Words("name t hide"),
        ["k"] = Words("bone x y r sx sy a"),
    };

    /// <summary>Returns true for definitions and comments, and for unknown elements, which Check reports.</summary>
    public static bool DrawsNothing(string element) =>
        element is "sprite" or "part" or "note" or "anim" || element != "put" && !Elements.ContainsKey(element);

    public static void Check(XElement element, Mistakes mistakes)
    {
        var name = element.Name.LocalName;
        if (!Free.Contains(name))
            if (Elements.TryGetValue(name, out var known))
                foreach (var attribute in element.Attributes().Where(attribute => !known.Contains(attribute.Name.LocalName)))
                    mistakes.Add(new($"<{name}> has no attribute '{attribute.Name.LocalName}'", attribute));
            else mistakes.Add(new($"there is no element <{name}>", element));
        foreach (var child in element.Elements()) Check(child, mistakes);
    }

    static HashSet<string> Words(string words) => [.. words.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
}
