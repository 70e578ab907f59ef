namespace Cubegrove.Game.Tests.Events;

public sealed class CubePartyTests : FlowTests
{
    static CubePartyManager Party => CubePartyManager.Instance;

    /// <summary>Starts a party that counts red cubes.</summary>
    /// <param name="stage">Zero-based index of the stage.</param>
    void Begin(int stage = 0, int progress = 0)
    {
        Progress.UpdateLevelStars(29, 3);
        Party.Renew();
        game.Running.Store.Set("mo_KeyTargetNum_CubePartyManager", (int)CubePartyTargetKind.cube_red);
        game.Running.Store.Set("veko_KeyCurStage_CubePartyManager", stage);
        game.Running.Store.Set("veko_KeyProgressInCurStage_CubePartyManager", progress);
    }

    /// <summary>Bursts twelve red cubes and returns the texts of the tips that appear over them.</summary>
    string[] BurstTwelve(int level, LevelDifficulty difficulty = LevelDifficulty.normal)
    {
        StartLevel(level, "r r r r\nr r r r\nr r r r", difficulty: difficulty);
        PanelHelper.ShowPanel<AchievementTipWindow>();
        game.Status.runState = GameRunState.running;
        game.Tap(0, 1);
        game.Step(2);
        return Texts(AchievementTipWindow.Instance!);
    }

    static string? StakeText => ((IStakeSource)Party).GetStakes().Select(static stake => stake.Count).FirstOrDefault();

    /// <summary>Opens the home screen. Returns true if the party has an animation to play there, which has then started.</summary>
    bool OpenHomeScreen(Action? done = null)
    {
        game.Screen.Clear();
        game.Screen.Add(new LevelMap(), new PanelHelper());
        PanelHelper.ShowPanel<MainGroupWindow>();
        game.Step(30);
        return ((IMapAnimation)Party).Play(done ?? (static () => { }));
    }

    [Theory]
    [InlineData(true, 70, 3.95f)]
    [InlineData(false, 10, 3.15f)]
    public void Collected_cubes_fill_the_stage_on_the_home_screen_and_give_its_prize(bool isDoubled, int left, float seconds)
    {
        Begin();
        if (isDoubled) DoublePrizeManager.Instance.AddMinutes(15);
        Assert.Equal(Enumerable.Repeat("+5", 12), BurstTwelve(30, LevelDifficulty.veryHard));
        Assert.Equal(("+60", 0), (StakeText, Party.ProgressInCurStage));
        ((IBoardListener)Party).OnGoalsMet();
        game.MoveClock(TimeSpan.FromMinutes(16));            // the player comes back to the map after the double time

        var (bombs, isOver) = (inventory.randomPosBomb.Value, false);
        Assert.True(OpenHomeScreen(() => isOver = true));
        Wait(1.2f);
        Assert.Contains("×60", Texts(PanelHelper.GetPanel<CubePartyGetPrizeWidget>()!));
        Wait(.2f);
        Assert.Equal(isDoubled, Texts(PanelHelper.GetPanel<CubePartyGetPrizeWidget>()!).Contains("×120"));
        Wait(seconds - 1.5f);
        Assert.False(isOver);
        Wait(.2f);
        Assert.True(isOver);
        Assert.Equal((1, left, bombs + 1, null), (Party.CurStage, Party.ProgressInCurStage, inventory.randomPosBomb.Value, StakeText));
    }

    [Theory]
    [InlineData(1, 1, 60)]                                       // 60 of 100
    [InlineData(0, 1, 10)]                                       // 50 of 50, and 10 of 100
    public void Closing_the_game_during_the_animation_counts_cubes_and_prizes_once(int stage, int expectedStage, int expectedProgress)
    {
        Begin(stage);
        BurstTwelve(30, LevelDifficulty.veryHard);
        OpenHomeScreen();
        Wait(1);
        var bombs = inventory.randomPosBomb.Value;

        using var again = TestGame.Start(store: game.Running.Store);
        OnlineParamDebugManager.Instance.LoadDefaults();
        again.Screen.Add(new LevelMap(), new PanelHelper());
        PanelHelper.ShowPanel<MainGroupWindow>();
        again.Step(30);
        for (var visits = 0; visits < 2; visits++)
        {
            ((IMapAnimation)Party).Play(static () => { });
            again.Step(5 * 60);
        }
        Assert.Equal((expectedStage, expectedProgress), (Party.CurStage, Party.ProgressInCurStage));
        Assert.Equal(bombs + expectedStage - stage, PlayerDataManager.Instance.inventory.randomPosBomb.Value);
    }

    [Theory]
    [InlineData(950, 4, 150, -1)]
    [InlineData(1100, 5, 100, 30)]
    public void Surplus_cubes_can_complete_several_stages(int progress, int stage, int left, int lifeMinutes)
    {
        Begin(stage: 3, progress);
        OpenHomeScreen();
        Wait(6);
        Assert.Equal((stage, left), (Party.CurStage, Party.ProgressInCurStage));
        Assert.Equal(15 * 60, DoublePrizeManager.Instance.GetRemainingSeconds(), 10.0);
        Assert.Equal(Math.Max(0, lifeMinutes), PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft(), 1.0);
        Assert.False(((IMapAnimation)Party).Play(static () => { }));
    }

    [Fact]
    public void The_growing_bar_has_the_thousands_separators_of_the_players_language()
    {
        game.Running.Assets.Words.Language = "de";
        Begin(stage: 6, progress: 1100);
        var bar = new CubePartyProgress();
        game.Screen.Add(bar);
        bar.Show(1050);
        bar.Grow(seconds: 1);
        Wait(.5f);
        Assert.Matches(@"^1\.0\d\d/1\.200$", Caption());
        Wait(1);
        Assert.Equal("1.100/1.200", Caption());

        string Caption() => bar.Visible<Bar>().Single().Caption.Value;
    }

    [Fact]
    public void Only_cubes_of_new_won_levels_count()
    {
        Begin();
        Assert.Equal(12, BurstTwelve(30).Length);
        PlayerDataManager.Instance.LoseLevel();
        Assert.Null(StakeText);
        Progress.UpdateLevelStars(31, 3);
        BurstTwelve(30);
        Assert.Null(StakeText);
    }

    [Theory]
    [InlineData("2023-09-11 10:00:30", "2023-09-17 23:59:30")]   // a Monday
    [InlineData("2023-09-17 20:00:00", "2023-09-17 23:59:00")]
    public void A_party_lasts_until_Sunday_night_and_the_next_one_starts_at_zero(string begin, string end)
    {
        game.SetClock(begin);
        Begin(progress: 38);
        Assert.Equal(DateTime.Parse(end), Party.EndTime, TimeSpan.FromSeconds(1));
        BurstTwelve(30);                                     // 50 of 50, but the player returns to the map too late
        game.MoveClock(TimeSpan.FromDays(7));
        Party.Renew();
        Assert.Equal((true, 0, 0, null), (Party.IsRunning, Party.CurStage, Party.ProgressInCurStage, StakeText));
    }

    /// <summary>The player stays on the home screen over midnight. A waiting prize is kept.</summary>
    [Theory]
    [InlineData(30, 0)]
    [InlineData(60, 60)]
    public void A_new_party_begins_on_Monday_unless_a_prize_is_waiting(int progress, int left)
    {
        Begin(stage: 0, progress);
        game.MoveClock(TimeSpan.FromDays(1));
        MapUpkeep.RenewEvents();
        Assert.Equal((left, left == 0), (Party.ProgressInCurStage, Party.IsRunning));
    }

    [Fact]
    public void Double_prize_minutes_add_up_and_are_invalid_if_the_clock_was_set_back()
    {
        var bonus = DoublePrizeManager.Instance;
        Assert.Equal(-1, bonus.GetRemainingSeconds());
        bonus.AddMinutes(30);
        bonus.AddMinutes(15);
        Assert.Equal(45 * 60, bonus.GetRemainingSeconds(), 1.0);
        game.MoveClock(TimeSpan.FromHours(-1));
        Assert.Equal(-1, bonus.GetRemainingSeconds());
        foreach (var hoursLater in (int[])[0, 3])
        {
            game.MoveClock(TimeSpan.FromHours(hoursLater));
            bonus.AddMinutes(15);
            Assert.Equal(15 * 60, bonus.GetRemainingSeconds(), 1.0);
        }
    }

    [Fact]
    public void The_home_entry_opens_the_rules_first_and_the_stages_after_some_progress()
    {
        Begin();
        OpenHomeScreen();
        ((IHomeEntrySource)Party).OnTapped();
        Assert.True(PanelHelper.GetPanel<CubePartyDetailWindow>()!.Active);
        Begin(stage: 24, progress: 40_000);
        Party.ClaimStagePrize();                             // the last prize
        Assert.Equal(500 + 100, inventory.gold.Value);
        ((IHomeEntrySource)Party).OnTapped();
        game.Step(30);
        Assert.True(PanelHelper.GetPanel<CubePartyWindow>()!.Active);
        Assert.False(Party.CanClaimPrize);
    }

    /// <summary>Seconds until the doubled amount appears, and until the animation ends.</summary>
    [Theory]
    [InlineData(true, 0, 1.3f, 3.1f)]
    [InlineData(false, 0, float.NaN, 2.3f)]
    [InlineData(true, 25, 1.3f, 2.3f)]                       // the last stage, so no next prize is shown
    public void The_prize_animation_doubles_the_amount_and_then_shows_the_next_prize(
        bool isDoubled, int stage, float doubledAt, float endsAt)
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
        Assert.Equal(
            (doubledAt, endsAt),
            (seen - began, isOver - began),
            static (one, other) => Near(one.Item1, other.Item1) && Near(one.Item2, other.Item2));
    }

    static bool Near(float one, float other) => float.IsNaN(one) ? float.IsNaN(other) : MathF.Abs(one - other) < .1f;
}
