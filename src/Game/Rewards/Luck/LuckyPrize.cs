using System.Text.Json.Nodes;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rewards;

/// <summary>Something that luck may bring, and how likely that is among the others.</summary>
public sealed record LuckyPrize(PrizeKind Kind, int Count, int Weight)
{
    public string Picture => Kind switch
    {
        PrizeKind.live => "zvq_heart",
        PrizeKind.lucky_value => "icon_lucky_value",
        _ => Goods.PictureOf(Kind),
    };

    string Time => Kind == PrizeKind.live_Infinite ? GameUtils.FormatGiftTime(Count) : "";

    /// <summary>On its place: 500, 30m, ×1.</summary>
    public Prize OnPlace => new(Picture, Time != "" ? Time : Kind == PrizeKind.gold ? $"{Count}" : $"×{Count}");

    /// <summary>For the reward pop-up.</summary>
    public PrizeShowItem ToItem(int place) => new(place, Kind, Count, Picture, $"{Count}") { Label = Time };
}

/// <summary>What paid for a draw.</summary>
public enum SpinCostKind { gold, ads, ticket }

/// <summary>What luck has brought: the player has it already.</summary>
/// <param name="CoinsBefore">When it was paid for, but not given yet: from there the counter counts up.</param>
public sealed record Drawn(int Place, LuckyPrize Prize, int CoinsBefore)
{
    /// <summary>Draws one of these prizes and gives it.</summary>
    /// <param name="withAll">The events have always left out the last outcome of all: it stays so.</param>
    public static Drawn From(IReadOnlyList<LuckyPrize> prizes, ItemChangeReason reason, bool withAll = false)
    {
        var total = prizes.Sum(static prize => prize.Weight);
        var (place, roll) = (0, Dice.Game.Below(withAll ? total : total - 1));
        Log.InEditor($"仅在编辑器上输出，转盘：{roll}");
        while (roll >= prizes[place].Weight) roll -= prizes[place++].Weight;

        var player = PlayerDataManager.Instance;
        var drawn = new Drawn(place, prizes[place], player.inventory.gold);
        player.Grant(Goods.Of(drawn.Prize.Kind, drawn.Prize.Count), reason, CoinGainSource.wheel);
        return drawn;
    }

    public void Report(string name, JsonObject properties)
    {
        Log.InEditor($"仅编辑器，ta 统计，幸运转盘抽奖：{string.Concat(properties.Select(static property => $"{property.Key} {property.Value}   "))}");
        AnalyticsSdkBridge.TrackEvent(name, properties);
    }
}
