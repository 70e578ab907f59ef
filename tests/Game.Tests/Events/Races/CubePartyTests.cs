namespace Cubegrove.Game.Tests.Events;

public sealed class CubePartyTests : FlowTests
{
    static CubePartyManager Party => CubePartyManager.Instance;

    /// <summary>A party for red cubes.</summary>
    /// <param name="stage">Counted from 0.</param>
    void Begin(int stage = 0, int progress = 0)
    {
        Progress.UpdateLevelStars(29, 3);
        Party.Renew();
        game.Running.Store.Set("mo_KeyTargetNum_CubePartyManager", (int)CubePartyTargetKind.cube_red);
        game.Running.Store.Set("veko_KeyCurStage_CubePartyManager", stage);
        game.Running.Store.Set("veko_KeyProgressInCurStage_CubePartyManager", progress);
    }

    /// <summary>Twelve red cubes burst, each with a sign. Tells what the signs say.</summary>
    string[] BurstTwelve(int level, LevelDifficulty difficulty = LevelDifficulty.normal)
    {
        Play(level, "r r r r\nr r r r\nr r r r", difficulty: difficulty);
        PanelHelper.ShowPanel<AchievementTipWindow>();
        game.Status.runState = GameRunState.running;
        game.Tap(0, 1);
        game.Step(2);
        return Texts(AchievementTipWindow.Instance!);
    }

    static string? AtStake => ((IHasStakes)Party).GetStakes().Select(static stake => stake.Count).FirstOrDefault();

    /// <summary>Whether there is something to see on the home screen; then it has begun.</summary>
    bool ComeHome(Action? done = null)
    {
        game.Screen.Clear();
        game.Screen.Add(new LevelMap(), new PanelHelper());
        PanelHelper.ShowPanel<MainGroupWindow>();
        game.Step(30);
        return ((IPlaysOnMap)Party).Play(done ?? (static () => { }));
    }

    [Theory]
    [InlineData(true, 70, 3.95f)]
    [InlineData(false, 10, 3.15f)]
    public void What_a_level_brings_fills_the_stage_and_gives_its_prize(bool isDoubled, int left, float seconds)
    {
        Begin();
        if (isDoubled) DoublePrizeManager.Instance.AddMinutes(15);
        Assert.Equal(Enumerable.Repeat("+5", 12), BurstTwelve(30, LevelDifficulty.veryHard));
        Assert.Equal(("+60", 0), (AtStake, Party.ProgressInCurStage));

        var (bombs, isOver) = (inventory.randomPosBomb.Value, false);
        Assert.True(ComeHome(() => isOver = true));
        Wait(1.2f);
        Assert.Contains("×60", Texts(PanelHelper.GetPanel<CubePartyGetPrizeWidget>()!));
        Wait(.2f);
        Assert.Equal(isDoubled, Texts(PanelHelper.GetPanel<CubePartyGetPrizeWidget>()!).Contains("×120"));
        Wait(seconds - 1.5f);
        Assert.False(isOver);
        Wait(.2f);
        Assert.True(isOver);
        Assert.Equal((1, left, bombs + 1, null), (Party.CurStage, Party.ProgressInCurStage, inventory.randomPosBomb.Value, AtStake));
    }

    [Theory]
    [InlineData(1, 1, 60)]                                       // 60 of 100
    [InlineData(0, 1, 10)]                                       // 50 of 50, and 10 of 100
    public void Nothing_counts_twice_when_the_game_ends_while_it_is_counted(int stage, int expectedStage, int expectedProgress)
    {
        Begin(stage);
        BurstTwelve(30, LevelDifficulty.veryHard);
        ComeHome();
        Wait(1);
        var bombs = inventory.randomPosBomb.Value;

        using var again = TestGame.Start(store: game.Running.Store);
        OnlineParamDebugManager.Instance.LoadDefaults();
        again.Screen.Add(new LevelMap(), new PanelHelper());
        PanelHelper.ShowPanel<MainGroupWindow>();
        again.Step(30);
        for (var visits = 0; visits < 2; visits++)
        {
            ((IPlaysOnMap)Party).Play(static () => { });
            again.Step(5 * 60);
        }
        Assert.Equal((expectedStage, expectedProgress), (Party.CurStage, Party.ProgressInCurStage));
        Assert.Equal(bombs + expectedStage - stage, PlayerDataManager.Instance.inventory.randomPosBomb.Value);
    }

    [Theory]
    [InlineData(950, 4, 150, -1)]
    [InlineData(1100, 5, 100, 30)]
    public void What_is_left_over_may_end_the_next_stage_too(int progress, int stage, int left, int lifeMinutes)
    {
        Begin(stage: 3, progress);
        ComeHome();
        Wait(6);
        Assert.Equal((stage, left), (Party.CurStage, Party.ProgressInCurStage));
        Assert.Equal(15 * 60, DoublePrizeManager.Instance.GetRemainingSeconds(), 10.0);
        Assert.Equal(Math.Max(0, lifeMinutes), PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft(), 1.0);
        Assert.False(((IPlaysOnMap)Party).Play(static () => { }));
    }

    [Fact]
    public void Only_new_levels_count_and_lost_ones_bring_nothing()
    {
        Begin();
        Assert.Equal(12, BurstTwelve(30).Length);
        PlayerDataManager.Instance.LoseLevel();
        Assert.Null(AtStake);
        Progress.UpdateLevelStars(31, 3);
        BurstTwelve(30);
        Assert.Null(AtStake);
    }

    [Theory]
    [InlineData("2023-09-11 10:00:30", "2023-09-17 23:59:30")]   // a Monday
    [InlineData("2023-09-17 20:00:00", "2023-09-17 23:59:00")]
    public void A_party_lasts_until_Sunday_night_and_the_next_one_begins_anew(string begin, string end)
    {
        game.Sleep(DateTime.Parse(begin) - Clock.Now);
        Begin(stage: 2, progress: 30);
        Assert.Equal(DateTime.Parse(end), Party.EndTime, TimeSpan.FromSeconds(1));
        BurstTwelve(30);
        game.Sleep(TimeSpan.FromDays(7));
        Party.Renew();
        Assert.Equal((true, 0, 0, null), (Party.IsRunning, Party.CurStage, Party.ProgressInCurStage, AtStake));
    }

    /// <summary>Who sits on the home screen. A prize that waits is not taken away.</summary>
    [Theory]
    [InlineData(30, 0)]
    [InlineData(60, 60)]
    public void Monday_brings_the_next_party(int progress, int left)
    {
        Begin(stage: 0, progress);
        game.Sleep(TimeSpan.FromDays(1));
        MapUpkeep.BeginDay();
        Assert.Equal((left, left == 0), (Party.ProgressInCurStage, Party.IsRunning));
    }

    [Fact]
    public void Double_minutes_add_up_and_do_not_run_before_they_were_won()
    {
        var twice = DoublePrizeManager.Instance;
        Assert.Equal(-1, twice.GetRemainingSeconds());
        twice.AddMinutes(30);
        twice.AddMinutes(15);
        Assert.Equal(45 * 60, twice.GetRemainingSeconds(), 1.0);
        game.Sleep(TimeSpan.FromHours(-1));
        Assert.Equal(-1, twice.GetRemainingSeconds());
        game.Sleep(TimeSpan.FromHours(3));
        twice.AddMinutes(15);
        Assert.Equal(15 * 60, twice.GetRemainingSeconds(), 1.0);
    }

    [Fact]
    public void Who_has_collected_nothing_yet_gets_the_rules_and_others_their_stages()
    {
        Begin();
        ComeHome();
        ((IStandsOnHome)Party).OnTapped();
        Assert.True(PanelHelper.GetPanel<CubePartyDetailWindow>()!.Active);
        Begin(stage: 24, progress: 40_000);
        Party.ClaimStagePrize();                                 // the last one
        Assert.Equal(500 + 100, inventory.gold.Value);
        ((IStandsOnHome)Party).OnTapped();
        game.Step(30);
        Assert.True(PanelHelper.GetPanel<CubePartyWindow>()!.Active);
        Assert.False(Party.CanClaimPrize);
    }

    /// <summary>Seconds until the second amount is seen, and until all is over.</summary>
    [Theory]
    [InlineData(true, 0, 1.3f, 3.1f)]
    [InlineData(false, 0, float.NaN, 2.3f)]
    [InlineData(true, 25, 1.3f, 2.3f)]                           // no stage is left whose prize could follow
    public void A_prize_is_doubled_before_ones_eyes_and_the_next_stage_shows_its_own(bool isDoubled, int stage, float second, float over)
    {
        Begin(stage);
        game.Screen.Add(new PanelHelper());
        var widget = Open<PrizeGetWidget>();
        var (seen, isOver) = (float.NaN, float.NaN);
        widget.Show(Goods.Of(coins: 7).ToItems(), Goods.Of(coins: 14).ToItems(), isDoubled, () => isOver = (float)Clock.Time);
        var began = (float)Clock.Time;
        while (float.IsNaN(isOver) && Clock.Time < began + 5)
        {
            if (float.IsNaN(seen) && Texts(widget).Contains("14")) seen = (float)Clock.Time;
            game.Step();
        }
        Assert.Equal((second, over), (seen - began, isOver - began), static (one, other) => Near(one.Item1, other.Item1) && Near(one.Item2, other.Item2));
    }

    static bool Near(float one, float other) => float.IsNaN(one) ? float.IsNaN(other) : MathF.Abs(one - other) < .1f;
}
