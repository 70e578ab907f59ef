using System.Numerics;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>A spark of power on its way to a big rocket. It dips below both of them and shrinks.</summary>
/// <param name="arrived">Told by the layer in which it flies.</param>
public sealed class RocketPowerCollectElement(Action<FlyingItemRecord> arrived) : Node
{
    const float Speed = 1500, Dip = 300, BetweenUnits = .1f;

    /// <param name="order">Its place among those that start together: the later ones are slower.</param>
    public void FlyTo(FlyingItemRecord unit, Vector2 target, int order)
    {
        var start = Position;
        var control = new Vector2((start.X + target.X) / 2, MathF.Min(start.Y, target.Y) - Dip);
        var seconds = (Vector2.Distance(start, control) + Vector2.Distance(control, target)) / Speed + order * BetweenUnits;
        ToBack();
        Scale = new(GamePlay.mGameStatus.itemScale);
        ScaleTo(GamePlay.mGameStatus.itemScale / 2, seconds);
        new Tween(this, seconds, () => part => Position = BezierUtil.Quadratic(part, start, control, target)).Ease(Ease.Linear).Then(() =>
        {
            arrived(unit);
            Destroy();
        });
    }
}
