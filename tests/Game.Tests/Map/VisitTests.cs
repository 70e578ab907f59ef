namespace Cubegrove.Game.Tests.Map;

/// <summary>
/// Windows and animations that start by themselves when the map opens. The tests replace managers by doubles, which need the same class
/// names because the order of the steps is defined by these names.
/// </summary>
public sealed class VisitTests : IDisposable
{
    readonly MapGame game = new(level: 50);
    readonly List<string> log = [];

    public void Dispose() => game.Dispose();

    static GameStatus Status => GamePlay.mGameStatus;

    /// <summary>Opens the map after a level and waits until the home screen exists.</summary>
    void VisitMap()
    {
        game.Game.Running.Scenes.Register((int)SceneId.level_Main, () => new MapScene());
        game.Game.Running.Scenes.Register((int)SceneId.level_Loading, () => new Node());
        LevelManager.Instance.SwitchScene(SceneId.level_GamePlay, SceneId.level_Main);
        game.Game.StepUntil(static () => MainGroupWindow.Instance != null);
    }

    void Log(string what) => log.Add(what);

    // ---- test doubles

    sealed class EmptyWindow : WindowBase { public EmptyWindow() => Fill(); }

    class OpensWindow(VisitTests test, string window) : IMapPopUpSource
    {
        static Template Template => new(nameof(EmptyWindow), static () => new EmptyWindow());
        protected virtual void SetUp(LevelMapLoaded map) { }
        protected virtual void AfterClosing() { }

        public IEnumerable<MapPopUp> PopUps =>
            [
                new(window, static () => true)
                {
                    Before = () => test.Log(window),
                    Template = Template,
                    SetUp = (_, map) => SetUp(map),
                    After = AfterClosing,
                },
            ];
    }

    sealed class LavaActivityManager(VisitTests test, string window = "LavaActivityWindow") : OpensWindow(test, window);
    sealed class GoldLevelSchedule(VisitTests test) : OpensWindow(test, "TreasureChestWindow");
    sealed class PassManager(VisitTests test) : OpensWindow(test, "PassWindow")
    {
        protected override void AfterClosing() => Status.TokensWon(LevelToken.pass) = 7;
    }

    sealed class CupRaceManager(VisitTests test) : OpensWindow(test, "CupRaceDetailWindow");
    sealed class SpaceMissionManager(VisitTests test) : OpensWindow(test, "SpaceMissionWindow")
    {
        protected override void AfterClosing() => MainGroup_Home.Instance!.PlayNextLevel();
    }

    sealed class SevenDayPrizeManager(VisitTests test) : OpensWindow(test, "SevenDayPrizeWindow");

    sealed class FreeRewardManager(VisitTests test) : OpensWindow(test, "FreeRewardWindow")
    {
        protected override void SetUp(LevelMapLoaded map) => throw new InvalidOperationException("broken");
    }

    sealed class TeamDataManager(VisitTests test) : OpensWindow(test, "TeamJoinTipWindow")
    {
        protected override void SetUp(LevelMapLoaded map)
        {
            MainGroupWindow.Instance!.ShowTeamTab();
            map.FinishChainStay();
        }
    }

    sealed class Entry(VisitTests test, LevelToken token) : Node, ITokenTarget
    {
        public bool Collects(LevelToken other) => other == token;

        public void ReceiveTokens(int count, Action done)
        {
            test.Log($"{token} {test.Seconds:0.0}");
            After(count * .2f, done);
        }
    }

    double began;
    double Seconds => Clock.Time - began;

    /// <summary>Closes every window that opens, until the home screen accepts input again.</summary>
    void CloseAll()
    {
        for (var i = 0; MainGroupWindow.Instance!.IgnoresInput; i++)
        {
            Assert.True(i < 3000, "The home screen still ignores input.");
            game.Game.Step();
            PanelHelper.HidePanel<EmptyWindow>();
        }
    }

    // ---- windows and animations

    [Fact]
    public void Won_tokens_are_animated_first_then_the_way_to_the_next_level_and_then_windows_open()
    {
        game.Reach(51);
        Status.mapShownLevel = 50;
        MapUpkeep.Run([.. MapUpkeep.Table, .. MapUpkeep.ByServerTime]);                      // begins the events
        Status.TokensWon(LevelToken.pass) = 2;
        Status.TokensWon(LevelToken.cupRace) = 5;
        Status.TokensWon(LevelToken.winningStreak) = 1;
        foreach (var token in (LevelToken[])[LevelToken.winningStreak, LevelToken.cupRace, LevelToken.pass])
            game.Screen.Add(new Entry(this, token));
        Managers.Add(new LavaActivityManager(this));
        VisitMap();
        (began, game.Game.Running.IsInsideEditor) = (Clock.Time, true);
        game.Game.Tap(game.Screen.All<MainGroup_Home>().Single().Visible<TextButton>().Single());

        while (!log.Contains("LavaActivityWindow"))
        {
            Assert.True(MainGroupWindow.Instance!.IgnoresInput);
            var (level, lines) = (Status.mapShownLevel, game.Game.Lines.Count);
            game.Game.Step();
            if (Status.mapShownLevel != level) Log($"way {Seconds:0.0}");
            if (game.Game.Lines.Skip(lines).Any(static line => line.EndsWith("查询组排行榜, 分类:0"))) Log($"rivals {Seconds:0.0}");
        }

        Assert.Equal(["pass 1.0", "cupRace 1.3", "winningStreak 1.6", "rivals 2.3", "way 2.9", "LavaActivityWindow"], log);
        Assert.Equal(4.9, Seconds, .1);
        Assert.Equal(0, Status.TokensWon(LevelToken.cupRace));
        Assert.False(MapGame.IsOpen<LevelPreviewWindow>());  // the early tap was ignored
    }

    [Fact]
    public void After_two_windows_a_visit_opens_only_those_that_ignore_the_limit()
    {
        Managers.Add(new SevenDayPrizeManager(this));
        Managers.Add(new CupRaceManager(this));
        Managers.Add(new PassManager(this));
        Managers.Add(new GoldLevelSchedule(this));
        Status.autoOpenNextLevel = true;
        VisitMap();

        CloseAll();

        Assert.Equal(["TreasureChestWindow", "PassWindow", "CupRaceDetailWindow"], log);
        Assert.True(MapGame.IsOpen<LevelPreviewWindow>());
        Assert.Equal(7, Status.TokensWon(LevelToken.pass));
    }

    [Fact]
    public void Opening_the_team_page_ends_the_chain_of_windows()
    {
        Managers.Add(new TeamDataManager(this));
        Status.autoOpenNextLevel = true;
        VisitMap();

        CloseAll();

        Assert.Equal(MainTab.team, MainGroupWindow.Instance!.currentTab);
        Assert.False(MapGame.IsOpen<LevelPreviewWindow>() || Status.autoOpenNextLevel);
    }

    /// <summary>The player has tapped "Next" after a win, and then "Play" in the window of a race.</summary>
    [Fact]
    public void The_next_level_is_opened_only_once_and_not_covered()
    {
        Managers.Add(new SpaceMissionManager(this));
        Managers.Add(new LavaActivityManager(this, "LavaActivityStartWindow"));
        Status.autoOpenNextLevel = true;
        VisitMap();
        CloseAll();
        Assert.True(MapGame.IsOpen<LevelPreviewWindow>());
        Assert.Equal(["SpaceMissionWindow"], log);
        PanelHelper.HidePanel<LevelPreviewWindow>();
        game.Game.Step(5);
        Assert.False(MapGame.IsOpen<LevelPreviewWindow>());
    }

    [Fact]
    public void A_window_that_throws_does_not_block_the_home_screen()
    {
        Managers.Add(new FreeRewardManager(this));
        VisitMap();
        var failures = 0;
        for (var i = 0; i < 400 && MainGroupWindow.Instance!.IgnoresInput; i++)
            try { game.Game.Step(); }
            catch (AggregateException) { failures++; }

        Assert.False(MainGroupWindow.Instance!.IgnoresInput);
        Assert.Equal("FreeRewardWindow", Assert.Single(log));
        Assert.Equal(1, failures);
    }

    // ---- upkeep of events

    class LoggingManager(List<string> log) : IScheduled
    {
        void Log(string what) => log.Add($"{GetType().Name} {what}");
        public bool CheckExpire() { Log("expire"); return false; }
        public void TryStart() => Log("start");
        public void ResetDaily() => Log("new day");
        public void OnMapEntered() => Log("visit");
    }

    sealed class PlantTreeManager(List<string> log) : LoggingManager(log);
    sealed class WeekSignManager(List<string> log) : LoggingManager(log);
    sealed class ClearanceManager(List<string> log) : LoggingManager(log);
    sealed class SkyRaceManager(List<string> log) : LoggingManager(log);

    [Fact]
    public void Events_are_updated_in_their_order_and_competitions_wait_for_the_time_of_the_server()
    {
        Managers.Add(new ClearanceManager(log));
        Managers.Add(new WeekSignManager(log));
        Managers.Add(new SkyRaceManager(log));
        Managers.Add(new PlantTreeManager(log));
        VisitMap();
        Assert.Equal(
            [
                "PlantTreeManager expire", "PlantTreeManager start", "PlantTreeManager new day",
                "WeekSignManager expire", "WeekSignManager start", "WeekSignManager new day", "WeekSignManager visit",
            ],
            log);

        log.Clear();
        LevelMapLoaded.Instance!.OnTimeValidated(false);
        Assert.Empty(log);
        LevelMapLoaded.Instance.OnTimeValidated(true);
        Assert.Equal(
            ["SkyRaceManager expire", "ClearanceManager expire", "SkyRaceManager start", "ClearanceManager start"],
            log.Where(static line => !line.EndsWith("new day")));
    }
}
