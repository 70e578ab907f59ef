using System.Numerics;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Coin that flies to the coin counter. Its path curves to the right.</summary>
public sealed class PropCollectFlyItem(PropCollectWindow window) : Node
{
    const float Seconds = .75f, BetweenCoins = .1f, CurveWidth = 200;

    protected override void OnCreated() => Add(new Sprite("ui/coin") { Scale = new(.5f) });

    public void Launch(Vector2 target, int index)
    {
        var control = Position + new Vector2(CurveWidth, 0);
        this.FlyTo(target, control, Seconds).Delay(index * BetweenCoins).Then(() =>
        {
            window.OnCoinArrived(target);
            Destroy();
        });
    }
}
