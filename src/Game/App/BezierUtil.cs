using System.Numerics;
namespace Cubegrove.Game.App;

public static class BezierUtil
{
    /// <summary>From start to end, drawn towards the control point on the way.</summary>
    public static Vector2 Quadratic(float part, Vector2 start, Vector2 control, Vector2 end) =>
        Vector2.Lerp(Vector2.Lerp(start, control, part), Vector2.Lerp(control, end, part), part);
}
