using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>Twelve prizes around a chest. Some are luck: with enough of it the chest opens.</summary>
public sealed class LuckTreasureBoxManager() : LuckEventManager(
    "zvq_Key*_LuckTreasureBoxManager", new("zvq_LuckTreasureBoxManager_2023_3_3_to_3_19", new(2023, 3, 3), new(2023, 3, 19))), IStandsBeforeLevel
{
    /// <summary>What the chest asks for, and what is in it: as many coins, and as many points of the collection.</summary>
    public const int BigPrize = 1000;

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
    /// <summary>Draws since the last big prize, and how many of those there were.</summary>
    readonly Saved<int> lotteryNumber = new("zvq_KeyLotteryNumber_LuckTreasureBoxManager"), bigPrizeNum = new("zvq_KeyBigPrizeNum_LuckTreasureBoxManager");

    public static LuckTreasureBoxManager Instance => RunningGame.Get<LuckTreasureBoxManager>();

    public override IReadOnlyList<LuckyPrize> Prizes => Ring;
    public override VideoPlacement Placement => VideoPlacement.luck_box;
    protected override ItemChangeReason Reason => ItemChangeReason.LuckTreasureBox;
    /// <summary>Luck stays for the next time.</summary>
    protected override void Reset()
    {
        base.Reset();
        lotteryNumber.Value = bigPrizeNum.Value = 0;
    }

    public int LuckyValue => luckyValue;

    protected override Drawn Draw(SpinCostKind cost)
    {
        var drawn = base.Draw(cost);
        if (drawn.Prize.Kind == PrizeKind.lucky_value) luckyValue.Value += drawn.Prize.Count;
        lotteryNumber.Value++;
        drawn.Report("treasure_chest_act", new()
        {
            ["coin_use"] = cost == SpinCostKind.gold ? 1 : 0, ["video_use"] = cost == SpinCostKind.ads ? 1 : 0, ["get_rewards"] = $"{drawn.Prize.Kind} {drawn.Prize.Count}",
        });
        return drawn;
    }

    /// <summary>Gives the big prize. No, if the player hasn't enough luck yet.</summary>
    public bool ClaimBigPrize()
    {
        if (luckyValue < BigPrize) return false;
        PlayerDataManager.Instance.Grant(Goods.Of(coins: BigPrize), Reason, CoinGainSource.wheel);
        CollectActivityManager.Instance.AddProgress(BigPrize);
        luckyValue.Value -= BigPrize;
        bigPrizeNum.Value++;
        AnalyticsSdkBridge.TrackEvent("treasure_get", new() { ["lottery_number"] = lotteryNumber.Value, ["treasure_num"] = bigPrizeNum.Value });
        lotteryNumber.Value = 0;
        return true;
    }

    // ---- where it shows

    string IStandsBeforeLevel.Picture => "ui/chest-gold";

    void IStandsBeforeLevel.OnTapped()
    {
        if (!EventGate.Refuses()) PanelHelper.ShowPanel<LuckTreasureBoxWindow>();
    }
}
