using System.Text.Json.Nodes;
using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Event that rewards levels won in a row. With each win the player climbs one step, and some steps have a
/// prize. After a lost level the player starts again from the ground. Claimed prizes are kept, but can't
/// be won again. From Monday to Thursday there are two short routes, at the weekend there is a long one.
/// </summary>
public sealed partial class WinningStreakDataManager()
    : EventManager("_KeyIsValid_WinningStreakDataManager", "_KeyEndTime_WinningStreakDataManager"),
    ITokenReceiver, ILevelLostListener, IMapPopUpSource, IHomeEntrySource
{
    /// <summary>Numbers of steps.</summary>
    const int ShortRoute = 50, LongRoute = 120;

    readonly Saved<string> cycle = new("_KeyCycle_WinningStreakDataManager");
    readonly SavedSet<int> reachedSteps = new("_KeyHasReach_WinningStreakDataManager");
    readonly Saved<bool> isRouteShown = new("_KeyFirstShow_WinningStreakDataManager");
    readonly SavedCount progress = new("_KeyProgress_WinningStreakDataManager"),
        maxProgress = new("_KeyMaxProgress_WinningStreakDataManager"),
        getPrizeCount = new("_KeyGetPrizeCount_WinningStreakDataManager"),
        maxPrizeCount = new("_KeyMaxPrizeCount_WinningStreakDataManager");

    public static WinningStreakDataManager Instance => RunningGame.Get<WinningStreakDataManager>();

    /// <summary>Levels won in a row.</summary>
    public int Progress => progress;
    /// <summary>Step on which the window last showed the player. When the window opens, it animates the levels played after that.</summary>
    public int ShownProgress { get; set; }
    /// <summary>Last step of the current route.</summary>
    public int MaxProgress => maxProgress;
    /// <summary>Number of prizes claimed on the current route.</summary>
    public int GetPrizeCount => getPrizeCount;
    /// <summary>Number of prizes on the current route.</summary>
    public int MaxPrizeCount => maxPrizeCount;

    public void Load() => ShownProgress = progress;

    /// <summary>Returns true only once for each route: the window shows the whole route when it is first opened.</summary>
    public bool TakeFirstShow() => !isRouteShown && (isRouteShown.Value = true);

    // ---- schedule

    protected override int FirstLevel => 50;
    protected override int MaxDays => 3;

    static (string Cycle, DayOfWeek Last, int Steps) RouteOn(DayOfWeek day) => day switch
    {
        DayOfWeek.Monday or DayOfWeek.Tuesday => ("1-2", DayOfWeek.Tuesday, ShortRoute),
        DayOfWeek.Wednesday or DayOfWeek.Thursday => ("3-4", DayOfWeek.Thursday, ShortRoute),
        _ => ("5-7", DayOfWeek.Sunday, LongRoute),
    };

    protected override Period? FindPeriod() => Period.UntilMidnight(Now, (RouteOn(Now.DayOfWeek).Last - Now.DayOfWeek + 7) % 7);

    public override void Begin(Period period)
    {
        base.Begin(period);
        (cycle.Value, _, maxProgress.Value) = RouteOn(period.Start.DayOfWeek);
        maxPrizeCount.Value = Prizes.Count(prize => prize.Step <= maxProgress);
    }

    protected override void Reset()
    {
        (progress.Value, ShownProgress, getPrizeCount.Value, isRouteShown.Value) = (0, 0, 0, false);
        reachedSteps.Clear();
    }

    // ---- wins and losses

    LevelToken ITokenReceiver.Token => LevelToken.winningStreak;
    bool ITokenReceiver.IsOpen => IsRunning && progress < maxProgress;
    bool ITokenReceiver.CountsLevels => true;

    void ITokenReceiver.AddTokens(int count)
    {
        if (count < 1) return;
        progress.Value += count;
        Report("winstreak_win", BuildFacts(isFirst: reachedSteps.Add(progress)));
    }

    /// <summary>
    /// Ends the streak, unless the player has reached the last step. Also sends an analytics event, even if the event isn't running.
    /// </summary>
    void ILevelLostListener.OnLevelLost()
    {
        if (progress >= maxProgress) return;
        Report("winstreak_fail", BuildFacts());
        progress.Value = 0;
    }

    JsonObject BuildFacts(bool? isFirst = null)
    {
        JsonObject facts = new() { ["winstreak_stage"] = Progress, ["winstreak_cycle"] = cycle.Value };
        if (isFirst is { } first) facts["winstreak_stage_first"] = first ? 1 : 0;
        return facts;
    }

    // ---- prizes

    public override bool CanClaimPrize => IsUnlocked && IsValid && getPrizeCount < maxPrizeCount && progress >= Prizes[getPrizeCount].Step;

    /// <summary>Gives all prizes that were reached, and returns them together.</summary>
    public RewardBundle ClaimAll()
    {
        var all = new RewardBundle();
        while (CanClaimPrize)
        {
            var prize = Prizes[getPrizeCount].Goods;
            getPrizeCount.Value++;
            Give(prize, ItemChangeReason.WinningStreak);
            all += prize;
        }
        return all;
    }

    // ---- on the map and the home screen

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
        [new(nameof(WinningStreakWindow), () => IsValid && (!isRouteShown || CanClaimPrize || progress < ShownProgress))];

    /// <summary>Number of wins that the entry shows. Wins whose tokens are still flying to the entry don't count.</summary>
    int ShownWins => progress - GamePlay.mGameStatus.TokensWon(LevelToken.winningStreak);

    HomeSign? IHomeEntrySource.Sign => IsValid && getPrizeCount < maxPrizeCount
        ? new("ui/event-streak", GetRemainingSeconds()) { HasAlert = CanClaimPrize, Note = ShownWins > 0 ? $"{ShownWins}" : "" }
        : null;

    string IHomeEntrySource.TokenPicture => "streak/flower";

    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<WinningStreakWindow>();
}
