namespace Cubegrove.Game.Tests.Map;

/// <summary>What happens by itself when the player comes to the map. Events are played by doubles with their names.</summary>
public sealed class VisitTests : IDisposable
{
    readonly MapGame game = new(level: 50);
    readonly List<string> log = [];

    public void Dispose() => game.Dispose();

    static GameStatus Status => GamePlay.mGameStatus;

    /// <summary>From a level, so that the cover has to fade first. Ends when the map begins to run.</summary>
    void ComeToMap()
    {
        game.Game.Running.Scenes.Register((int)SceneId.level_Main, () => new MapScene());
        game.Game.Running.Scenes.Register((int)SceneId.level_Loading, () => new Node());
        LevelManager.Instance.SwitchScene(SceneId.level_GamePlay, SceneId.level_Main);
        while (MainGroupWindow.Instance == null) game.Game.Step();
    }

    void Says(string what) => log.Add(what);

    // ---- doubles

    sealed class Shown : WindowBase { public Shown() => Fill(); }

    class Offers(VisitTests test, string window) : IOpensOnMap
    {
        static Template Template => new("Shown", static () => new Shown());
        protected virtual void SetUp(LevelMapLoaded map) { }
        protected virtual void AfterClosing() { }

        public IEnumerable<Occasion> Occasions =>
            [new(window, static () => true) { Before = () => test.Says(window), Template = Template, SetUp = (_, map) => SetUp(map), After = AfterClosing }];
    }

    sealed class LavaActivityManager(VisitTests test) : Offers(test, "LavaActivityWindow");
    sealed class GoldLevelSchedule(VisitTests test) : Offers(test, "TreasureChestWindow");
    sealed class PassManager(VisitTests test) : Offers(test, "PassWindow")
    {
        protected override void AfterClosing() => Status.TokensWon(LevelToken.pass) = 7;
    }

    sealed class CupRaceManager(VisitTests test) : Offers(test, "CupRaceDetailWindow");
    sealed class SevenDayPrizeManager(VisitTests test) : Offers(test, "SevenDayPrizeWindow");

    sealed class FreeRewardManager(VisitTests test) : Offers(test, "FreeRewardWindow")
    {
        protected override void SetUp(LevelMapLoaded map) => throw new InvalidOperationException("broken");
    }

    sealed class TeamDataManager(VisitTests test) : Offers(test, "TeamJoinTipWindow")
    {
        protected override void SetUp(LevelMapLoaded map)
        {
            MainGroupWindow.Instance!.ShowTeamTab();
            map.FinishChainStay();
        }
    }

    sealed class Entry(VisitTests test, LevelToken token) : Node, ICollectsTokens
    {
        public bool Collects(LevelToken other) => other == token;

        public void Play(int count, Action done)
        {
            test.Says($"{token} {test.Seconds:0.0}");
            After(count * .2f, done);
        }
    }

    double began;
    double Seconds => Clock.Time - began;

    /// <summary>Closes what opens, until the player has the home screen back.</summary>
    void CloseAll()
    {
        for (var i = 0; MainGroupWindow.Instance!.IsShut; i++)
        {
            Assert.True(i < 3000, "The home screen stays shut.");
            game.Game.Step();
            PanelHelper.HidePanel<Shown>();
        }
    }

    // ---- tests

    [Fact]
    public void What_was_won_flies_in_one_after_the_other_before_the_way_goes_on_and_windows_open()
    {
        game.Reach(51);
        (Status.mapShownLevel, Status.TokensWon(LevelToken.pass), Status.TokensWon(LevelToken.cupRace), Status.TokensWon(LevelToken.winningStreak)) = (50, 2, 5, 1);
        foreach (var token in (LevelToken[])[LevelToken.winningStreak, LevelToken.cupRace, LevelToken.pass]) game.Screen.Add(new Entry(this, token));
        Managers.Join(new LavaActivityManager(this));
        ComeToMap();
        (began, game.Game.Running.IsInsideEditor) = (Clock.Time, true);
        game.Game.Tap(game.Screen.All<MainGroup_Home>().Single().Visible<TextButton>().Single());

        while (!log.Contains("LavaActivityWindow"))
        {
            Assert.True(MainGroupWindow.Instance!.IsShut);
            var (level, lines) = (Status.mapShownLevel, game.Game.Lines.Count);
            game.Game.Step();
            if (Status.mapShownLevel != level) Says($"way {Seconds:0.0}");
            if (game.Game.Lines.Skip(lines).Any(static line => line == "查询组排行榜, 分类:0")) Says($"rivals {Seconds:0.0}");
        }

        Assert.Equal(["pass 1.0", "cupRace 1.3", "winningStreak 1.6", "rivals 2.3", "way 2.9", "LavaActivityWindow"], log);
        Assert.Equal(4.9, Seconds, .1);
        Assert.Equal(0, Status.TokensWon(LevelToken.cupRace));
        Assert.False(MapGame.IsOpen<LevelPreviewWindow>());  // the tap came too soon
    }

    [Fact]
    public void After_two_windows_the_rest_waits_for_the_next_visit()
    {
        foreach (var manager in (object[])[new SevenDayPrizeManager(this), new CupRaceManager(this), new PassManager(this), new GoldLevelSchedule(this)]) Managers.Join(manager);
        Status.autoOpenNextLevel = true;
        ComeToMap();

        CloseAll();

        Assert.Equal(["TreasureChestWindow", "PassWindow", "CupRaceDetailWindow"], log);
        Assert.True(MapGame.IsOpen<LevelPreviewWindow>());
        Assert.Equal(7, Status.TokensWon(LevelToken.pass));
    }

    [Fact]
    public void Who_goes_to_the_team_stays_there()
    {
        Managers.Join(new TeamDataManager(this));
        Status.autoOpenNextLevel = true;
        ComeToMap();

        CloseAll();

        Assert.Equal(MainTab.team, MainGroupWindow.Instance!.currentTab);
        Assert.False(MapGame.IsOpen<LevelPreviewWindow>() || Status.autoOpenNextLevel);
    }

    [Fact]
    public void A_window_that_fails_holds_nobody_up()
    {
        Managers.Join(new FreeRewardManager(this));
        ComeToMap();
        var failures = 0;
        for (var i = 0; i < 400 && MainGroupWindow.Instance!.IsShut; i++)
            try { game.Game.Step(); }
            catch (AggregateException) { failures++; }

        Assert.False(MainGroupWindow.Instance!.IsShut);
        Assert.Equal("FreeRewardWindow", Assert.Single(log));
        Assert.Equal(1, failures);
    }

    // ---- upkeep

    class Kept(List<string> log) : IKeptUp
    {
        void Says(string what) => log.Add($"{GetType().Name} {what}");
        public bool CheckExpire() { Says("expire"); return false; }
        public void TryStart() => Says("start");
        public void ResetDaily() => Says("day");
        public void OnMapEntered() => Says("more");
    }

    sealed class PlantTreeManager(List<string> log) : Kept(log);
    sealed class WeekSignManager(List<string> log) : Kept(log);
    sealed class ClearanceManager(List<string> log) : Kept(log);
    sealed class SkyRaceManager(List<string> log) : Kept(log);

    [Fact]
    public void Events_are_kept_up_in_their_order_and_those_played_against_others_wait_for_the_servers_time()
    {
        foreach (var manager in (object[])[new ClearanceManager(log), new WeekSignManager(log), new SkyRaceManager(log), new PlantTreeManager(log)]) Managers.Join(manager);
        ComeToMap();
        Assert.Equal(["PlantTreeManager expire", "PlantTreeManager start", "PlantTreeManager day", "WeekSignManager expire", "WeekSignManager start", "WeekSignManager more"], log);

        log.Clear();
        LevelMapLoaded.Instance!.OnTimeValidated(false);
        Assert.Empty(log);
        LevelMapLoaded.Instance.OnTimeValidated(true);
        Assert.Equal(["SkyRaceManager expire", "ClearanceManager expire", "SkyRaceManager start", "ClearanceManager start"], log);
    }
}
