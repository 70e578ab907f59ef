namespace Cubegrove.Game.Map;

/// <summary>Brings everything that depends on the calendar up to date whenever the player comes to the map, in one fixed order.</summary>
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
        /// <summary>Whatever else the manager does then.</summary>
        More = 8,
    }

    const Task Expire = Task.Expire, Start = Task.Start, NewDay = Task.NewDay, More = Task.More;

    public static readonly IReadOnlyList<(string Manager, Task Tasks)> Table =
    [
        ("SevenDayPrizeManager", More),                      // counts the visits
        ("HalloweenPackManager", Expire | Start),
        ("HallowCollectManager", Expire | Start),
        ("SnowmanManager", Expire | Start),
        ("SeriesPushLvNoticeManager", Expire | Start | NewDay),
        ("SeriesPushLvManager", Expire | Start | NewDay),
        ("SeriesPushLvNewYear2023Manager", Expire | Start | NewDay),
        ("ThanksgivingSeriesNoticeManager", Expire | Start),
        ("ThanksgivingSeriesManager", Expire | Start),
        ("ChristmasPackManager", Expire | Start),
        ("MotherDayPackManager", Expire | Start | NewDay),
        ("MotherDayGiftManager", Expire | Start),
        ("MotherDayPushLvNoticeManager", Expire | Start),
        ("MotherDayPushLvManager", Expire | Start | NewDay),
        ("MotherDayCopyManager", Expire | Start | NewDay),
        ("PlantTreeManager", Expire | Start | NewDay),
        ("CollectActivityManager", Start | NewDay),
        ("CollectActivityNewYear2023Manager", Start | NewDay),
        ("ThanksgivingCollectManager", Start | NewDay),
        ("NoviceStarCompetitionManager", Start),
        ("StarCollectActivityManager", Start),
        ("CollectActivityNoticeManager", Expire | Start | NewDay),
        ("ThanksgivingCollectNoticeManager", Expire | Start),
        ("EasterEggManager", Expire | Start),
        ("EasterPushLvManager", Expire | Start),
        ("PiggyBankManager", Expire | Start),
        ("CubePartyManager", Expire | Start | NewDay | More), // shows the targets of its stage
        ("FatherDayPackManager", Expire | Start | NewDay),
        ("ThanksgivingPackManager", Expire | Start | NewDay),
        ("FatherDayGiftManager", Expire | Start),
        ("WeekendGiftManager", Expire | Start | NewDay),
        ("ThanksgivingGiftManager", Expire | Start),
        ("FatherDayCopyManager", Expire | Start | NewDay),
        ("FatherDayCopyNoticeManager", Expire | Start),
        ("SummerDayPackManager", Expire | Start | NewDay),
        ("SummerDayCopyManager", Expire | Start | NewDay),
        ("SummerDayCopyNoticeManager", Expire | Start),
        ("PuzzleActivityNoticeManager", Expire | Start),
        ("PuzzleActivityManager", Expire | Start),
        ("EveryDayActivityManager", Expire | Start),
        ("KeyActivityManager", Expire | Start),
        ("WeekSignManager", Expire | Start | More),          // signs for today
        ("PassManager", Expire | Start),
        ("CupRaceManager", Expire),                          // starts when the time has been checked
        ("CatchThiefManager", Expire),
        ("LuckDrawManager", Expire | Start | NewDay),
        ("LuckTreasureBoxManager", Expire | Start | NewDay),
        ("LuckDrawNoticeManager", Expire | Start),
        ("DeepSeaManager", Expire | NewDay),                 // the player starts it
        ("DeepSeaNoticeManager", Expire | Start),
        ("EndlessTreasureProManager", Expire | Start),
        ("Snowman2021Manager", Expire | Start | NewDay),
        ("Anniversary2022Manager", Expire | Start | NewDay),
        ("Anniversary2022NewYear2023Manager", Expire | Start | NewDay),
        ("LavaActivityManager", Expire | Start),
        ("WinningStreakDataManager", Expire | Start),
        ("InsertScreenPlayManager", NewDay | More),          // reads its rules
    ];

    /// <summary>What is played against others goes by the time of a server, once that has answered.</summary>
    public static readonly IReadOnlyList<(string Manager, Task Tasks)> ByServerTime =
    [
        ("CupRaceManager", Start),
        ("TeamTreasureManager", Expire), ("TeamBattleManager", Expire), ("SkyRaceManager", Expire), ("SpaceMissionManager", Expire), ("ClearanceManager", Expire),
        ("TeamTreasureManager", Start | More), ("TeamBattleManager", Start | More),         // ask how the team stands
        ("SkyRaceManager", Start), ("SpaceMissionManager", Start), ("ClearanceManager", Start),
    ];

    /// <summary>Who isn't written yet does nothing. One that fails is reported, and the others go on.</summary>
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

/// <summary>Is brought up to date at every visit to the map: <see cref="MapUpkeep"/> says who, when and with what.</summary>
public interface IKeptUp
{
    bool CheckExpire() => false;
    void TryStart() { }
    void ResetDaily() { }
    void OnMapEntered() { }
}
