using System.Numerics;
namespace Cubegrove.Game.LevelFlow;

/// <summary>A coin on its way, in a bow to the right.</summary>
public sealed class PropCollectFlyItem(PropCollectWindow window) : Node
{
    const float Seconds = .75f, BetweenCoins = .1f, Bow = 200;

    protected override void OnCreated() => Add(new Sprite("ui/coin") { Scale = new(.5f) });

    public void Launch(Vector2 target, int index)
    {
        var (start, control) = (Position, Position + new Vector2(Bow, 0));
        new Tween(this, Seconds, () => part => Position = BezierUtil.Quadratic(part, start, control, target)).Delay(index * BetweenCoins).Ease(Ease.Linear).Then(() =>
        {
            window.OnCoinArrived(target);
            Destroy();
        });
    }
}
