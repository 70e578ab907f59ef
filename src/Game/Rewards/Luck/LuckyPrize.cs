using System.Text.Json.Nodes;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rewards;

/// <summary>A prize that can be drawn, with its weight relative to the other prizes.</summary>
public sealed record LuckyPrize(PrizeKind Kind, int Count, int Weight)
{
    public string Picture => Kind switch
    {
        PrizeKind.lucky_value => "icon_lucky_value",
        _ => Goods.PictureOf(Kind),
    };

    /// <summary>Duration of unlimited lives; empty for other prizes.</summary>
    string Duration => Kind == PrizeKind.live_Infinite ? GameUtils.FormatGiftTime(Count) : "";

    /// <summary>Converts the prize for the wheel, where its text is "500", "30m" or "×1".</summary>
    public Prize ToPrize() => new(Picture, Duration != "" ? Duration : $"{(Kind == PrizeKind.gold ? "" : "×")}{new Amount(Count)}");

    /// <summary>Converts the prize for the reward pop-up.</summary>
    public PrizeShowItem ToItem(int place) => new(place, Kind, Count, Picture, $"{new Amount(Count)}") { Label = Duration };
}

/// <summary>Means of payment for a draw.</summary>
public enum SpinCostKind { gold, ads, ticket }

/// <summary>Result of a draw. The prize has been granted already.</summary>
/// <param name="CoinsBefore">Number of coins after the payment and before the prize. The coin counter counts up from it.</param>
public sealed record DrawResult(int Place, LuckyPrize Prize, int CoinsBefore)
{
    /// <summary>Draws one of the prizes and grants it.</summary>
    /// <param name="isExact">
    /// If false, the last prize is a little less likely than its weight says, because the highest random value is never drawn.
    /// The events keep these chances, which they have had from the beginning.
    /// </param>
    public static DrawResult Draw(IReadOnlyList<LuckyPrize> prizes, ItemChangeReason reason, bool isExact = false)
    {
        var total = prizes.Sum(static prize => prize.Weight);
        var (place, roll) = (0, Dice.Game.Below(isExact ? total : total - 1));
        Log.InEditor($"仅在编辑器上输出，转盘：{roll}");
        while (roll >= prizes[place].Weight) roll -= prizes[place++].Weight;

        var player = PlayerDataManager.Instance;
        var drawn = new DrawResult(place, prizes[place], player.inventory.gold);
        player.Grant(Goods.Of(drawn.Prize.Kind, drawn.Prize.Count), reason, CoinGainSource.wheel);
        return drawn;
    }

    public void Report(string name, JsonObject properties)
    {
        Log.InEditor($"仅编辑器，ta 统计，幸运转盘抽奖：{string.Concat(properties.Select(static property => $"{property.Key} {property.Value}   "))}");
        AnalyticsSdkBridge.TrackEvent(name, properties);
    }
}
