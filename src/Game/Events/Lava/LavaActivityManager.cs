using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Daily event: players who win seven levels in a row cross the lava, and share a thousand coins.
/// After a lost run the player has to wait before starting another one.
/// </summary>
public sealed partial class LavaActivityManager() : EventManager("_KeyIsValid_LavaActivityManager", "_KeyEndTime_LavaActivityManager"),
    ILevelWonListener, ILevelLostListener, IMapPopUpSource, IHomeEntrySource
{
    public const int Stages = 7;
    public const int SharedCoins = 1000;
    const int PauseMinutes = 30;

    readonly Saved<bool> hasRun = new("_KeyIsStart_LavaActivityManager"), hasFailed = new("_KeyIsFail_LavaActivityManager"),
        hasClaimedPrize = new("_KeyHasReceivePrize_LavaActivityManager"), isGuideShown = new("_KeyHasGuide_LavaActivityManager");
    readonly Saved<int> progress = new("_KeyProgress_LavaActivityManager"), startCount = new("_KeyStartCount_LavaActivityManager");
    readonly Saved<DateTime> pauseStart = new("_KeyCDTime_LavaActivityManager");
    bool startWasOffered;
    /// <summary>True until the other participants of a new run have been shown.</summary>
    bool runIsNew;

    public static LavaActivityManager Instance => RunningGame.Get<LavaActivityManager>();

    /// <summary>Levels won in this run. Once the player has seen a loss, it also counts the lost level.</summary>
    public int Progress => progress;
    /// <summary>Progress that the window has already shown. When the window opens, it animates the levels played after that.</summary>
    public int ShownProgress { get; set; }
    /// <summary>True after a lost level, until the next run begins.</summary>
    public bool HasFailed => hasFailed;

    public void Load() => ShownProgress = progress;

    /// <summary>Returns true only once for each player: the guide is shown on the first visit.</summary>
    public bool TryBeginGuide() => !isGuideShown && (isGuideShown.Value = true);

    protected override int FirstLevel => 25;

    protected override int MaxDays => 1;
    protected override Period? FindPeriod() => Period.UntilMidnight(Now);

    protected override void Reset()
    {
        (hasRun.Value, hasFailed.Value, hasClaimedPrize.Value, progress.Value, startCount.Value) = (false, false, false, 0, 0);
        (startWasOffered, runIsNew, ShownProgress) = (false, false, 0);
    }

    // ---- a run

    public void StartRun()
    {
        if (!IsUnlocked || !IsRunning || hasRun || hasClaimedPrize || GetCooldownSeconds() > 0) return;
        (hasRun.Value, hasFailed.Value, progress.Value, ShownProgress, runIsNew) = (true, false, 0, 0, true);
        startCount.Value++;
        DrawEntrants();
        Report("marsh_join", new() { ["marsh_join_num"] = startCount.Value });
    }

    bool IsRunActive => IsUnlocked && IsValid && hasRun && !hasFailed && progress < Stages;

    void ILevelWonListener.OnLevelWon(int stars)
    {
        if (!IsRunActive) return;
        progress.Value++;
        Report("marsh_pass", BuildFacts(progress - 1));
    }

    void ILevelLostListener.OnLevelLost()
    {
        if (!IsRunActive) return;
        hasFailed.Value = true;
        Report("marsh_fail", BuildFacts(progress));
    }

    /// <summary>Called when the player sees the loss. Ends the run, and starts the waiting time.</summary>
    public void ApplyFailure()
    {
        if (!hasRun || !hasFailed) return;
        (hasRun.Value, startWasOffered, pauseStart.Value) = (false, false, Clock.Now);
        progress.Value++;
    }

    /// <summary>
    /// Seconds until the player may start the next run; −1 if there is no need to wait. A remaining time longer than the whole waiting time
    /// can only come from a changed clock, and is ignored.
    /// </summary>
    public int GetCooldownSeconds()
    {
        var remaining = pauseStart.Value.AddMinutes(PauseMinutes) - Clock.Now;
        return remaining < TimeSpan.Zero || remaining > TimeSpan.FromMinutes(PauseMinutes) ? -1 : (int)remaining.TotalSeconds;
    }

    bool CooldownOutlastsEvent => Now.AddSeconds(GetCooldownSeconds()) >= EndTime;

    // ---- prize

    public override bool CanClaimPrize => IsUnlocked && IsValid && hasRun && !hasFailed && progress >= Stages && !hasClaimedPrize;

    /// <summary>Coins for each winner, rounded up.</summary>
    public int Share => (SharedCoins + Winners.Count - 1) / Winners.Count;

    /// <summary>Gives the player's share, and returns the number of coins; 0 if there is nothing to claim.</summary>
    public int ClaimPrize()
    {
        if (!CanClaimPrize) return 0;
        var coins = Share;
        (hasClaimedPrize.Value, hasRun.Value) = (true, false);
        Give(Goods.Of(coins: coins), ItemChangeReason.LavaActivity);
        var facts = BuildFacts(Stages - 1);
        facts["marsh_win_coins"] = coins;
        Report("marsh_win", facts);
        return coins;
    }

    // ---- on the map and the home screen

    /// <summary>True from the start of a run until the player has seen how it ended.</summary>
    public bool IsStarted => IsValid && hasRun;

    bool MayInvite => IsRunning && !hasRun && !hasClaimedPrize && !startWasOffered && GetCooldownSeconds() < 0;

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
    [
        new(nameof(LavaActivityWindow), () => IsValid && hasRun && (hasFailed || CanClaimPrize)),
        new(nameof(LavaActivityStartWindow), () => MayInvite) { Before = () => startWasOffered = true },
        new(nameof(LavaStartedWindow), () => runIsNew) { Before = () => runIsNew = false, After = OpenRun },
    ];

    HomeSign? IHomeEntrySource.Sign => IsValid && !hasClaimedPrize && (hasRun || !CooldownOutlastsEvent)
        ? new("ui/event-lava", GetCooldownSeconds() is > 0 and var pause ? pause : GetRemainingSeconds()) { HasAlert = CanClaimPrize }
        : null;

    public void OnTapped()
    {
        if (hasRun) OpenRun(); else PanelHelper.ShowPanel<LavaActivityStartWindow>(window => window.SetOnClosed(ShowEntrants));
    }

    /// <summary>Called when the invitation closes. Shows the other participants if the player has started a run.</summary>
    void ShowEntrants()
    {
        if (!runIsNew) return;
        runIsNew = false;
        PanelHelper.ShowPanel<LavaStartedWindow>(static window => window.SetOnClosed(OpenRun));
    }

    static void OpenRun() => PanelHelper.ShowPanel<LavaActivityWindow>();
}
