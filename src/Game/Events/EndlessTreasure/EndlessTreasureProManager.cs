using System.Text.Json.Nodes;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>
/// Weekly event with a row of gifts, which the player takes one after the other. Most gifts are free, the others have to be bought, and
/// none can be skipped. The event ends on Monday morning.
/// </summary>
public sealed class EndlessTreasureProManager() : EventManager(
    "zvq_KeyIsValid_EndlessTreasureProManager", "zvq_KeyEndTime_EndlessTreasureProManager"),
    IProductDeliverer, IMapPopUpSource, IHomeEntrySource
{
    /// <summary>Hour of the day at which the event ends on Monday, in universal time.</summary>
    const int MondayHour = 8;

    readonly Saved<int>
        progress = new("zvq_KeyProgress_EndlessTreasureProManager"),
        popCount = new("zvq_KeyPopCount_EndlessTreasureProManager");
    readonly Saved<float> payCashNum = new("zvq_KeyPayCashNum_EndlessTreasureProManager");
    readonly Saved<DateTime> startTime = new("zvq_KeyStartTime_EndlessTreasureProManager");
    /// <summary>
    /// True if the player has seen the window since the game was started or the event began. It opens by itself only once.
    /// </summary>
    bool wasSeen;

    public static EndlessTreasureProManager Instance => RunningGame.Get<EndlessTreasureProManager>();

    public static IReadOnlyList<EndlessTreasureProPrize> Stages => EndlessTreasureProPrize.Stages;

    // ---- when it runs: the same for all players

    protected override DateTime Now => Clock.UtcNow;
    protected override int FirstLevel => MiscConfigManager.GetEndlessTreasureUnlockLevel();

    /// <summary>Returns the time from now until next Monday morning. The event can begin on any day, but only once a week.</summary>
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

    // ---- gifts

    /// <summary>Number of gifts taken, which is also the index of the next one.</summary>
    public int Progress => progress;
    /// <summary>Dollars that the player has paid for gifts since the event began.</summary>
    public float PayCashNum => payCashNum;
    public bool IsOpen => IsUnlocked && IsRunning && progress < Stages.Count;

    /// <summary>Number of free gifts that can be taken before one has to be bought.</summary>
    public int CountClaimableFreeStages() => IsOpen ? Stages.Skip(progress).TakeWhile(static stage => stage.IsFree).Count() : 0;

    /// <summary>Takes the next gift. Returns false if it isn't free or the time is up.</summary>
    public bool ClaimCurrentStage()
    {
        if (CountClaimableFreeStages() == 0) return false;
        Take(progress);
        return true;
    }

    /// <summary>
    /// Gives the player a gift that he has bought. If the event ended before the store confirmed the purchase, he still gets the gift, but
    /// the row of the new week doesn't advance.
    /// </summary>
    bool IProductDeliverer.Deliver(int productIndex)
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
        Track("endless_treasure_claim", new() { ["endless_treasure_reward_id"] = stage });
    }

    // ---- analytics

    /// <summary>Days since the event began, counted from 1; 0 if it doesn't run.</summary>
    int GetDayIndex() => IsUnlocked && IsValid ? (int)(Now - startTime).TotalDays + 1 : 0;

    void Track(string name, JsonObject parameters)
    {
        (parameters["endless_treasure_days"], parameters["endless_treasure_pay_amount"]) = (GetDayIndex(), (int)MathF.Round(payCashNum));
        AnalyticsSdkBridge.TrackEvent(name, parameters);
    }

    /// <param name="openedAutomatically">False if the player opened the window by a tap.</param>
    public void ReportClosed(bool openedAutomatically) => Track("endless_treasure_close", new()
    {
        ["endless_treasure_stages"] = Progress,
        ["endless_treasure_open_reason"] = openedAutomatically ? "auto" : "volunteer",
        ["endless_treasure_has_rewards"] = CountClaimableFreeStages(),
    });

    // ---- on the map

    public void MarkSeen()
    {
        wasSeen = true;
        popCount.Value++;
    }

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
    [
        new(nameof(EndlessTreasureProWindow), () => IsOpen && !wasSeen)
        {
            SetUp = static (window, _) => ((EndlessTreasureProWindow)window).OpenedAutomatically = true,
        },
    ];

    bool IHomeEntrySource.IsOffer => true;
    HomeSign? IHomeEntrySource.Sign => !IsOpen ? null : new("gifts/chest", GetRemainingSeconds())
    {
        BadgeCount = CountClaimableFreeStages(), FormatTime = GameUtils.FormatTimeLeftWithHours,
    };
    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<EndlessTreasureProWindow>();
}
