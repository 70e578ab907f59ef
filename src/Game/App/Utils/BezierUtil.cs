using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>Curves on which things fly over the screen.</summary>
public static class BezierUtil
{
    /// <summary>Point on a quadratic Bézier curve. The curve continues for values of <paramref name="t"/> outside 0 to 1.</summary>
    public static Vector2 Quadratic(float t, Vector2 from, Vector2 bend, Vector2 to) =>
        (1 - t) * (1 - t) * from + 2 * t * (1 - t) * bend + t * t * to;

    /// <summary>Point on a cubic Bézier curve, which has two control points.</summary>
    public static Vector2 Cubic(float t, Vector2 from, Vector2 bend, Vector2 secondBend, Vector2 to) =>
        (1 - t) * Quadratic(t, from, bend, secondBend) + t * Quadratic(t, bend, secondBend, to);

    /// <summary>Moves a node from its current position to a target, on a curve with one control point.</summary>
    public static Tween FlyTo(this Node node, Vector2 target, Vector2 control, float seconds)
    {
        var start = node.Position;
        return new Tween(node, seconds, () => part => node.Position = Quadratic(part, start, control, target)).Ease(Ease.Linear);
    }
}
