using System.Text.RegularExpressions;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing.Language;

static partial class Transforms
{
    /// <summary>
    /// Reads a transform attribute such as "translate(64 64) rotate(20)". As in SVG, the last operation is applied first.
    /// </summary>
    public static SKMatrix Read(string text)
    {
        if (Step().Replace(text, "").Trim(' ', ',') is not "" and var rest) throw new Mistake($"'{rest}' is not a transform");
        return Step().Matches(text).Aggregate(SKMatrix.Identity, (all, step) => all.Then(One(step)));
    }

    static SKMatrix One(Match step) => One(step.Groups["name"].Value, Number.List(step.Groups["numbers"].Value));

    static SKMatrix One(string name, float[] n) => (name, n.Length) switch
    {
        ("translate", 1) => SKMatrix.CreateTranslation(n[0], 0),
        ("translate", 2) => SKMatrix.CreateTranslation(n[0], n[1]),
        ("scale", 1) => SKMatrix.CreateScale(n[0], n[0]),
        ("scale", 2) => SKMatrix.CreateScale(n[0], n[1]),
        ("rotate", 1) => SKMatrix.CreateRotationDegrees(n[0]),
        ("rotate", 3) => SKMatrix.CreateRotationDegrees(n[0], n[1], n[2]),
        ("skewX", 1) => SKMatrix.CreateSkew(MathF.Tan(n[0] * MathF.PI / 180), 0),
        ("matrix", 6) => new(n[0], n[2], n[4], n[1], n[3], n[5], 0, 0, 1),
        _ => throw new Mistake($"there is no transform '{name}' with {n.Length} numbers"),
    };

    /// <summary>Combines the transform of a container with that of an element in it.</summary>
    public static SKMatrix Then(this SKMatrix outer, SKMatrix inner) => SKMatrix.Concat(outer, inner);

    /// <summary>Returns the scale factor of a transform.</summary>
    public static float Size(this SKMatrix matrix) =>
        MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));

    [GeneratedRegex(@"(?<name>\w+)\s*\((?<numbers>[^)]*)\)")]
    private static partial Regex Step();
}
