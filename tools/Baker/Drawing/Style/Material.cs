using System.Reflection;
namespace Cubegrove.Baker.Drawing.Style;

/// <summary>
/// Properties of a surface and its lighting. Lengths are in drawing units; a board cell is 128 units wide. The properties
/// are written in materials.txt and in mat="…" attributes, beginning with a small letter.
/// </summary>
sealed record Material
{
    // form: width of the rounded rim, its height, bulge of the face, smoothing
    public float Bevel { get; init; } = 22;
    public float Depth { get; init; } = 1;
    public float Dome { get; init; } = .25f;
    public float Soft { get; init; } = 1.2f;

    // tone of the flat face on the colour family's scale, contrast of the light, gradient from top to bottom, darkest shadow
    public float Tone { get; init; } = .5f;
    public float Gain { get; init; } = .62f;
    public float Vgrad { get; init; } = .16f;
    public float Floor { get; init; } = .1f;

    // reflection of a soft lamp on the upper rim: strength, how far out, width, length
    public float Gloss { get; init; } = .85f;
    public float GlossAt { get; init; } = .5f;
    public float GlossW { get; init; } = .16f;
    public float GlossArc { get; init; } = .8f;

    // lighter upper half of the face; small sharp highlight; reflected light from below; light that shines through the body
    public float Sheen { get; init; } = .16f;
    public float SheenAt { get; init; } = .04f;
    public float Spec { get; init; } = .5f;
    public float Power { get; init; } = 40;
    public float Rim { get; init; } = .3f;
    public float Sss { get; init; } = .25f;

    // line around the form and its tone; soft shadow below: strength, how far down, softness
    public float Outline { get; init; } = 3;
    public float OutTone { get; init; }
    public float Shadow { get; init; } = .28f;
    public float ShDy { get; init; } = 5;
    public float ShBlur { get; init; } = 4;

    // opacity of the face and of the rim
    public float Alpha { get; init; } = 1;
    public float AlphaEdge { get; init; } = 1;

    // grain: strength in the tone, size in x and y, rotation in degrees, strength in the height; wood rings; polished metal
    public float Grain { get; init; }
    public float GrainX { get; init; } = 8;
    public float GrainY { get; init; } = 8;
    public float Turn { get; init; }
    public float Bump { get; init; }
    public float Rings { get; init; }
    public float Metal { get; init; }

    static readonly Dictionary<string, PropertyInfo> Properties =
        typeof(Material).GetProperties().ToDictionary(property => char.ToLowerInvariant(property.Name[0]) + property.Name[1..]);

    /// <summary>Returns a copy with changes such as bevel=9.</summary>
    public Material With(IEnumerable<string> changes)
    {
        var changed = this with { };
        foreach (var change in changes)
        {
            if (change.Split('=') is not [var word, var value]) throw new Mistake($"'{change}' is not of the form word=number");
            if (!Properties.TryGetValue(word, out var property)) throw new Mistake($"materials have no property '{word}'");
            property.SetValue(changed, Number.Read(value));
        }
        return changed;
    }

    /// <summary>
    /// Returns the material for a form that is drawn larger or smaller: rims and grain are scaled with it, while thin lines
    /// stay visible.
    /// </summary>
    public Material Scaled(float by) => by is > .999f and < 1.001f ? this : this with
    {
        Bevel = Bevel * by, Soft = Soft * MathF.Max(.5f, by), Outline = Outline * MathF.Max(.6f, by),
        ShDy = ShDy * by, ShBlur = ShBlur * by,
        GrainX = GrainX * by, GrainY = GrainY * by, Bump = Bump * by,
    };
}
