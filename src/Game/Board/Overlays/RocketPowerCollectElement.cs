using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A spark of power on its way to a big rocket. It dips below both of them and shrinks.</summary>
sealed class RocketPowerCollectElement(EColorType colour, Vector2 from) : Flight($"board/power-{colour}", from)
{
    const float Speed = 1500, Dip = 300, BetweenUnits = .1f;

    /// <param name="order">Its place among those that start together: the later ones are slower.</param>
    public void FlyTo(Vector2 target, int order, Action landed)
    {
        var control = new Vector2((Position.X + target.X) / 2, MathF.Min(Position.Y, target.Y) - Dip);
        var seconds = SecondsTo(target, control, Speed) + BetweenUnits * order;
        ToBack();
        ScaleTo(Scale / 2, seconds);
        this.FlyTo(target, control, seconds).Then(() => Land(landed));
    }
}
