using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// A cherry tree with five boughs. For each of them something is collected on the board, one bough a day at most, and a video doubles its prize. It
/// keeps the name of the snowman who was built like that before. It waits for its spring.
/// </summary>
public sealed class Snowman2021Manager() : DatedEventManager(
    "veko_KeyIsValid_Snowman2021Manager", "veko_KeyEndTime_Snowman2021Manager", "veko_KeyOpenStatus_Snowman2021Manager",
    new EventDate("veko_Snowman_2023_4_7_To_4_23", new(2023, 4, 7), new(2023, 4, 23))), IHearsBoard, IWinsWithLevel, IShowsGain, IStandsBeforeLevel
{
    readonly Saved<int> curStage = new("veko_KeyCurStage_Sakura20220302"), progressInCurStage = new("veko_KeyProgressInCurStage_Snowman2021Manager");
    readonly Saved<bool> hasGetPrize = new("veko_KeyCurStageReceivePrize_Sakura20220302");
    /// <summary>When the stage was completed.</summary>
    readonly Saved<DateTime> completedTime = new("veko_KeyCompletedTime_Snowman2021Manager");
    readonly StageReports reports = new("veko_KeyStartTime_Snowman2021Manager", new("veko_KeyPopCount_Snowman2021Manager", "veko_KeyLastPopResetTime_Snowman2021Manager"));
    readonly LevelGain gain = new();
    /// <summary>It was claimed just now; the same once more may follow.</summary>
    RewardBundle? lastPrize;

    public static Snowman2021Manager Instance => RunningGame.Get<Snowman2021Manager>();

    // ---- its time

    protected override int FirstLevel => EventGate.From(0);
    protected override Period? FindPeriod() => IRunsAlone.Any ? null : base.FindPeriod();
    protected override void Reset() => BeginStage(0);

    public override void Begin(Period period)
    {
        base.Begin(period);
        reports.Clear();
        AdjustEventTable.TrackMoment("cherry_tree_started");
    }

    public override void ResetDaily()
    {
        if (IsUnlocked && IsValid && !IsDone) reports.BeginDay();
    }

    // ---- its stages

    /// <summary>Counted from 0.</summary>
    public int CurStage => curStage;
    public Snowman2021Stage Stage => Snowman2021Stage.All[Math.Clamp(curStage, 0, Snowman2021Stage.All.Count - 1)];
    public int ProgressInCurStage => Math.Min(progressInCurStage, Stage.Target);
    public bool IsCompleted => progressInCurStage >= Stage.Target;
    public bool HasGetPrize => hasGetPrize;
    /// <summary>The last prize is taken.</summary>
    public bool IsDone => hasGetPrize && curStage >= Snowman2021Stage.All.Count - 1;

    void BeginStage(int stage)
    {
        (curStage.Value, progressInCurStage.Value, hasGetPrize.Value) = (stage, 0, false);
        reports.BeginStage();
    }

    /// <summary>The next one begins on another day. Yes, if it did.</summary>
    public bool AdvanceStage()
    {
        if (!IsUnlocked || !IsValid || !hasGetPrize || IsDone || Now < completedTime || Now.Date == completedTime.Value.Date) return false;
        BeginStage(curStage + 1);
        return true;
    }

    public override bool CanClaimPrize => IsUnlocked && IsValid && IsCompleted && !hasGetPrize;

    public RewardBundle ClaimStagePrize()
    {
        if (!CanClaimPrize) return new();
        lastPrize = Stage.Prize;
        hasGetPrize.Value = true;
        Give(lastPrize);
        reports.OnClaimed(curStage);
        return lastPrize;
    }

    /// <summary>For a video, once for each prize, and without its coins. Tells what there is of it now in all.</summary>
    public RewardBundle ClaimStagePrizeAgain()
    {
        if (lastPrize is not { } prize) return new();
        lastPrize = null;
        Give(prize with { gold = 0 });
        return prize with
        {
            infiniteMinutesAdded = 2 * prize.infiniteMinutesAdded, preProp1Minutes = 2 * prize.preProp1Minutes, preProp2Minutes = 2 * prize.preProp2Minutes, preProp3Minutes = 2 * prize.preProp3Minutes,
        };
    }

    // ---- what is collected for them

    CollectTipKind Wanted => IsUnlocked && IsValid && !IsCompleted ? Stage.Kind : CollectTipKind.none;

    void IHearsBoard.OnLevelLoaded() => gain.Clear();
    void IHearsBoard.OnCleared(EItemType type, EColorType colour, int x, int y) => gain.Collect(CollectTipKinds.Of(type, colour), Wanted, x, y);

    void IWinsWithLevel.OnLevelWon(int stars)
    {
        if (!IsValid || gain.Count == 0) return;
        var wasCompleted = IsCompleted;
        progressInCurStage.Value += gain.Count;
        if (!IsCompleted || wasCompleted) return;
        completedTime.Value = Now;
        reports.OnFinished(curStage);
    }

    Node? IShowsGain.ShowGain() => gain.Count > 0 ? new SnowmanVictoryWidget(Stage, gain.Count, progressInCurStage) : null;

    /// <summary>Counts that its window was shown.</summary>
    public void CountPop() => reports.OnShown(curStage);

    // ---- before a level

    string IStandsBeforeLevel.Picture => "cherry/entry";
    void IStandsBeforeLevel.OnTapped() => PanelHelper.ShowPanel<Snowman2021Window>();
}
