using System.Text.Json.Nodes;
using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Event that rewards levels won in a row: each leads one step up, and some steps bring a prize. A
/// lost level leads back to the ground, but claimed prizes are kept, and the next prize is still
/// the one after them. From Monday to Thursday there are two short ways, at the weekend a long one.
/// </summary>
public sealed partial class WinningStreakDataManager()
    : EventManager("_KeyIsValid_WinningStreakDataManager", "_KeyEndTime_WinningStreakDataManager"),
    ITokenReceiver, ILevelLostListener, IMapPopUpSource, IHomeEntrySource
{
    const int ShortWay = 50, LongWay = 120;

    readonly Saved<string> cycle = new("_KeyCycle_WinningStreakDataManager");
    readonly SavedSet<int> hasReach = new("_KeyHasReach_WinningStreakDataManager");
    readonly Saved<bool> firstShow = new("_KeyFirstShow_WinningStreakDataManager");
    readonly SavedCount progress = new("_KeyProgress_WinningStreakDataManager"),
        maxProgress = new("_KeyMaxProgress_WinningStreakDataManager"),
        getPrizeCount = new("_KeyGetPrizeCount_WinningStreakDataManager"),
        maxPrizeCount = new("_KeyMaxPrizeCount_WinningStreakDataManager");

    public static WinningStreakDataManager Instance => RunningGame.Get<WinningStreakDataManager>();

    /// <summary>Levels won in a row.</summary>
    public int Progress => progress;
    /// <summary>Step on which the window last showed the player. Whatever has happened since is animated when it opens.</summary>
    public int ShownProgress { get; set; }
    /// <summary>Last step of the current way.</summary>
    public int MaxProgress => maxProgress;
    /// <summary>Number of prizes claimed on the current way.</summary>
    public int GetPrizeCount => getPrizeCount;
    public int MaxPrizeCount => maxPrizeCount;

    public void Load() => ShownProgress = progress;

    /// <summary>Returns true only once for each way: on the first visit the window shows all of it.</summary>
    public bool TakeFirstShow() => !firstShow && (firstShow.Value = true);

    // ---- schedule

    protected override int FirstLevel => 50;
    protected override int MaxDays => 3;

    static (string Cycle, DayOfWeek Last, int Steps) WayOf(DayOfWeek day) => day switch
    {
        DayOfWeek.Monday or DayOfWeek.Tuesday => ("1-2", DayOfWeek.Tuesday, ShortWay),
        DayOfWeek.Wednesday or DayOfWeek.Thursday => ("3-4", DayOfWeek.Thursday, ShortWay),
        _ => ("5-7", DayOfWeek.Sunday, LongWay),
    };

    protected override Period? FindPeriod() => Period.UntilMidnight(Now, (WayOf(Now.DayOfWeek).Last - Now.DayOfWeek + 7) % 7);

    public override void Begin(Period period)
    {
        base.Begin(period);
        (cycle.Value, _, maxProgress.Value) = WayOf(period.Start.DayOfWeek);
        maxPrizeCount.Value = Prizes.Count(prize => prize.Step <= maxProgress);
    }

    protected override void Reset()
    {
        (progress.Value, ShownProgress, getPrizeCount.Value, firstShow.Value) = (0, 0, 0, false);
        hasReach.Clear();
    }

    // ---- wins and losses

    LevelToken ITokenReceiver.Token => LevelToken.winningStreak;
    bool ITokenReceiver.IsOpen => IsRunning && progress < maxProgress;

    void ITokenReceiver.AddTokens(int count)
    {
        if (count < 1) return;
        progress.Value += count;
        Report("winstreak_win", Standing(isFirst: hasReach.Add(progress)));
    }

    /// <summary>
    /// Ends the streak, unless the player has reached the last step. Losses are also reported while the event isn't running.
    /// </summary>
    void ILevelLostListener.OnLevelLost()
    {
        if (progress >= maxProgress) return;
        Report("winstreak_fail", Standing());
        progress.Value = 0;
    }

    JsonObject Standing(bool? isFirst = null)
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
        [new(nameof(WinningStreakWindow), () => IsValid && (!firstShow || CanClaimPrize || progress < ShownProgress))];

    /// <summary>Wins in a row, without those whose tokens are still flying to the entry.</summary>
    int Arrived => progress - GamePlay.mGameStatus.TokensWon(LevelToken.winningStreak);

    HomeSign? IHomeEntrySource.Sign => IsValid && getPrizeCount < maxPrizeCount
        ? new("ui/event-streak", GetRemainingSeconds()) { HasAlert = CanClaimPrize, Note = Arrived > 0 ? $"{Arrived}" : "" }
        : null;

    string IHomeEntrySource.TokenPicture => "streak/flower";

    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<WinningStreakWindow>();
}
