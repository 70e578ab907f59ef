using System.Numerics;
namespace Cubegrove.Game.LevelFlow;

/// <summary>A coin on its way, in a bow to the right.</summary>
public sealed class PropCollectFlyItem(PropCollectWindow window) : Node
{
    const float Seconds = .75f, BetweenCoins = .1f, Bow = 200;

    protected override void OnCreated() => Add(new Sprite("ui/coin") { Scale = new(.5f) });

    public void Launch(Vector2 target, int index) => this.FlyTo(target, Position + new Vector2(Bow, 0), Seconds).Delay(index * BetweenCoins).Then(() =>
    {
        window.OnCoinArrived(target);
        Destroy();
    });
}
