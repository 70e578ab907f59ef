using SkiaSharp;
namespace Cubegrove.Baker.Drawing.Language;

/// <summary>Draws the bones of a figure in its resting pose. A bone has forms of its own and further bones that move with it.</summary>
static class Bone
{
    public static SKMatrix Joint(Element bone) =>
        SKMatrix.CreateTranslation(bone.Number("x"), bone.Number("y")).Then(SKMatrix.CreateRotationDegrees(bone.Number("r")));

    /// <summary>Returns the content of a bone from back to front: bones behind it, its own forms, bones in front.</summary>
    public static IEnumerable<Element> AtRest(Element bone) =>
        bone.Children.OrderBy(inside => inside.Name != "bone" ? 1 : inside.Has("behind") ? 0 : 2);
}
