using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rewards;

/// <summary>What a chest is for: the way to the next gold level, or stars that were collected.</summary>
public enum ChestKind { progressPrize, starPrize }

/// <summary>One thing out of a chest.</summary>
/// <param name="Name">The key of the text that names it.</param>
public sealed record TreasureChestSlot(string Name, RewardBundle Content)
{
    const int FewLives = 3;

    static readonly TreasureChestSlot[] Boosters = [new("Missile", Goods.Of(rockets: 1)), new("Bomb", Goods.Of(bombs: 1)), new("RainbowBall", Goods.Of(colourBalls: 1))];
    static readonly TreasureChestSlot HalfAnHour = new("Live", Goods.Of(lifeMinutes: 30)), Lives = new("Live", Goods.Of(lives: 5));

    static TreasureChestSlot DrawCoins() => new("Coin", Goods.Of(coins: 5 * (1 + Dice.Game.Below(3))));
    static TreasureChestSlot DrawBooster() => Boosters[Dice.Game.Below(Boosters.Length)];

    public static IReadOnlyList<TreasureChestSlot> Roll(ChestKind kind)
    {
        var player = PlayerDataManager.Instance;
        List<TreasureChestSlot> slots = kind switch
        {
            ChestKind.starPrize when player.inventory.live <= FewLives && player.GetInfiniteLifeMinutesLeft() == 0 => [Lives, DrawCoins()],
            ChestKind.progressPrize when player.inventory.hasGetProgressPrize == 0 => [DrawCoins(), DrawBooster(), HalfAnHour],
            _ => [DrawCoins(), DrawBooster()],
        };
        if (FeatureAndStrategyManager.Instance.HasActiveStrategy(StrategyId.live_30_minute)) AddLives(slots);
        return slots;
    }

    /// <summary>Some players always find half an hour of them.</summary>
    static void AddLives(List<TreasureChestSlot> slots)
    {
        if (slots.FindIndex(static slot => slot.Name == HalfAnHour.Name) is >= 0 and var place) slots[place] = HalfAnHour; else slots.Add(HalfAnHour);
    }
}
