using SkiaSharp;
namespace Cubegrove.Baker.Drawing.Language;

/// <summary>A movable piece of a figure: own forms, and further bones that go with it.</summary>
static class Bone
{
    public static SKMatrix Joint(Element bone) =>
        SKMatrix.CreateTranslation(bone.Number("x"), bone.Number("y")).Then(SKMatrix.CreateRotationDegrees(bone.Number("r")));

    /// <summary>Back to front: bones behind it, its own forms, bones in front.</summary>
    public static IEnumerable<Element> AtRest(Element bone) => bone.Children.OrderBy(inside => inside.Name != "bone" ? 1 : inside.Has("behind") ? 0 : 2);
}
