using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Cherry blossom event. It has five stages, one for each branch of a tree. In each stage players collect pieces of one kind for a prize,
/// which a video doubles, except for its coins. They can complete one stage a day. Not released yet: see <see cref="EventGate"/>. The class
/// is named after an earlier event with the same rules, in which players built a snowman.
/// </summary>
public sealed class Snowman2021Manager() : DatedEventManager(
    "veko_KeyIsValid_Snowman2021Manager", "veko_KeyEndTime_Snowman2021Manager", "veko_KeyOpenStatus_Snowman2021Manager",
    new EventDate("veko_Snowman_2023_4_7_To_4_23", new(2023, 4, 7), new(2023, 4, 23))),
    IBoardListener, ILevelWonListener, IVictoryAnimation, ILevelEntrySource
{
    readonly Saved<int>
        curStage = new("veko_KeyCurStage_Sakura20220302"),
        progressInCurStage = new("veko_KeyProgressInCurStage_Snowman2021Manager");
    readonly Saved<bool> isPrizeClaimed = new("veko_KeyCurStageReceivePrize_Sakura20220302");
    /// <summary>When the current stage was completed.</summary>
    readonly Saved<DateTime> completedTime = new("veko_KeyCompletedTime_Snowman2021Manager");
    readonly StageReports reports = new(
        "veko_KeyStartTime_Snowman2021Manager",
        new("veko_KeyPopCount_Snowman2021Manager", "veko_KeyLastPopResetTime_Snowman2021Manager"));
    readonly LevelGain gain = new("gain_Snowman2021Manager");
    /// <summary>Claimed prize that a video can still double.</summary>
    RewardBundle? prizeToDouble;

    public static Snowman2021Manager Instance => RunningGame.Get<Snowman2021Manager>();

    // ---- when it runs

    protected override int FirstLevel => EventGate.UnlockLevel;
    protected override Period? FindPeriod() => IExclusiveEvent.Any ? null : base.FindPeriod();
    protected override void Reset() => BeginStage(0);

    public override void Begin(Period period)
    {
        base.Begin(period);
        reports.Clear();
        AdjustEventTable.TrackMoment("cherry_tree_started");
    }

    public override void ResetDaily()
    {
        if (IsUnlocked && IsValid && !IsFinalPrizeClaimed) reports.BeginDay();
    }

    // ---- stages

    /// <summary>Zero-based index of the current stage.</summary>
    public int CurStage => curStage;
    public Snowman2021Stage Stage => Snowman2021Stage.All[Math.Clamp(curStage, 0, Snowman2021Stage.All.Count - 1)];
    public int ProgressInCurStage => Math.Min(progressInCurStage, Stage.Target);
    public bool IsStageCompleted => progressInCurStage >= Stage.Target;
    /// <summary>True when the prize of the current stage is claimed.</summary>
    public bool IsPrizeClaimed => isPrizeClaimed;
    /// <summary>True when the prize of the last stage is claimed, so that nothing more can be won.</summary>
    public bool IsFinalPrizeClaimed => isPrizeClaimed && curStage >= Snowman2021Stage.All.Count - 1;

    void BeginStage(int stage)
    {
        (curStage.Value, progressInCurStage.Value, isPrizeClaimed.Value) = (stage, 0, false);
        reports.BeginStage();
    }

    /// <summary>Begins the next stage if the prize of the current one is claimed and a new day has begun. Returns true if it did.</summary>
    public bool AdvanceStage()
    {
        if (!IsUnlocked || !IsValid || !isPrizeClaimed || IsFinalPrizeClaimed) return false;
        if (Now < completedTime || Now.Date == completedTime.Value.Date) return false;
        BeginStage(curStage + 1);
        return true;
    }

    public override bool CanClaimPrize => IsUnlocked && IsValid && IsStageCompleted && !isPrizeClaimed;

    public RewardBundle ClaimStagePrize()
    {
        if (!CanClaimPrize) return new();
        prizeToDouble = Stage.Prize;
        isPrizeClaimed.Value = true;
        Give(prizeToDouble);
        reports.OnClaimed(curStage);
        return prizeToDouble;
    }

    /// <summary>
    /// Gives the claimed prize again after a video, but not its coins. Returns everything that the player has received for the stage.
    /// </summary>
    public RewardBundle ClaimStagePrizeAgain()
    {
        if (prizeToDouble is not { } prize) return new();
        prizeToDouble = null;
        Give(prize with { gold = 0 });
        return prize with
        {
            infiniteMinutesAdded = 2 * prize.infiniteMinutesAdded,
            preProp1Minutes = 2 * prize.preProp1Minutes,
            preProp2Minutes = 2 * prize.preProp2Minutes,
            preProp3Minutes = 2 * prize.preProp3Minutes,
        };
    }

    // ---- pieces collected in levels

    CollectTipKind Wanted => IsUnlocked && IsValid && !IsStageCompleted ? Stage.Kind : CollectTipKind.none;

    void IBoardListener.OnLevelLoaded() => gain.Clear();
    void IBoardListener.OnCleared(EItemType type, EColorType colour, int x, int y) =>
        gain.AddIfWanted(CollectTipKinds.Of(type, colour), Wanted, x, y);

    void ILevelWonListener.OnLevelWon(int stars)
    {
        if (!IsValid || gain.Count == 0) return;
        var wasCompleted = IsStageCompleted;
        progressInCurStage.Value += gain.Count;
        if (!IsStageCompleted || wasCompleted) return;
        completedTime.Value = Now;
        reports.OnFinished(curStage);
    }

    Node? IVictoryAnimation.ShowGain() => gain.Count > 0 ? new SnowmanVictoryWidget(Stage, gain.Count, progressInCurStage) : null;

    /// <summary>Reports to analytics that the event's window was opened.</summary>
    public void CountPop() => reports.OnShown(curStage);

    // ---- before a level

    bool ILevelEntrySource.IsAvailable => IsValid;
    string ILevelEntrySource.Picture => "cherry/entry";
    void ILevelEntrySource.OnTapped() => PanelHelper.ShowPanel<Snowman2021Window>();
}
