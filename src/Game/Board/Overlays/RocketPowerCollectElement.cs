using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A unit of power that flies to a big rocket. It shrinks and follows an arc below the start and the target.</summary>
sealed class RocketPowerCollectElement(EColorType colour, Vector2 from) : Flight($"board/power-{colour}", from)
{
    const float Speed = 1500, Dip = 300, BetweenUnits = .1f;

    /// <param name="order">Index among the units that start together. Later ones are slower.</param>
    public void FlyTo(Vector2 target, int order, Action landed)
    {
        var control = new Vector2((Position.X + target.X) / 2, MathF.Min(Position.Y, target.Y) - Dip);
        var seconds = SecondsTo(target, control, Speed) + BetweenUnits * order;
        ToBack();
        ScaleTo(Scale / 2, seconds);
        this.FlyTo(target, control, seconds).Then(() => Land(landed));
    }
}
