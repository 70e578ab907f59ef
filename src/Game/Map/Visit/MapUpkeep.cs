using Cubegrove.Game.Events;
using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Map;

/// <summary>Brings everything that depends on the calendar up to date, in one fixed order: whenever the player comes to the map, and when a day begins while he is there.</summary>
public static class MapUpkeep
{
    [Flags]
    public enum Task
    {
        /// <summary>Ends what is over and has nothing left to claim.</summary>
        Expire = 1,
        Start = 2,
        /// <summary>A new day begins for what may be done so often a day.</summary>
        NewDay = 4,
        /// <summary>Whatever else a visit means to the manager.</summary>
        More = 8,
    }

    const Task Expire = Task.Expire, Start = Task.Start, NewDay = Task.NewDay, More = Task.More;

    public static readonly IReadOnlyList<(string Manager, Task Tasks)> Table =
    [
        (nameof(SevenDayPrizeManager), More),                               // counts the visits
        (nameof(HalloweenPackManager), Expire | Start),
        (nameof(HallowCollectManager), Expire | Start),
        (nameof(SnowmanManager), Expire | Start),
        (nameof(SeriesPushLvNoticeManager), Expire | Start),
        (nameof(SeriesPushLvManager), Expire | Start | NewDay),
        (nameof(SeriesPushLvNewYear2023Manager), Expire | Start | NewDay),
        (nameof(ThanksgivingSeriesNoticeManager), Expire | Start),
        (nameof(ThanksgivingSeriesManager), Expire | Start),
        (nameof(ChristmasPackManager), Expire | Start),
        (nameof(MotherDayPackManager), Expire | Start),
        (nameof(MotherDayGiftManager), Expire | Start),
        (nameof(MotherDayPushLvNoticeManager), Expire | Start),
        (nameof(MotherDayPushLvManager), Expire | Start),
        (nameof(MotherDayCopyManager), Expire | Start),
        (nameof(PlantTreeManager), Expire | Start | NewDay),
        (nameof(CollectActivityManager), Start | NewDay),
        (nameof(CollectActivityNewYear2023Manager), Start),
        (nameof(ThanksgivingCollectManager), Start),
        (nameof(NoviceStarCompetitionManager), Start),
        (nameof(StarCollectActivityManager), Start),
        (nameof(CollectActivityNoticeManager), Expire | Start),
        (nameof(ThanksgivingCollectNoticeManager), Expire | Start),
        (nameof(EasterEggManager), Expire | Start),
        (nameof(EasterPushLvManager), Expire | Start),
        (nameof(PiggyBankManager), Expire | Start),
        (nameof(CubePartyManager), Expire | Start),
        (nameof(FatherDayPackManager), Expire | Start | NewDay),
        (nameof(ThanksgivingPackManager), Expire | Start),
        (nameof(FatherDayGiftManager), Expire | Start),
        (nameof(WeekendGiftManager), Expire | Start | NewDay),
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
        (nameof(WeekSignManager), Expire | Start | More),                   // signs for today
        (nameof(PassManager), Expire | Start),
        (nameof(CupRaceManager), Expire),                                   // starts when the time has been checked
        (nameof(CatchThiefManager), Expire),
        (nameof(LuckDrawManager), Expire | Start),
        (nameof(LuckTreasureBoxManager), Expire | Start),
        (nameof(LuckDrawNoticeManager), Expire | Start),
        (nameof(DeepSeaManager), Expire | NewDay),                          // the player starts it
        (nameof(DeepSeaNoticeManager), Expire | Start),
        (nameof(EndlessTreasureProManager), Expire | Start),
        (nameof(Snowman2021Manager), Expire | Start | NewDay),
        (nameof(Anniversary2022Manager), Expire | Start | NewDay),
        (nameof(Anniversary2022NewYear2023Manager), Expire | Start | NewDay),
        (nameof(LavaActivityManager), Expire | Start),
        (nameof(WinningStreakDataManager), Expire | Start),
        (nameof(FreeRewardManager), NewDay),
        (nameof(AdsPlayManager), NewDay),
        (nameof(InsertScreenPlayManager), NewDay),
    ];

    /// <summary>What is played against others goes by the time of a server, once that has answered.</summary>
    public static readonly IReadOnlyList<(string Manager, Task Tasks)> ByServerTime =
    [
        (nameof(CupRaceManager), Start),
        (nameof(TeamTreasureManager), Expire), (nameof(TeamBattleManager), Expire), (nameof(SkyRaceManager), Expire), (nameof(SpaceMissionManager), Expire), (nameof(ClearanceManager), Expire),
        (nameof(TeamTreasureManager), Start | More), (nameof(TeamBattleManager), Start | More),         // ask how the team stands
        (nameof(SkyRaceManager), Start), (nameof(SpaceMissionManager), Start), (nameof(ClearanceManager), Start),
    ];

    /// <summary>The same without a visit: midnight has found the player on the map.</summary>
    public static void BeginDay() => Run(Table.Select(static row => (row.Manager, row.Tasks & ~More)));

    /// <summary>One that fails is reported, and the others go on.</summary>
    public static void Run(IEnumerable<(string Manager, Task Tasks)> table)
    {
        var managers = Managers.All<IKeptUp>().ToDictionary(static manager => manager.GetType().Name);
        foreach (var (name, tasks) in table)
            if (managers.TryGetValue(name, out var manager))
                try { Run(manager, tasks); }
                catch (Exception error) { RunningGame.Current.Report($"The upkeep of {name}", error); }
    }

    static void Run(IKeptUp manager, Task tasks)
    {
        if (tasks.HasFlag(Expire)) manager.CheckExpire();
        if (tasks.HasFlag(Start)) manager.TryStart();
        if (tasks.HasFlag(NewDay)) manager.ResetDaily();
        if (tasks.HasFlag(More)) manager.OnMapEntered();
    }
}
