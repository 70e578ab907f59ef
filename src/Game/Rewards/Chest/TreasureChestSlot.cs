using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rewards;

/// <summary>Reasons for a chest: the player has reached a gold level, or collected enough stars.</summary>
public enum ChestKind { progressPrize, starPrize }

/// <summary>One prize in a chest.</summary>
/// <param name="Name">Key of the text that names the prize.</param>
public sealed record TreasureChestSlot(string Name, RewardBundle Content)
{
    /// <summary>Highest number of lives with which a player gets lives instead of a booster.</summary>
    const int FewLives = 3;

    static readonly TreasureChestSlot[] Boosters =
    [
        new("Missile", Goods.Of(rockets: 1)),
        new("Bomb", Goods.Of(bombs: 1)),
        new("RainbowBall", Goods.Of(colourBalls: 1)),
    ];
    static readonly TreasureChestSlot HalfAnHour = new("Live", Goods.Of(lifeMinutes: 30)), Lives = new("Live", Goods.Of(lives: 5));

    static TreasureChestSlot DrawCoins() => new("Coin", Goods.Of(coins: 5 * (1 + Dice.Game.Below(3))));
    static TreasureChestSlot DrawBooster() => Boosters[Dice.Game.Below(Boosters.Length)];

    /// <summary>Draws the prizes of a chest.</summary>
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

    /// <summary>Adds half an hour of unlimited lives, or replaces other lives with it.</summary>
    static void AddLives(List<TreasureChestSlot> slots)
    {
        var index = slots.FindIndex(static slot => slot.Name == HalfAnHour.Name);
        if (index >= 0) slots[index] = HalfAnHour; else slots.Add(HalfAnHour);
    }
}
