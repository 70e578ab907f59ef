using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Directions, as sticks count them: up is 0, left 90, right −90 degrees.</summary>
static class Angles
{
    public const float Radian = MathF.PI / 180;

    /// <summary>The angle of a direction: 0 is upwards.</summary>
    public static float Of(Vector2 way) => MathF.Atan2(way.Y, way.X) / Radian - 90;

    public static Vector2 Turned(Vector2 way, float by)
    {
        var (sine, cosine) = MathF.SinCos(by * Radian);
        return new(way.X * cosine - way.Y * sine, way.X * sine + way.Y * cosine);
    }

    /// <summary>From one to the other by the shorter way, against the clock.</summary>
    public static float Between(float from, float to) => MathF.IEEERemainder(to - from, 360);

    /// <summary>Without its sign. Where one of both is no direction they agree.</summary>
    public static float Between(Vector2 one, Vector2 other) => one == default || other == default ? 0 : MathF.Abs(Between(Of(one), Of(other)));

    public static Vector2 Unit(Vector2 way) => way == default ? default : Vector2.Normalize(way);
}
