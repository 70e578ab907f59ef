using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Angles of directions in degrees, counterclockwise from the upward direction: left is 90, right is −90.</summary>
static class Angles
{
    public const float RadiansPerDegree = MathF.PI / 180;

    /// <summary>Returns the angle of a direction.</summary>
    public static float Of(Vector2 way) => MathF.Atan2(way.Y, way.X) / RadiansPerDegree - 90;

    public static Vector2 Rotate(Vector2 way, float by)
    {
        var (sine, cosine) = MathF.SinCos(by * RadiansPerDegree);
        return new(way.X * cosine - way.Y * sine, way.X * sine + way.Y * cosine);
    }

    /// <summary>Returns the smaller turn from one angle to another. Positive values are counterclockwise.</summary>
    public static float Between(float from, float to) => MathF.IEEERemainder(to - from, 360);

    /// <summary>Returns the angle between two directions without its sign, or 0 if one of them has no length.</summary>
    public static float Between(Vector2 one, Vector2 other) =>
        one == default || other == default ? 0 : MathF.Abs(Between(Of(one), Of(other)));

    public static Vector2 Unit(Vector2 way) => way == default ? default : Vector2.Normalize(way);
}
