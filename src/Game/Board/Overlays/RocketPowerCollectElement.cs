using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A unit of power that flies to a big rocket in a low arc, and shrinks.</summary>
sealed class RocketPowerCollectElement(EColorType colour, Vector2 from) : Flight($"board/power-{colour}", from)
{
    const float Speed = 1500, Dip = 300, BetweenUnits = .1f;

    /// <param name="order">Index among the units that start together. Each arrives a little later than the one before it.</param>
    public void FlyTo(Vector2 target, int order, Action landed)
    {
        var control = new Vector2((Position.X + target.X) / 2, MathF.Min(Position.Y, target.Y) - Dip);
        var seconds = DurationTo(target, control, Speed) + BetweenUnits * order;
        ToBack();
        ScaleTo(Scale / 2, seconds);
        this.FlyTo(target, control, seconds).Then(() => Land(landed));
    }
}
