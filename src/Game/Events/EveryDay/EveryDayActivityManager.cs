using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Daily task, such as making a number of rockets. Each day of the week has its own. Progress counts when the player wins the level, and
/// only in levels that he hasn't won before.
/// </summary>
public sealed class EveryDayActivityManager() : EventManager(
    "zvq_KeyIsValid_EveryDayActivityManager", "zvq_KeyActivityEndTime_EveryDayActivityManager"),
    IBoardListener, ILevelWonListener, IHomeEntrySource
{
    const int None = -1;

    readonly Saved<int> taskIndex = new("zvq_KeyCurrentID_EveryDayActivityManager", None);
    readonly SavedCount
        progress = new("zvq_KeyCurrentProgress_EveryDayActivityManager"),
        prizesTaken = new("zvq_KeyHasGetPrizeCount_EveryDayActivityManager");
    readonly LevelGain gain = new("gain_EveryDayActivityManager");

    public static EveryDayActivityManager Instance => RunningGame.Get<EveryDayActivityManager>();

    public EveryDayActivityTask? CurrentTask => EveryDayActivityTask.All.ElementAtOrDefault(taskIndex);
    public int Progress => progress;
    /// <summary>Number of prizes that were claimed, 0 to 3.</summary>
    public int PrizesTaken => prizesTaken;
    /// <summary>Next target to reach, or the last one if all are reached.</summary>
    public int NextTarget =>
        CurrentTask is { } task ? task.Targets.FirstOrDefault(target => target > progress, task.Targets[^1]) : 0;

    // ---- when it runs

    /// <summary>Called when the game starts. A new player gets no task on the first day, because he has enough to learn.</summary>
    public void Load()
    {
        if (EndTime == default) EndTime = EndOfToday;
    }

    /// <summary>A few seconds after midnight.</summary>
    DateTime EndOfToday => Now.Date.AddDays(1).AddSeconds(9);

    protected override int FirstLevel => MiscConfigManager.GetEveryDayActivityUnlockLevel();
    protected override int MaxDays => 1;
    /// <summary>Returns the rest of the day. A player who completes a task early has to wait until the next day for another one.</summary>
    protected override Period? FindPeriod() => IsEnded ? new(Now, EndOfToday) : null;
    public override bool IsOver => IsEnded || prizesTaken >= CurrentTask?.Targets.Length;
    protected override void Reset() => (taskIndex.Value, progress.Value, prizesTaken.Value) = (None, 0, 0);

    public override void Begin(Period period)
    {
        base.Begin(period);
        taskIndex.Value = EveryDayActivityTask.All.TakeWhile(task => task.Weekday != period.Start.DayOfWeek).Count();
    }

    // ---- progress in levels

    CollectTipKind Wanted => CurrentTask?.Kind ?? CollectTipKind.none;

    void IBoardListener.OnLevelLoaded() => gain.Clear();
    void IBoardListener.OnMade(EItemType special, int x, int y) => gain.AddIfWanted(CollectTipKinds.Of(special), Wanted, x, y);
    void IBoardListener.OnCombined(EItemType combination, int x, int y) => gain.AddIfWanted(CollectTipKinds.Of(combination), Wanted, x, y);
    void IBoardListener.OnMovesLeft(int count) => gain.AddIfWanted(CollectTipKind.mvoes, Wanted, count);

    void ILevelWonListener.OnLevelWon(int stars)
    {
        if (CurrentTask is not { } task) return;
        progress.Value += task.Kind == CollectTipKind.star_3 ? stars / 3 : gain.Count;
        gain.Clear();
    }

    // ---- prizes

    public override bool CanClaimPrize =>
        IsUnlocked && CurrentTask is { } task
        && prizesTaken < task.Targets.Length && progress >= task.Targets[prizesTaken];

    /// <summary>Gives the prizes of all reached targets. If this was the task of an earlier day, the task of today begins.</summary>
    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var (kind, before) = (CurrentTask!.Prize, prizesTaken.Value);
        while (CanClaimPrize) AdjustEventTable.TrackEvent($"2_daily_pass{++prizesTaken.Value}_act");
        var prize = Goods.Of(kind, prizesTaken - before);
        Give(prize, ItemChangeReason.EveryDayActivity);
        Renew();
        return prize;
    }

    /// <summary>Gives a prize a second time, for a video.</summary>
    public static void GiveAgain(RewardBundle prize) => Give(prize, ItemChangeReason.EveryDayActivity);

    // ---- on the home screen

    HomeSign? IHomeEntrySource.Sign => CurrentTask is { } task && (GetRemainingSeconds() > 0 || CanClaimPrize)
        ? new(task.Page, GetRemainingSeconds()) { HasAlert = CanClaimPrize, Part = progress / (float)task.Targets[^1] }
        : null;

    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<EveryDayActivityWindow>();
}
