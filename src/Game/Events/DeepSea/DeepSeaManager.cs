using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// A turtle dives, one step deeper with each new level, and finds a prize at each step. The player may take them all at any time, which ends the dive.
/// Who loses a level before has nothing.
/// </summary>
public sealed class DeepSeaManager() : DatedEventManager(
    "veko_KeyIsValid_DeepSeaManager", "veko_KeyEndTime_DeepSeaManager", "veko_KeyOpenStatus_DeepSeaManager",
    new EventDate("veko_DeepSeaManager_2023_9_1_to_9_17", new(2023, 9, 1), new(2023, 9, 17))),
    IWinsWithLevel, ILosesWithLevel, IHasStakes, IOpensOnMap, IStandsBeforeLevel
{
    public const int Price = 200;

    readonly Saved<int> progress = new("veko_KeyProgress_DeepSeaManager"), prizeType = new("veko_KeyPrizeType_DeepSeaManager", 1), freeCount = new("veko_KeyFreeCount_DeepSeaManager");
    readonly NewDay day = new("veko_KeyLastResetTime_DeepSeaManager");
    bool diveIsNew;

    public static DeepSeaManager Instance => RunningGame.Get<DeepSeaManager>();

    /// <summary>Steps that the turtle has reached.</summary>
    public int Progress => progress;
    /// <summary>The step at which the player has last seen the turtle.</summary>
    public int ShownProgress { get; set; }
    /// <summary>What lies at each step of this dive.</summary>
    public IReadOnlyList<RewardBundle> StepPrizes => DeepSeaPrizes.Table(prizeType);

    public void Load() => ShownProgress = progress;

    // ---- a dive

    protected override int FirstLevel => EventGate.From(0);
    protected override bool BeginsOften => true;
    protected override void Reset() => (progress.Value, ShownProgress, diveIsNew) = (0, 0, false);
    public override bool CanClaimPrize => IsValid && progress > 0;
    /// <summary>There is no way on: the turtle is at the bottom, or the time is up.</summary>
    public bool IsDiveOver => CanClaimPrize && (progress == DeepSeaPrizes.Steps || IsEnded);

    public bool CanStart => !IsValid && IsUnlocked && FindPeriod() != null;
    /// <summary>The first dive of a day costs nothing.</summary>
    public bool IsFree => freeCount > 0;

    public override void ResetDaily()
    {
        MarkPastDates();
        if (IsUnlocked && FindPeriod() != null && day.Begins()) freeCount.Value = 1;
    }

    public override void Begin(Period period)
    {
        base.Begin(period);
        (prizeType.Value, diveIsNew) = (DeepSeaPrizes.FindTable(ProgressManager.Instance.currentLevelIndex), true);
    }

    public bool StartFree()
    {
        if (!CanStart || !IsFree) return false;
        freeCount.Value--;
        TryStart();
        return true;
    }

    /// <summary>Starts a dive for coins. No, if the player has too few.</summary>
    public bool StartForCoins()
    {
        if (!CanStart || !PlayerDataManager.Instance.Pay(Price, CoinCostUseType.activity, ItemChangeReason.activity)) return false;
        TryStart();
        return true;
    }

    void IWinsWithLevel.OnLevelWon(int stars)
    {
        if (IsValid) progress.Value = Math.Min(progress + 1, DeepSeaPrizes.Steps);
    }

    void ILosesWithLevel.OnLevelLost()
    {
        if (IsValid) End();
    }

    // ---- its treasure

    /// <summary>Everything down to a step.</summary>
    public RewardBundle GetAccumulatedPrize(int steps) => StepPrizes.Take(steps).Aggregate(new RewardBundle(), static (sum, prize) => sum + prize);

    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = GetAccumulatedPrize(progress);
        Give(prize);
        End();
        return prize;
    }

    IEnumerable<Stake> IHasStakes.GetStakes() => GetAccumulatedPrize(progress).ToPrizes().Select(static prize => new Stake(StakeKind.prize, prize.Picture, prize.Count));

    // ---- where it shows

    IEnumerable<Occasion> IOpensOnMap.Occasions =>
    [
        new(nameof(DeepSeaWindow), () => IsDiveOver),
        new(nameof(DeepSeaStartWindow), () => CanStart && IsFree && ActivityEntryWidget.IsOpenFor(Festival.Harbour)),
        new("DeepSeaStarted", () => diveIsNew),
    ];

    string IStandsBeforeLevel.Picture => "deep-sea/entry";

    public void OnTapped()
    {
        if (IsValid) PanelHelper.ShowPanel<DeepSeaWindow>();
        else if (CanStart) PanelHelper.ShowPanel<DeepSeaStartWindow>(window => window.SetOnClosed(GoOn));
        else PanelHelper.ShowPanel<DeepSeaNoticeWindow>();
    }

    /// <summary>Shows a player who has started a dive how it begins.</summary>
    void GoOn()
    {
        if (diveIsNew) PanelHelper.ShowPanel<DeepSeaWindow>();
    }

    public void MarkSeen() => diveIsNew = false;
}
