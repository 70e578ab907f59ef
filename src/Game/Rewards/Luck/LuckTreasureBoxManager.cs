using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>
/// An event with twelve prizes around a chest. Some prizes are lucky points; with enough of them, the player can open the chest.
/// </summary>
public sealed class LuckTreasureBoxManager() : LuckEventManager("zvq_Key*_LuckTreasureBoxManager", Date), ILevelEntrySource
{
    /// <summary>
    /// Number of lucky points that open the chest. The chest contains the same number of coins, and of points for the collecting event.
    /// </summary>
    public const int BigPrize = 1000;

    static readonly EventDate Date = new("zvq_LuckTreasureBoxManager_2023_3_3_to_3_19", new(2023, 3, 3), new(2023, 3, 19));

    static readonly LuckyPrize[] Ring =
    [
        new(PrizeKind.lucky_value, 100, Weight: 30),
        new(PrizeKind.prop_RandomPosRocket, 2, Weight: 30),
        new(PrizeKind.prop_hammer, 1, Weight: 20),
        new(PrizeKind.lucky_value, 200, Weight: 20),
        new(PrizeKind.live, 3, Weight: 30),
        new(PrizeKind.prop_ferrisWheel, 1, Weight: 20),
        new(PrizeKind.lucky_value, 1000, Weight: 3),
        new(PrizeKind.live_Infinite, 30, Weight: 20),
        new(PrizeKind.prop_RandomPosBomb, 2, Weight: 30),
        new(PrizeKind.lucky_value, 500, Weight: 5),
        new(PrizeKind.prop_rocket_cross, 1, Weight: 20),
        new(PrizeKind.prop_RandomPosBall, 2, Weight: 30),
    ];

    readonly Saved<int> luckyValue = new("zvq_KeyLuckyValue_LuckTreasureBoxManager");
    /// <summary>Number of draws since the chest was last opened, and how many times it was opened.</summary>
    readonly Saved<int> lotteryNumber = new("zvq_KeyLotteryNumber_LuckTreasureBoxManager");
    readonly Saved<int> bigPrizeNum = new("zvq_KeyBigPrizeNum_LuckTreasureBoxManager");

    public static LuckTreasureBoxManager Instance => RunningGame.Get<LuckTreasureBoxManager>();

    public override IReadOnlyList<LuckyPrize> Prizes => Ring;
    public override VideoPlacement Placement => VideoPlacement.luck_box;
    protected override ItemChangeReason Reason => ItemChangeReason.LuckTreasureBox;

    /// <summary>Resets the counts of one run. The player keeps the lucky points for the next run.</summary>
    protected override void Reset()
    {
        base.Reset();
        lotteryNumber.Value = bigPrizeNum.Value = 0;
    }

    /// <summary>Number of lucky points that the player has.</summary>
    public int LuckyValue => luckyValue;

    protected override DrawResult Draw(SpinCostKind cost)
    {
        var drawn = base.Draw(cost);
        if (drawn.Prize.Kind == PrizeKind.lucky_value) luckyValue.Value += drawn.Prize.Count;
        lotteryNumber.Value++;
        drawn.Report("treasure_chest_act", new()
        {
            ["coin_use"] = cost == SpinCostKind.gold ? 1 : 0,
            ["video_use"] = cost == SpinCostKind.ads ? 1 : 0,
            ["get_rewards"] = $"{drawn.Prize.Kind} {drawn.Prize.Count}",
        });
        return drawn;
    }

    /// <summary>Grants the contents of the chest. Returns false if the player has too few lucky points.</summary>
    public bool ClaimBigPrize()
    {
        if (luckyValue < BigPrize) return false;
        PlayerDataManager.Instance.Grant(Goods.Of(coins: BigPrize), Reason, CoinGainSource.wheel);
        CollectActivityManager.Instance.AddProgress(BigPrize);
        luckyValue.Value -= BigPrize;
        bigPrizeNum.Value++;
        AnalyticsSdkBridge.TrackEvent("treasure_get", new()
        {
            ["lottery_number"] = lotteryNumber.Value, ["treasure_num"] = bigPrizeNum.Value,
        });
        lotteryNumber.Value = 0;
        return true;
    }

    // ---- above the goals of a level

    string ILevelEntrySource.Picture => "ui/chest-gold";

    void ILevelEntrySource.OnTapped()
    {
        if (!EventGate.TellIfLocked()) PanelHelper.ShowPanel<LuckTreasureBoxWindow>();
    }
}
