using Cubegrove.Game.Backend;
using Cubegrove.Game.Events;
using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Map;

/// <summary>
/// Begins and ends events and resets daily limits, in a fixed order. Runs at every visit to the map, and whenever
/// <see cref="RenewEvents"/> is called.
/// </summary>
public static class MapUpkeep
{
    [Flags]
    public enum Task
    {
        /// <summary>Only resets daily limits, as for all managers.</summary>
        None,
        /// <summary>Ends the event if its time is over, unless the player can still claim a prize.</summary>
        Expire = 1,
        Start = 2,
        /// <summary>Tells the manager that the player has come to the map.</summary>
        Visit = 4,
    }

    const Task Expire = Task.Expire, Start = Task.Start, Visit = Task.Visit;

    public static readonly IReadOnlyList<(string Manager, Task Tasks)> Table =
    [
        (nameof(SevenDayPrizeManager), Visit),                              // counts the visits
        (nameof(HalloweenPackManager), Expire | Start),
        (nameof(HallowCollectManager), Expire | Start),
        (nameof(SnowmanManager), Expire | Start),
        (nameof(SeriesPushLvNoticeManager), Expire | Start),
        (nameof(SeriesPushLvManager), Expire | Start),
        (nameof(SeriesPushLvNewYear2023Manager), Expire | Start),
        (nameof(ThanksgivingSeriesNoticeManager), Expire | Start),
        (nameof(ThanksgivingSeriesManager), Expire | Start),
        (nameof(ChristmasPackManager), Expire | Start),
        (nameof(MotherDayPackManager), Expire | Start),
        (nameof(MotherDayGiftManager), Expire | Start),
        (nameof(MotherDayPushLvNoticeManager), Expire | Start),
        (nameof(MotherDayPushLvManager), Start | Visit),
        (nameof(MotherDayCopyManager), Expire | Start),
        (nameof(PlantTreeManager), Expire | Start),
        (nameof(CollectActivityManager), Start),
        (nameof(CollectActivityNewYear2023Manager), Start),
        (nameof(ThanksgivingCollectManager), Start),
        (nameof(NoviceStarCompetitionManager), Start),
        (nameof(StarCollectActivityManager), Start),
        (nameof(CollectActivityNoticeManager), Expire | Start),
        (nameof(ThanksgivingCollectNoticeManager), Expire | Start),
        (nameof(EasterEggManager), Expire | Start),
        (nameof(EasterPushLvManager), Start | Visit),
        (nameof(PiggyBankManager), Expire | Start),
        (nameof(CubePartyManager), Expire | Start),
        (nameof(FatherDayPackManager), Expire | Start),
        (nameof(ThanksgivingPackManager), Expire | Start),
        (nameof(FatherDayGiftManager), Expire | Start),
        (nameof(WeekendGiftManager), Expire | Start),
        (nameof(ThanksgivingGiftManager), Expire | Start),
        (nameof(FatherDayCopyManager), Expire | Start),
        (nameof(FatherDayCopyNoticeManager), Expire | Start),
        (nameof(SummerDayPackManager), Expire | Start),
        (nameof(SummerDayCopyManager), Expire | Start),
        (nameof(SummerDayCopyNoticeManager), Expire | Start),
        (nameof(PuzzleActivityNoticeManager), Expire | Start),
        (nameof(PuzzleActivityManager), Expire | Start),
        (nameof(EveryDayActivityManager), Expire | Start),
        (nameof(KeyActivityManager), Expire | Start),
        (nameof(WeekSignManager), Expire | Start | Visit),                  // marks today as visited
        (nameof(PassManager), Expire | Start),
        (nameof(CupRaceManager), Expire),                                   // starts only after the server has confirmed the time
        (nameof(CatchThiefManager), Expire),
        (nameof(LuckDrawManager), Expire | Start),
        (nameof(LuckTreasureBoxManager), Expire | Start),
        (nameof(LuckDrawNoticeManager), Expire | Start),
        (nameof(DeepSeaManager), Expire),                                   // started by the player
        (nameof(DeepSeaNoticeManager), Expire | Start),
        (nameof(EndlessTreasureProManager), Expire | Start),
        (nameof(Snowman2021Manager), Expire | Start),
        (nameof(Anniversary2022Manager), Expire | Start),
        (nameof(Anniversary2022NewYear2023Manager), Expire | Start),
        (nameof(LavaActivityManager), Expire | Start),
        (nameof(WinningStreakDataManager), Expire | Start),
        (nameof(FreeRewardManager), Task.None),
        (nameof(AdsPlayManager), Task.None),
        (nameof(InsertScreenPlayManager), Task.None),
    ];

    /// <summary>Races and team events. Their tasks run only after a server has confirmed the time.</summary>
    public static readonly IReadOnlyList<(string Manager, Task Tasks)> ByServerTime =
    [
        (nameof(CupRaceManager), Start),
        (nameof(TeamTreasureManager), Expire),
        (nameof(TeamBattleManager), Expire),
        (nameof(SkyRaceManager), Expire),
        (nameof(SpaceMissionManager), Expire),
        (nameof(ClearanceManager), Expire),
        (nameof(TeamTreasureManager), Start | Visit),                       // requests the state of the team
        (nameof(TeamBattleManager), Start | Visit),
        (nameof(SkyRaceManager), Start),
        (nameof(SpaceMissionManager), Start),
        (nameof(ClearanceManager), Start),
    ];

    /// <summary>
    /// Ends events whose time is up, and begins the next ones, without a visit to the map: at midnight, when the last window over the home
    /// screen closes, because it may have shown the result that an old event was waiting for, and before each level, so that the level
    /// counts for all current events.
    /// </summary>
    public static void RenewEvents()
    {
        Run(Table.Select(static row => (row.Manager, row.Tasks & ~Visit)));
        if (VantrelHelper.Instance.IsTimeValid) RenewByServerTime();
        else VantrelHelper.Instance.ValidateTime(static isValid =>
        {
            if (isValid) RenewByServerTime();
        });
    }

    /// <summary>Does the same for races and team events. Must be called only when a server has confirmed the time.</summary>
    public static void RenewByServerTime() => Run(ByServerTime);

    /// <summary>
    /// Runs the tasks of a table in order, and shows the changes on the home screen. An exception is reported and doesn't stop the others.
    /// </summary>
    public static void Run(IEnumerable<(string Manager, Task Tasks)> table)
    {
        var managers = Managers.All<IScheduled>().ToDictionary(static manager => manager.GetType().Name);
        foreach (var (name, tasks) in table)
            if (managers.TryGetValue(name, out var manager))
                try { Run(manager, tasks); }
                catch (Exception error) { RunningGame.Current.Report($"The upkeep of {name}", error); }
        MainGroup_Home.Instance?.RefreshEntries();
    }

    static void Run(IScheduled manager, Task tasks)
    {
        if (tasks.HasFlag(Expire)) manager.CheckExpire();
        if (tasks.HasFlag(Start)) manager.TryStart();
        manager.ResetDaily();
        if (tasks.HasFlag(Visit)) manager.OnMapEntered();
    }
}
