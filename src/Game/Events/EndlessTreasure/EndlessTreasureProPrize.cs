using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>One gift of the event.</summary>
/// <param name="ProductIndex">Product that the player buys to get the gift; null if it is free.</param>
public sealed record EndlessTreasureProPrize(RewardBundle Content, int? ProductIndex = null)
{
    const int TwoHours = 120;

    public bool IsFree => ProductIndex == null;

    /// <summary>All gifts, in the order in which they are taken.</summary>
    public static readonly IReadOnlyList<EndlessTreasureProPrize> Stages =
    [
        new(Goods.Of(hammers: 1)),
        new(Goods.Of(coins: 10)),
        new(Goods.Of(coins: 10, rockets: 1, bombs: 1, colourBalls: 1)),
        new(Goods.Of(coins: 300, bombs: 1, hammers: 1), Products.FirstTreasure),
        new(Goods.Of(coins: 20)),
        new(Goods.Of(rockets: 2, bombs: 2, colourBalls: 2)),
        new(Goods.Of(crossRockets: 1)),
        new(Goods.Of(hammers: 1)),
        new(Goods.Of(ferrisWheels: 1)),
        new(Goods.Of(coins: 400, hammers: 1, crossRockets: 1), Products.FirstTreasure + 1),
        new(Goods.Of(bombs: 2, ferrisWheels: 1)),
        new(Goods.Of(rockets: 1, bombs: 1, colourBalls: 1)),
        new(Goods.Of(hammers: 2)),
        new(Goods.Of(crossRockets: 2)),
        new(Goods.Of(ferrisWheels: 2)),
        new(Goods.Of(coins: 500, bombs: 2, hammers: 2), Products.FirstTreasure + 2),
        new(Goods.Of(crossRockets: 2, lifeMinutes: 30)),
        new(Goods.Of(colourBalls: 2)),
        new(Goods.Of(rocketMinutes: 30)),
        new(Goods.Of(bombMinutes: 30)),
        new(Goods.Of(colourBallMinutes: 30)),
        new(Goods.Of(coins: 800, rocketMinutes: TwoHours, bombMinutes: TwoHours), Products.FirstTreasure + 3),
        new(Goods.Of(coins: 150, lifeMinutes: TwoHours)),
        new(Goods.Of(rockets: 4, bombs: 4, colourBalls: 4)),
        new(Goods.Of(hammers: 2)),
        new(Goods.Of(crossRockets: 2)),
        new(Goods.Of(ferrisWheels: 2)),
        new(Goods.Of(coins: 1000, hammers: 4, rocketMinutes: TwoHours, bombMinutes: TwoHours), Products.LastTreasure),
        new(Goods.Of(coins: 200, lifeMinutes: TwoHours)),
        new(Goods.Of(hammers: 2)),
        new(Goods.Of(crossRockets: 2)),
        new(Goods.Of(ferrisWheels: 2)),
        new(Goods.Of(rockets: 4, bombs: 4, colourBalls: 4)),
    ];
}
