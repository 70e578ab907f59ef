using System.Globalization;
using System.Xml.Linq;
using Cubegrove.Baker.Drawing;
namespace Cubegrove.Baker.Art;

/// <summary>
/// An animated figure: a drawing with rig="name", which gives one picture for each bone. Each of its "sprite" elements
/// gives another set of pictures for the same bones. The game reads bones and animations as lines of text: bone NAME PARENT
/// x y turn PICTURE · order, back to front · anim NAME seconds · k BONE CHANNEL time:value …
/// </summary>
sealed class Figure
{
    readonly string name;
    readonly XElement root;
    readonly List<string> lines = [];
    readonly List<string> order = [];
    readonly Dictionary<string, XElement> bones = [];

    public List<Sketch> Sketches { get; } = [];
    public IEnumerable<string> Lines => lines;

    public Figure(DrawingFile drawing)
    {
        (root, name) = (drawing.Root, drawing.Root.Attribute("rig")!.Value);
        lines.Add($"rig {name}");
        foreach (var bone in BonesOf(root)) AddBone(bone, parent: "-", drawing.Group);
        lines.Add($"order {string.Join(' ', order)}");
        foreach (var animation in root.Elements().Where(element => element.Name.LocalName == "anim")) AddAnimation(animation);
    }

    static IEnumerable<XElement> BonesOf(XElement element) => element.Elements().Where(inside => inside.Name.LocalName == "bone");

    void AddBone(XElement bone, string parent, string group)
    {
        var id = Word(bone, "id");
        if (!bones.TryAdd(id, bone)) throw new Mistake($"'{name}' has two bones '{id}'", bone);

        var forms = bone.Elements().Except(BonesOf(bone)).ToArray();
        var picture = forms.Length > 0 ? $"{name}/{id}" : "-";
        lines.Add($"bone {id} {parent} {Numeral(bone, "x")} {Numeral(bone, "y")} {Numeral(bone, "r")} {picture}");
        foreach (var behind in BonesOf(bone).Where(IsBehind)) AddBone(behind, id, group);
        if (forms.Length > 0)
        {
            order.Add(id);
            Sketches.Add(new(picture, group, forms, root) { ViewBox = AroundJoint() });
            foreach (var sprite in root.Elements().Where(element => element.Name.LocalName == "sprite"))
                Sketches.Add(new($"{Word(sprite, "name")}/{id}", group, forms, root, sprite) { ViewBox = AroundJoint() });
        }
        foreach (var front in BonesOf(bone).Where(inside => !IsBehind(inside))) AddBone(front, id, group);
    }

    static bool IsBehind(XElement bone) => bone.Attribute("behind") != null;

    /// <summary>View box centred on the joint, since a bone turns about the point 0,0 of its drawing.</summary>
    string AroundJoint()
    {
        var view = Number.List(Word(root, "viewBox"), 4);
        var reach = MathF.Max(view[2], view[3]);
        return string.Create(CultureInfo.InvariantCulture, $"{-reach} {-reach} {2 * reach} {2 * reach}");
    }

    void AddAnimation(XElement animation)
    {
        var length = Numeral(animation, "t");
        lines.Add($"anim {Word(animation, "name")} {length}");
        var hiddenBones = (animation.Attribute("hide")?.Value ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        foreach (var hidden in hiddenBones) lines.Add($"k {Known(hidden, animation)} a 0:0 {length}:0");
        foreach (var keys in animation.Elements())
        {
            var bone = Known(Word(keys, "bone"), keys);
            foreach (var channel in keys.Attributes().Where(attribute => attribute.Name != "bone"))
            {
                CheckKeys(channel, Number.Read(length));
                lines.Add($"k {bone} {channel.Name} {channel.Value}");
            }
        }
    }

    string Known(string bone, XElement where) =>
        bones.ContainsKey(bone) ? bone : throw new Mistake($"'{name}' has no bone '{bone}'", where);

    /// <summary>
    /// Checks the key frames of a property: at least two of the form time:value, in ascending order, none after the
    /// animation's end.
    /// </summary>
    static void CheckKeys(XAttribute channel, float length)
    {
        var keys = channel.Value.Split(' ');
        var last = float.NegativeInfinity;
        foreach (var key in keys)
        {
            if (key.Split(':') is not [var time, var value] || !Number.Is(time, out var at) || !Number.Is(value, out _))
                throw new Mistake($"'{key}' is not of the form time:value", channel);
            if (at <= last || at > length) throw new Mistake($"'{key}' is out of order", channel);
            last = at;
        }
        if (keys.Length < 2) throw new Mistake("an animation needs at least two key frames", channel);
    }

    static string Word(XElement element, string attribute) =>
        element.Attribute(attribute)?.Value ?? throw new Mistake($"<{element.Name.LocalName}> needs {attribute}=\"…\"", element);

    static string Numeral(XElement element, string attribute)
    {
        if (element.Attribute(attribute) is not { } found) return "0";
        return Number.Is(found.Value, out _) ? found.Value : throw new Mistake($"'{found.Value}' is not a number", found);
    }
}
