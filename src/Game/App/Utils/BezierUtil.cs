using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>Ways on which things fly.</summary>
public static class BezierUtil
{
    /// <summary>From one point to another, bent towards a third. Beyond 0 … 1 it goes on.</summary>
    public static Vector2 Quadratic(float t, Vector2 from, Vector2 bend, Vector2 to) => (1 - t) * (1 - t) * from + 2 * t * (1 - t) * bend + t * t * to;

    /// <summary>The same, bent towards two points.</summary>
    public static Vector2 Cubic(float t, Vector2 from, Vector2 bend, Vector2 secondBend, Vector2 to) =>
        (1 - t) * Quadratic(t, from, bend, secondBend) + t * Quadratic(t, bend, secondBend, to);

    /// <summary>From where it is, on a curve that leans towards the control point.</summary>
    public static Tween FlyTo(this Node node, Vector2 target, Vector2 control, float seconds)
    {
        var start = node.Position;
        return new Tween(node, seconds, () => part => node.Position = Quadratic(part, start, control, target)).Ease(Ease.Linear);
    }
}
