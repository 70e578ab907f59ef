using System.Text.Json.Nodes;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rewards;

/// <summary>A prize that can be drawn, with its weight relative to the other prizes.</summary>
public sealed record LuckyPrize(PrizeKind Kind, int Count, int Weight)
{
    public string Picture => Kind switch
    {
        PrizeKind.live => "zvq_heart",
        PrizeKind.lucky_value => "icon_lucky_value",
        _ => Goods.PictureOf(Kind),
    };

    string Time => Kind == PrizeKind.live_Infinite ? GameUtils.FormatGiftTime(Count) : "";

    /// <summary>The prize as shown on the wheel: "500", "30m" or "×1".</summary>
    public Prize OnPlace => new(Picture, Time != "" ? Time : Kind == PrizeKind.gold ? $"{Count}" : $"×{Count}");

    /// <summary>Converts the prize for the reward pop-up.</summary>
    public PrizeShowItem ToItem(int place) => new(place, Kind, Count, Picture, $"{Count}") { Label = Time };
}

/// <summary>Means of payment for a draw.</summary>
public enum SpinCostKind { gold, ads, ticket }

/// <summary>Result of a draw. The prize has been granted already.</summary>
/// <param name="CoinsBefore">Number of coins after the payment and before the prize. The coin counter counts up from it.</param>
public sealed record Drawn(int Place, LuckyPrize Prize, int CoinsBefore)
{
    /// <summary>Draws one of the prizes and grants it.</summary>
    /// <param name="withAll">
    /// If false, the highest random value is left out, which makes the last prize a little less likely. Events have always worked this way.
    /// </param>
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
