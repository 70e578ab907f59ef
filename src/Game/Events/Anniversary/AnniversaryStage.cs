using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>One stage of the Christmas party or the New Year party.</summary>
/// <param name="Target">Number of cubes to collect.</param>
public sealed record AnniversaryStage(int Target, RewardBundle Prize)
{
    public static readonly IReadOnlyList<AnniversaryStage> All =
    [
        new(60, Goods.Of(hammers: 1)),
        new(80, Goods.Of(lifeMinutes: 60)),
        new(80, Goods.Of(doubleMinutes: 30)),
        new(300, Goods.Of(coins: 100)),
        new(60, Goods.Of(crossRockets: 1)),
        new(60, Goods.Of(ferrisWheels: 1)),
        new(80, Goods.Of(bombMinutes: 60)),
        new(80, Goods.Of(doubleMinutes: 30)),
        new(600, Goods.Of(coins: 200)),
        new(200, Goods.Of(hammers: 2)),
        new(200, Goods.Of(crossRockets: 2)),
        new(80, Goods.Of(lifeMinutes: 60)),
        new(80, Goods.Of(doubleMinutes: 30)),
        new(900, Goods.Of(coins: 300)),
        new(200, Goods.Of(ferrisWheels: 2)),
        new(80, Goods.Of(rocketMinutes: 60)),
        new(300, Goods.Of(hammers: 3)),
        new(80, Goods.Of(lifeMinutes: 60)),
        new(80, Goods.Of(doubleMinutes: 60)),
        new(1500, Goods.Of(coins: 500)),
        new(80, Goods.Of(lifeMinutes: 60)),
        new(3000, Goods.Of(coins: 1000)),
    ];

    public Prize DisplayedPrize => Prize.ToPrize();
}
