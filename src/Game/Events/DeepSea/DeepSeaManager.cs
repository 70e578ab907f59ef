using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Event with a turtle that dives into the sea. Each new level that the player wins takes it one step deeper, and each step has a prize.
/// The player can end the dive at any time and claim all prizes. If he loses a level before that, the dive ends without a prize. Not
/// released yet: see <see cref="EventGate"/>.
/// </summary>
public sealed class DeepSeaManager() : DatedEventManager(
    "veko_KeyIsValid_DeepSeaManager", "veko_KeyEndTime_DeepSeaManager", "veko_KeyOpenStatus_DeepSeaManager",
    new EventDate("veko_DeepSeaManager_2023_9_1_to_9_17", new(2023, 9, 1), new(2023, 9, 17))),
    ILevelWonListener, ILevelLostListener, IStakeSource, IMapPopUpSource, ILevelEntrySource
{
    /// <summary>Coins that a dive costs after the free one of the day.</summary>
    public const int Price = 200;

    readonly Saved<int>
        progress = new("veko_KeyProgress_DeepSeaManager"),
        prizeType = new("veko_KeyPrizeType_DeepSeaManager", 1),
        freeCount = new("veko_KeyFreeCount_DeepSeaManager");
    readonly NewDay day = new("veko_KeyLastResetTime_DeepSeaManager");
    /// <summary>True if the player has started a dive and hasn't seen its window yet.</summary>
    bool isNewDive;

    public static DeepSeaManager Instance => RunningGame.Get<DeepSeaManager>();

    /// <summary>Number of steps that the turtle has reached.</summary>
    public int Progress => progress;
    /// <summary>Number of steps that the player has seen the turtle reach.</summary>
    public int ShownProgress { get; set; }
    /// <summary>Prizes of this dive, one for each step.</summary>
    public IReadOnlyList<RewardBundle> StepPrizes => DeepSeaPrizes.Table(prizeType);

    public void Load() => ShownProgress = progress;

    // ---- a dive

    protected override int FirstLevel => EventGate.UnlockLevel;
    protected override bool CanRestart => true;
    protected override void Reset() => (progress.Value, ShownProgress, isNewDive) = (0, 0, false);
    public override bool CanClaimPrize => IsValid && progress > 0;
    /// <summary>
    /// True if the turtle can't dive deeper, because it is at the bottom or the time is up. The player still has to claim the prizes.
    /// </summary>
    public bool IsDiveOver => CanClaimPrize && (progress == DeepSeaPrizes.Steps || IsEnded);

    /// <summary>False for players who have won all levels, because the turtle would never get deeper.</summary>
    public bool CanStart => !IsValid && IsUnlocked && FindPeriod() != null && PlayLevel.Find() != null;
    /// <summary>True if the player hasn't used the free dive of the day.</summary>
    public bool HasFreeDive => freeCount > 0;

    public override void ResetDaily()
    {
        MarkPastDates();
        if (IsUnlocked && FindPeriod() != null && day.Begins()) freeCount.Value = 1;
    }

    public override void Begin(Period period)
    {
        base.Begin(period);
        (prizeType.Value, isNewDive) = (DeepSeaPrizes.FindTable(ProgressManager.Instance.currentLevelIndex), true);
    }

    public bool StartFree()
    {
        if (!CanStart || !HasFreeDive) return false;
        freeCount.Value--;
        TryStart();
        return true;
    }

    /// <summary>Starts a dive for coins. Returns false if the player has too few.</summary>
    public bool StartForCoins()
    {
        if (!CanStart || !PlayerDataManager.Instance.Pay(Price, CoinCostUseType.activity, ItemChangeReason.activity)) return false;
        TryStart();
        return true;
    }

    void ILevelWonListener.OnLevelWon(int stars)
    {
        if (IsValid) progress.Value = Math.Min(progress + 1, DeepSeaPrizes.Steps);
    }

    void ILevelLostListener.OnLevelLost()
    {
        if (IsValid) End();
    }

    // ---- prizes

    /// <summary>Sum of the prizes of the first steps.</summary>
    public RewardBundle GetAccumulatedPrize(int steps) =>
        StepPrizes.Take(steps).Aggregate(new RewardBundle(), static (sum, prize) => sum + prize);

    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = GetAccumulatedPrize(progress);
        Give(prize);
        End();
        return prize;
    }

    IEnumerable<Stake> IStakeSource.GetStakes() =>
        GetAccumulatedPrize(progress).ToPrizes().Select(static prize => new Stake(StakeKind.prize, prize.Picture, prize.Count));

    // ---- on the map and before a level

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
    [
        new(nameof(DeepSeaWindow), () => IsDiveOver),
        new(nameof(DeepSeaStartWindow), () => CanStart && HasFreeDive && ActivityEntryWidget.IsOpenFor(Festival.Harbour)),
        new("DeepSeaStarted", () => isNewDive),
    ];

    string ILevelEntrySource.Picture => "deep-sea/entry";

    public void OnTapped()
    {
        if (IsValid) PanelHelper.ShowPanel<DeepSeaWindow>();
        else if (CanStart) PanelHelper.ShowPanel<DeepSeaStartWindow>(window => window.SetOnClosed(ShowNewDive));
        else if (!EventGate.TellIfLocked()) PanelHelper.ShowPanel<DeepSeaNoticeWindow>();
    }

    /// <summary>Opens the window of the dive if the player has just started one.</summary>
    void ShowNewDive()
    {
        if (isNewDive) PanelHelper.ShowPanel<DeepSeaWindow>();
    }

    public void MarkSeen() => isNewDive = false;
}
