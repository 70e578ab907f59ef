using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Weekly event in which players collect cubes of one colour to complete stages, each with a prize. What a level brings is added to the
/// stage when the player returns to the map. A lost level brings nothing, nor does one from which the player returns after the week.
/// </summary>
public sealed class CubePartyManager() : EventManager("veko_KeyIsValid_CubePartyManager", "veko_KeyEndTime_CubePartyManager"),
    IBoardListener, ILevelLostListener, IStakeSource, IHardLevelBonus, IMapAnimation, IHomeEntrySource
{
    /// <summary>Up to this level index, parties for surplus moves have higher targets.</summary>
    const int LastBeginnerLevel = 199;

    readonly Saved<int>
        targetKind = new("mo_KeyTargetNum_CubePartyManager", (int)CubePartyTargetKind.surplus_moves),
        savedVariant = new("mo_KeyPeriodNum_CubePartyManager"),
        curStage = new("veko_KeyCurStage_CubePartyManager"),
        progressInCurStage = new("veko_KeyProgressInCurStage_CubePartyManager");
    /// <summary>Pieces collected in the last level. They are added to the stage when the player is back on the map.</summary>
    readonly Saved<int> pendingCount = new("_KeyTempNum_CubePartyManager");
    /// <summary>True if they were won in double time. They also count twice if it runs when the player is back on the map.</summary>
    readonly Saved<bool> wonInDoubleTime = new("wonInDoubleTime_CubePartyManager");
    readonly StageReports reports = new("veko_KeyStartTime_CubePartyManager");

    public static CubePartyManager Instance => RunningGame.Get<CubePartyManager>();

    // ---- when it runs

    protected override int FirstLevel => MiscConfigManager.GetCubePartyUnlockLevel();

    protected override Period? FindPeriod() => Period.UntilMidnight(Now, moreDays: (7 - (int)Now.DayOfWeek) % 7);

    protected override void Reset() => curStage.Value = progressInCurStage.Value = pendingCount.Value = 0;

    public override void Begin(Period period)
    {
        base.Begin(period);
        savedVariant.Value = (int)CubePartyVariant.cubes;
        targetKind.Value = (int)CubePartyTargetKind.cube_yellow + Dice.Game.Below(4);
        reports.Clear();
        AdjustEventTable.TrackMoment("cube_party_begun");
    }

    // ---- stages

    /// <summary>Values for which <see cref="Stages"/> was built. When one of them changes, the list is built again.</summary>
    (CubePartyVariant, CubePartyTargetKind, bool)? builtFor;

    public IReadOnlyList<CubePartyRecord> Stages
    {
        get
        {
            var (variant, kind) = ((CubePartyVariant)savedVariant.Value, (CubePartyTargetKind)targetKind.Value);
            var isBeginner = ProgressManager.Instance.currentLevelIndex <= LastBeginnerLevel;
            if (builtFor == (variant, kind, isBeginner)) return field;
            builtFor = (variant, kind, isBeginner);
            return field = CubePartyRecord.StagesOf(variant, kind, isBeginner);
        }
    } = [];

    /// <summary>Zero-based index of the current stage; the number of stages when all are done.</summary>
    public int CurStage => curStage;
    public int ProgressInCurStage => progressInCurStage;
    /// <summary>Current stage; null when all are done.</summary>
    public CubePartyRecord? CurrentStage => Stages.ElementAtOrDefault(curStage);

    public override bool CanClaimPrize => IsUnlocked && IsValid && progressInCurStage >= CurrentStage?.Target;

    /// <summary>Gives the prize of the completed stage. What was collected beyond its target counts for the next one.</summary>
    public RewardBundle ClaimStagePrize()
    {
        if (!CanClaimPrize) return new();
        var stage = CurrentStage!;
        Give(stage.Prize, ItemChangeReason.CubeParty);
        reports.OnClaimed(curStage);
        (curStage.Value, progressInCurStage.Value) = (curStage + 1, progressInCurStage - stage.Target);
        reports.BeginStage();
        return stage.Prize;
    }

    // ---- pieces collected in levels

    void IBoardListener.OnCleared(EItemType type, EColorType colour, int x, int y)
    {
        var count = CollectFromBoard(CubePartyTargets.Of(type, colour), 1);
        if (count == 0) return;
        AchievementTipWindow.Instance?.ShowTip(new(CollectTipKinds.Of(type, colour), count, GamePlay.Instance!.GetCellOnStage(x, y)));
    }

    void IBoardListener.OnMovesLeft(int count) => CollectFromBoard(CubePartyTargetKind.surplus_moves, count);

    /// <summary>
    /// Counts collected pieces if the current stage asks for them, and returns their number. In harder levels each piece counts several
    /// times.
    /// </summary>
    public int CollectFromBoard(CubePartyTargetKind kind, int count)
    {
        if (!IsUnlocked || !IsValid || CurrentStage?.Kind != kind || CanClaimPrize) return 0;
        if (GamePlay.mLevelInfo is not { CountsForEvents: true } level) return 0;
        count *= 2 * (int)level.difficulty + 1;
        pendingCount.Value += count;
        return count;
    }

    void IBoardListener.OnGoalsMet() => wonInDoubleTime.Value = DoublePrizeManager.Instance.IsRunning;

    void ILevelLostListener.OnLevelLost() => pendingCount.Value = 0;

    IEnumerable<Stake> IStakeSource.GetStakes() =>
        pendingCount > 0 ? [new(StakeKind.achievement, TokenPicture, $"+{pendingCount.Value}")] : [];

    /// <summary>
    /// Adds the pieces of the last level to the stage, and returns them for the animation. Called before the animation begins, so that they
    /// count exactly once even if the player closes the game during it.
    /// </summary>
    public CubePartyGain ApplyTempNum()
    {
        var gain = new CubePartyGain(IsValid ? pendingCount : 0, IsDoubled: wonInDoubleTime || DoublePrizeManager.Instance.IsRunning);
        pendingCount.Value = 0;
        var wasReached = CanClaimPrize;
        progressInCurStage.Value += gain.Total;
        if (CanClaimPrize && !wasReached) reports.OnFinished(curStage);
        return gain;
    }

    // ---- on the map

    public string TokenPicture => CubePartyTargets.PictureOf(CurrentStage?.Kind ?? Stages[^1].Kind);
    bool IHardLevelBonus.CountsNextWin => IsValid && CurrentStage != null;

    /// <summary>Animates how the pieces of the last level fill the stage, and gives the prizes of completed stages.</summary>
    bool IMapAnimation.Play(Action done)
    {
        if (pendingCount < 1 && !CanClaimPrize || HomeEntry.Of(this) == null) return false;
        PanelHelper.ShowPanel<CubePartyGetPrizeWidget>(panel =>
        {
            panel.SetOnClosed(done);
            panel.ShowLevelGain();
        }, onMissing: done);
        return true;
    }

    HomeSign? IHomeEntrySource.Sign => !IsValid || !IsUnlocked ? null
        : new(TokenPicture, CurrentStage == null ? 0 : GetRemainingSeconds())
        {
            Part = progressInCurStage / (float?)CurrentStage?.Target,
            Note = CurrentStage != null && DoublePrizeManager.Instance.IsRunning ? "×2" : "",
        };

    /// <summary>Opens the list of stages, or the rules if the player has collected nothing yet.</summary>
    void IHomeEntrySource.OnTapped()
    {
        if (curStage > 0 || progressInCurStage > 0) PanelHelper.ShowPanel<CubePartyWindow>();
        else PanelHelper.ShowPanel<CubePartyDetailWindow>();
    }
}

/// <summary>Pieces collected in a level.</summary>
/// <param name="IsDoubled">True if they count twice.</param>
public readonly record struct CubePartyGain(int Count, bool IsDoubled)
{
    public int Total => IsDoubled ? 2 * Count : Count;
}
