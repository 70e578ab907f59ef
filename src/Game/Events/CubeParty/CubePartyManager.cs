using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// All week long cubes of one colour are collected, stage after stage, each with a prize. What a level brings is kept until the player is
/// back on the map: a lost one brings nothing.
/// </summary>
public sealed class CubePartyManager() : EventManager("veko_KeyIsValid_CubePartyManager", "veko_KeyEndTime_CubePartyManager"),
    IHearsBoard, ILosesWithLevel, IHasStakes, IPaysByHardness, IPlaysOnMap, IStandsOnHome
{
    /// <summary>Above it players have to save fewer moves.</summary>
    const int LastBeginnerLevel = 199;

    readonly Saved<int> targetNum = new("mo_KeyTargetNum_CubePartyManager", (int)CubePartyTargetKind.surplus_moves), periodNum = new("mo_KeyPeriodNum_CubePartyManager"),
        curStage = new("veko_KeyCurStage_CubePartyManager"), progressInCurStage = new("veko_KeyProgressInCurStage_CubePartyManager"),
        tempNum = new("_KeyTempNum_CubePartyManager");
    readonly StageReports reports = new("veko_KeyStartTime_CubePartyManager");

    public static CubePartyManager Instance => RunningGame.Get<CubePartyManager>();

    // ---- a week

    protected override int FirstLevel => MiscConfigManager.GetCubePartyUnlockLevel();

    protected override Period? FindPeriod() => Period.UntilNight(Now, days: (7 - (int)Now.DayOfWeek) % 7);

    protected override void Reset() => curStage.Value = progressInCurStage.Value = tempNum.Value = 0;

    public override void Begin(Period period)
    {
        base.Begin(period);
        periodNum.Value = (int)CubePartyVariant.cubes;
        targetNum.Value = (int)CubePartyTargetKind.cube_yellow + Dice.Game.Below(4);
        reports.Clear();
        AdjustEventTable.TrackMoment("cube_party_begun");
    }

    // ---- its stages

    (CubePartyVariant, CubePartyTargetKind, bool)? builtFor;

    public IReadOnlyList<CubePartyRecord> Stages
    {
        get
        {
            var (variant, kind, isBeginner) = ((CubePartyVariant)periodNum.Value, (CubePartyTargetKind)targetNum.Value, ProgressManager.Instance.currentLevelIndex <= LastBeginnerLevel);
            if (builtFor == (variant, kind, isBeginner)) return field;
            builtFor = (variant, kind, isBeginner);
            return field = CubePartyRecord.StagesOf(variant, kind, isBeginner);
        }
    } = [];

    /// <summary>Counted from 0; as many as there are, when all are done.</summary>
    public int CurStage => curStage;
    public int ProgressInCurStage => progressInCurStage;
    /// <summary>The stage that the player is at; none when all are done.</summary>
    public CubePartyRecord? CurrentStage => Stages.ElementAtOrDefault(curStage);

    public override bool CanClaimPrize => IsUnlocked && IsValid && progressInCurStage >= CurrentStage?.Target;

    /// <summary>The next stage begins with what was collected beyond this one.</summary>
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

    // ---- what is collected for them

    void IHearsBoard.OnCleared(EItemType type, EColorType colour, int x, int y)
    {
        var kind = CubePartyTargets.Of(type, colour);
        if (CollectFromBoard(kind, 1) is > 0 and var count) AchievementTipWindow.Instance?.ShowTip(new(CollectTipKinds.Of(type, colour), count, GamePlay.Instance!.GetCellOnStage(x, y)));
    }

    void IHearsBoard.OnMovesLeft(int count) => CollectFromBoard(CubePartyTargetKind.surplus_moves, count);

    /// <summary>Harder levels bring more. Those that were won before bring nothing, but for the copies that clearance plays.</summary>
    public int CollectFromBoard(CubePartyTargetKind kind, int count)
    {
        if (!IsUnlocked || !IsValid || CurrentStage?.Kind != kind || CanClaimPrize || GamePlay.mLevelInfo is not { kind: LevelKind.normal } level) return 0;
        if (level.index < ProgressManager.Instance.currentLevelIndex && !level.isClearanceCopy) return 0;
        count *= 2 * (int)level.difficulty + 1;
        tempNum.Value += count;
        return count;
    }

    void ILosesWithLevel.OnLevelLost() => tempNum.Value = 0;

    IEnumerable<Stake> IHasStakes.GetStakes() => tempNum > 0 ? [new(StakeKind.achievement, TokenPicture, $"+{tempNum.Value}")] : [];

    /// <summary>It belongs to the stage from now on, so that nothing counts twice, whenever the game may end.</summary>
    public CubePartyGain ApplyTempNum()
    {
        var gain = new CubePartyGain(IsValid ? tempNum : 0, IsDoubled: DoublePrizeManager.Instance.IsRunning);
        tempNum.Value = 0;
        var wasReached = CanClaimPrize;
        progressInCurStage.Value += gain.Total;
        if (CanClaimPrize && !wasReached) reports.OnFinished(curStage);
        return gain;
    }

    // ---- where it shows

    public string TokenPicture => CubePartyTargets.PictureOf(CurrentStage?.Kind ?? Stages[^1].Kind);
    bool IPaysByHardness.IsRunning => IsValid && CurrentStage != null;

    /// <summary>What the last level brought is counted, and every stage that it ends gives its prize.</summary>
    bool IPlaysOnMap.Play(Action done)
    {
        if (tempNum < 1 && !CanClaimPrize || HomeEntry.Of(this) == null) return false;
        PanelHelper.ShowPanel<CubePartyGetPrizeWidget>(panel =>
        {
            panel.SetOnClosed(done);
            panel.ShowLevelGain();
        }, onMissing: done);
        return true;
    }

    HomeSign? IStandsOnHome.Sign => !IsValid || !IsUnlocked ? null
        : new(TokenPicture, CurrentStage == null ? 0 : GetRemainingSeconds())
        {
            Part = progressInCurStage / (float?)CurrentStage?.Target,
            Note = CurrentStage != null && DoublePrizeManager.Instance.IsRunning ? "×2" : "",
        };

    /// <summary>Opens its window; who has collected nothing yet is told first how it goes.</summary>
    void IStandsOnHome.OnTapped()
    {
        if (curStage > 0 || progressInCurStage > 0) PanelHelper.ShowPanel<CubePartyWindow>();
        else PanelHelper.ShowPanel<CubePartyDetailWindow>();
    }
}

/// <summary>What a level has brought. It may count twice.</summary>
public readonly record struct CubePartyGain(int Count, bool IsDoubled)
{
    public int Total => IsDoubled ? 2 * Count : Count;
}
