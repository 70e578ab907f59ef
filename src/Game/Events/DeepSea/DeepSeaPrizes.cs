using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Prizes at the steps of a dive, from the surface down. The table for players at higher levels has more coins.</summary>
public static class DeepSeaPrizes
{
    public const int Steps = 30;

    static readonly RewardBundle[][] Tables =
    [
        [
            Goods.Of(rockets: 2), Goods.Of(bombs: 2), Goods.Of(lifeMinutes: 15),
            .. BoostersAndCoins(maxBoosters: 4, 50, 100, 150, 200, 250, 300).Take(Steps - 3),
        ],
        [.. BoostersAndCoins(maxBoosters: 6, 50, 50, 100, 100, 150, 200, 250, 300).Take(Steps)],
        [.. BoostersAndCoins(maxBoosters: 6, 50, 100, 200, 300, 400, 500, 600).Take(Steps)],
    ];

    /// <summary>Number of the prize table, 1 to 3, for a zero-based level index.</summary>
    public static int FindTable(int level) => level switch { < 200 => 1, < 1000 => 2, _ => 3 };

    public static IReadOnlyList<RewardBundle> Table(int number) => Tables[number is 2 or 3 ? number - 1 : 0];

    /// <summary>Returns an endless sequence of prizes: boosters and coins in turn, in growing amounts.</summary>
    /// <param name="maxBoosters">Largest number of boosters in one prize.</param>
    /// <param name="coins">Amounts of coins, in order. The last one is repeated.</param>
    static IEnumerable<RewardBundle> BoostersAndCoins(int maxBoosters, params int[] coins)
    {
        PrizeKind[] boosters = [PrizeKind.prop_hammer, PrizeKind.prop_rocket_cross, PrizeKind.prop_ferrisWheel];
        for (var i = 0; ; i++)
        {
            yield return Goods.Of(boosters[i % boosters.Length], Math.Min(2 + i / boosters.Length * 2, maxBoosters));
            yield return Goods.Of(coins: coins[Math.Min(i, coins.Length - 1)]);
        }
    }
}
