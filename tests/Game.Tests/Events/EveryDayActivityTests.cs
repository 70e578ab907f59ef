namespace Cubegrove.Game.Tests.Events;

public sealed class EveryDayActivityTests : FlowTests
{
    static EveryDayActivityManager Today => EveryDayActivityManager.Instance;

    /// <summary>Updates the event as a visit to the map does, on a day of the week that begins on Sunday, 10 September 2023.</summary>
    void VisitOn(DayOfWeek day, string time = "12:00:00")
    {
        game.SetClock(new DateTime(2023, 9, 10).AddDays((int)day) + TimeSpan.Parse(time));
        Today.CheckExpire();
        Today.TryStart();
    }

    /// <param name="scoreRatio">Score divided by the one needed for three stars.</param>
    void Win(int index, int movesLeft, float scoreRatio = 1)
    {
        StartLevel(index, moves: 20);
        game.Status.movesUsed = 20 - movesLeft;
        Open<EndRocketWindow>().Active = false;
        game.Status.score = (int)(game.Status.targetScore * scoreRatio);
        Open<VictoryWindow>().Active = false;
    }

    /// <summary>Won colour balls, without the one that every player starts with.</summary>
    int BallsWon => inventory.randomPosBall - 1;
    static bool IsOnHomeScreen => ((IHomeEntrySource)Today).Sign != null;

    [Fact]
    public void Remaining_moves_count_once_for_each_new_level()
    {
        Progress.UpdateLevelStars(29, 3);
        VisitOn(DayOfWeek.Wednesday);
        Win(30, movesLeft: 7);
        Assert.Equal(7, Today.Progress);
        Win(30, movesLeft: 9);
        Assert.Equal(7, Today.Progress);
    }

    /// <summary>In these rounds, the player repeats levels that he has won before.</summary>
    [Fact]
    public void Rounds_of_the_clearance_event_count_like_new_levels()
    {
        Progress.UpdateLevelStars(29, 3);
        VisitOn(DayOfWeek.Wednesday);
        StartClearanceRound();
        game.Status.movesUsed = 13;
        Open<EndRocketWindow>();
        Open<VictoryWindow>();
        Assert.Equal(7, Today.Progress);
    }

    [Fact]
    public void Only_a_win_with_three_stars_counts_for_the_star_task()
    {
        Progress.UpdateLevelStars(29, 3);
        VisitOn(DayOfWeek.Friday);
        Win(30, movesLeft: 7);
        Win(31, movesLeft: 7, scoreRatio: .8f);
        Assert.Equal(1, Today.Progress);
    }

    [Theory]
    [InlineData(DayOfWeek.Monday, "r r r r r\ng b g b g", 1)]
    [InlineData(DayOfWeek.Monday, "r r r r r r r\ng b g b g b g", 0)]
    [InlineData(DayOfWeek.Tuesday, "r r r r r r r\ng b g b g b g", 1)]
    [InlineData(DayOfWeek.Thursday, "ro- bo y y\ng b r b", 1)]
    [InlineData(DayOfWeek.Saturday, "cbr ro- y y\ng b r b", 1)]
    [InlineData(DayOfWeek.Sunday, "cbr cbg y y\ng b r b", 1)]
    [InlineData(DayOfWeek.Sunday, "ro- bo y y\ng b r b", 0)]
    public void Board_tasks_count_only_when_the_level_is_won(DayOfWeek day, string board, int expected)
    {
        Progress.UpdateLevelStars(29, 3);
        VisitOn(day);
        for (var times = 0; times < 2; times++)              // the first attempt is abandoned
        {
            StartLevel(30, board);
            PanelHelper.ShowPanel<AchievementTipWindow>();
            game.Status.runState = GameRunState.running;
            game.Tap(0, 1);
            game.Step(30);
            Assert.Equal(expected > 0, AchievementTipWindow.Instance!.All<AchievementTipElement>().Any());
        }
        Assert.Equal(0, Today.Progress);
        Open<VictoryWindow>();
        Assert.Equal(expected, Today.Progress);
    }

    [Theory]
    [InlineData("2023-09-13 12:01")]
    [InlineData("2023-09-14 08:00")]
    public void A_won_level_counts_even_if_the_program_ends_during_the_final_animation(string nextStart)
    {
        Progress.UpdateLevelStars(29, 3);
        VisitOn(DayOfWeek.Wednesday);
        StartLevel(30, moves: 20);
        game.Status.movesUsed = 13;
        PendingWin.Instance.Save(Progress.levels[30]);
        Open<EndRocketWindow>();

        using var next = TestGame.Start(now: nextStart, store: game.Running.Store);
        Managers.Start();
        PendingWin.Instance.Grant();
        Assert.Equal((7, true), (Today.Progress, Today.CanClaimPrize));
    }

    // ---- change of the day

    [Fact]
    public void A_new_player_gets_the_first_task_on_the_next_day()
    {
        Progress.UpdateLevelStars(29, 3);
        Today.Load();
        VisitOn(DayOfWeek.Sunday, "23:59:59");
        Assert.Null(Today.CurrentTask);
        VisitOn(DayOfWeek.Monday, "00:00:09");
        Assert.Equal("rocket", Today.CurrentTask?.Name);
    }

    [Fact]
    public void The_prize_of_yesterday_can_be_claimed_before_the_new_task_begins()
    {
        Progress.UpdateLevelStars(29, 3);
        VisitOn(DayOfWeek.Wednesday);
        Win(30, movesLeft: 7);
        VisitOn(DayOfWeek.Thursday, "00:00:09");
        Assert.Equal(("moves", true), (Today.CurrentTask?.Name, IsOnHomeScreen));

        Today.ClaimPrize();
        Assert.Equal((1, "rocket_bomb", 0), (BallsWon, Today.CurrentTask?.Name, Today.Progress));
        VisitOn(DayOfWeek.Friday);
        Assert.Equal("3_star", Today.CurrentTask?.Name);     // no progress, so no prize is waiting
    }

    [Fact]
    public void After_all_three_prizes_there_is_no_task_until_the_next_day()
    {
        Progress.UpdateLevelStars(29, 3);
        VisitOn(DayOfWeek.Wednesday);
        Win(30, movesLeft: 19);
        Win(31, movesLeft: 6);
        Today.ClaimPrize();
        VisitOn(DayOfWeek.Wednesday, "23:00:00");
        Assert.Equal((3, null, false), (BallsWon, Today.CurrentTask, IsOnHomeScreen));
        VisitOn(DayOfWeek.Thursday);
        Assert.Equal("rocket_bomb", Today.CurrentTask?.Name);
    }

    // ---- claim window

    EveryDayActivityWindow ClaimInWindow()
    {
        Progress.UpdateLevelStars(29, 3);
        VisitOn(DayOfWeek.Wednesday);
        Win(30, movesLeft: 7);
        var window = Open<EveryDayActivityWindow>();
        window.OnEscape();                                   // can't be closed while a prize is waiting
        Wait(.5f);
        Tap(window, "Claim");
        return window;
    }

    [Fact]
    public void A_video_doubles_the_claimed_prize_once()
    {
        var window = ClaimInWindow();
        Assert.Equal(1, BallsWon);
        Wait(.5f);
        window.OnEscape();
        Wait(.5f);
        Tap(window, "Double");
        WatchVideo();
        GameInterfaceManager.Instance.PlayVideoComplete("true");
        Wait(1);

        Assert.Equal(2, BallsWon);
        Assert.Equal(2, Texts(PanelHelper.GetPanel<MultiItemGetWindow>()!).Count(static text => text == "×1"));
    }

    [Fact]
    public void Declining_the_video_keeps_the_single_prize()
    {
        var window = ClaimInWindow();
        Wait(2.5f);
        Tap(window, "NoThanks");
        Wait(.5f);
        Assert.Equal((1, false, false), (BallsWon, window.Active, PanelHelper.GetPanel<MultiItemGetWindow>() is { Active: true }));
    }

    [Fact]
    public void Without_an_available_video_the_prize_is_shown_at_once()
    {
        game.Running.Store.Set("AdsPlayManager_Prefix_every_day_activity", 99);
        ClaimInWindow();
        Assert.Equal((1, true), (BallsWon, PanelHelper.GetPanel<MultiItemGetWindow>()!.Active));
    }
}
