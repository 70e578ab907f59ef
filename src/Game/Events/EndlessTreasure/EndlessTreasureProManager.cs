using System.Text.Json.Nodes;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>
/// A row of gifts that are taken one after the other until Monday morning. Most are free, and now and then one has to be bought before the next can be
/// taken.
/// </summary>
public sealed class EndlessTreasureProManager() : EventManager("zvq_KeyIsValid_EndlessTreasureProManager", "zvq_KeyEndTime_EndlessTreasureProManager"), IDelivers, IOpensOnMap, IStandsOnHome
{
    const int MondayHour = 8;

    readonly Saved<int> progress = new("zvq_KeyProgress_EndlessTreasureProManager"), popCount = new("zvq_KeyPopCount_EndlessTreasureProManager");
    readonly Saved<float> payCashNum = new("zvq_KeyPayCashNum_EndlessTreasureProManager");
    readonly Saved<DateTime> startTime = new("zvq_KeyStartTime_EndlessTreasureProManager");
    /// <summary>Since the game was started: it opens by itself only once.</summary>
    bool wasSeen;

    public static EndlessTreasureProManager Instance => RunningGame.Get<EndlessTreasureProManager>();

    public static IReadOnlyList<EndlessTreasureProPrize> Stages => EndlessTreasureProPrize.Stages;

    // ---- its week: the same for all players

    protected override DateTime Now => Clock.UtcNow;
    protected override int FirstLevel => MiscConfigManager.GetEndlessTreasureUnlockLevel();

    /// <summary>It runs once a week.</summary>
    protected override Period? FindPeriod()
    {
        var daysLeft = (DayOfWeek.Monday - Now.DayOfWeek + 7) % 7;
        if (!IsEnded || daysLeft == 0 && Now.Hour < MondayHour) return null;
        var end = Now.Date.AddDays(daysLeft == 0 ? 7 : daysLeft).AddHours(MondayHour).AddSeconds(-1);
        return new(Now, Now.AddMinutes(Period.MinutesUntil(end, Now)));
    }

    public override void Begin(Period period)
    {
        base.Begin(period);
        (startTime.Value, wasSeen) = (period.Start, false);
        AdjustEventTable.TrackMoment("treasure_begun");
    }

    protected override void Reset() => (progress.Value, popCount.Value, payCashNum.Value) = (0, 0, 0);

    // ---- its gifts

    /// <summary>So many were taken; the next one has this place in the row.</summary>
    public int Progress => progress;
    /// <summary>In dollars, what the player has paid for gifts of this row.</summary>
    public float PayCashNum => payCashNum;
    public bool IsOpen => IsUnlocked && IsRunning && progress < Stages.Count;

    /// <summary>How many stages can be taken before one has to be bought.</summary>
    public int CountClaimableFreeStages() => IsOpen ? Stages.Skip(progress).TakeWhile(static stage => stage.IsFree).Count() : 0;

    /// <summary>Takes the next gift. No, if it isn't free or the time is up.</summary>
    public bool ClaimCurrentStage()
    {
        if (CountClaimableFreeStages() == 0) return false;
        Take(progress);
        return true;
    }

    /// <summary>What was paid is given in any case. If the answer came too late for its row, that one doesn't move on.</summary>
    bool IDelivers.Deliver(int productIndex)
    {
        foreach (var (place, stage) in Stages.Index())
        {
            if (stage.ProductIndex != productIndex) continue;
            var goldBefore = PlayerDataManager.Instance.inventory.gold.Value;
            if (IsRunning) payCashNum.Value += IapProductCatalog.Instance.GetDollars(productIndex);
            Take(place);
            PlayerDataManager.Instance.ShowPurchaseRewards(new(productIndex, stage.Content), goldBefore);
            return true;
        }
        return false;
    }

    void Take(int stage)
    {
        if (IsOpen && stage == progress) progress.Value++;
        Give(Stages[stage].Content, ItemChangeReason.EndlessTreasure);
        AdjustEventTable.TrackMoment("treasure_taken");
        Tell("endless_treasure_claim", new() { ["endless_treasure_reward_id"] = stage });
    }

    // ---- what reports hear

    /// <summary>The first 24 hours are day 1.</summary>
    int GetDayIndex() => IsUnlocked && IsValid ? (int)(Now - startTime).TotalDays + 1 : 0;

    void Tell(string name, JsonObject facts)
    {
        (facts["endless_treasure_days"], facts["endless_treasure_pay_amount"]) = (GetDayIndex(), (int)MathF.Round(payCashNum));
        AnalyticsSdkBridge.TrackEvent(name, facts);
    }

    /// <param name="cameByItself">The player hadn't asked for it.</param>
    public void ReportClosed(bool cameByItself) => Tell("endless_treasure_close", new()
    {
        ["endless_treasure_stages"] = Progress,
        ["endless_treasure_open_reason"] = cameByItself ? "auto" : "volunteer",
        ["endless_treasure_has_rewards"] = CountClaimableFreeStages(),
    });

    // ---- where it shows

    public void MarkSeen()
    {
        wasSeen = true;
        popCount.Value++;
    }

    IEnumerable<Occasion> IOpensOnMap.Occasions =>
        [new(nameof(EndlessTreasureProWindow), () => IsOpen && !wasSeen) { SetUp = static (window, _) => ((EndlessTreasureProWindow)window).CameByItself = true }];

    bool IStandsOnHome.IsOffer => true;
    HomeSign? IStandsOnHome.Sign => IsOpen ? new("gifts/chest", GetRemainingSeconds()) { Waiting = CountClaimableFreeStages(), WriteTime = GameUtils.FormatDaysAndHours } : null;
    void IStandsOnHome.OnTapped() => PanelHelper.ShowPanel<EndlessTreasureProWindow>();
}
