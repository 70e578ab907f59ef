namespace Cubegrove.Game.Tests.Events;

public sealed class WinningStreakTests : IDisposable
{
    const string Monday = "2026-01-05 12:00", Friday = "2026-01-09 18:00";

    MapGame game = new(level: 50, now: Monday, opener: nameof(WinningStreakDataManager));

    public void Dispose() => game.Dispose();

    static WinningStreakDataManager Streak => WinningStreakDataManager.Instance;
    static PlayerInventory Inventory => PlayerDataManager.Instance.inventory;

    void StartAt(string now, int level = 50)
    {
        game.Dispose();
        game = new(level, now, opener: nameof(WinningStreakDataManager));
        Streak.Renew();
    }

    static void Win(int levels)
    {
        for (var i = 0; i < levels; i++)
            if (Streak is ITokenReceiver { IsOpen: true } receiver) receiver.AddTokens(1);
    }

    static void Lose() => PlayerDataManager.Instance.LoseLevel();

    [Theory]
    [InlineData("2026-01-05 00:10:00", 50, "2026-01-06 23:59:00", 50)]   // a Monday
    [InlineData("2026-01-06 21:30:30", 50, "2026-01-06 23:59:30", 50)]
    [InlineData("2026-01-07 12:00:00", 50, "2026-01-08 23:59:00", 50)]
    [InlineData("2026-01-09 18:00:00", 50, "2026-01-11 23:59:00", 120)]
    [InlineData("2026-01-11 23:59:30", 50, null, 0)]
    [InlineData("2026-01-09 18:00:00", 49, null, 0)]
    public void A_streak_event_lasts_two_days_or_a_weekend(string now, int level, string? end, int maxWins)
    {
        StartAt(now, level);
        Assert.Equal((end != null, maxWins), (Streak.IsRunning, Streak.MaxProgress));
        if (end != null) Assert.Equal(DateTime.Parse(end), Streak.EndTime);
    }

    [Fact]
    public void After_a_lost_level_the_next_prize_needs_all_its_wins_again()
    {
        StartAt(Friday);
        Assert.Equal((25, 120), (Streak.MaxPrizeCount, Streak.MaxProgress));
        Win(10);
        Assert.Equal(Goods.Of(coins: 30, rockets: 1, bombs: 1, colourBalls: 1), Streak.ClaimAll());
        Lose();
        Win(14);
        Assert.Equal(new(), Streak.ClaimAll());
        var (coins, hammers) = (Inventory.gold.Value, Inventory.hammerNum.Value);
        Win(1);
        Assert.Equal(Goods.Of(coins: 15, hammers: 1), Streak.ClaimAll());
        Assert.Equal((coins + 15, hammers + 1), (Inventory.gold, Inventory.hammerNum));
    }

    [Fact]
    public void A_complete_streak_cannot_be_lost_and_is_paid_after_the_end()
    {
        StartAt(Monday);
        Win(60);
        Lose();
        Assert.Equal(50, Streak.Progress);
        game.Game.MoveClock(TimeSpan.FromDays(2));
        Assert.False(Streak.CheckExpire());
        Streak.ClaimAll();
        Streak.Renew();
        Assert.Equal((0, 0, 50), (Streak.Progress, Streak.GetPrizeCount, Streak.MaxProgress));
        Assert.True(Streak.IsRunning);
    }

    [Fact]
    public void Closing_the_program_during_a_level_counts_as_a_loss_for_all_events()
    {
        var store = new Store();
        using (TestGame.Start(now: Friday, store: store))
        {
            Managers.Start();
            ProgressManager.Instance.UpdateLevelStars(50, 3);
            Streak.Renew();
            LavaActivityManager.Instance.Renew();
            LavaActivityManager.Instance.StartRun();
            SpaceMissionManager.Instance.BeginNow(days: 1);
            Win(4);
            for (var i = 0; i < 2; i++)
            {
                ((ILevelWonListener)LavaActivityManager.Instance).OnLevelWon(3);
                SpaceMissionManager.Instance.AddTokens(1);
            }
            Assert.Equal((4, 2, 2), (Streak.Progress, LavaActivityManager.Instance.Progress, SpaceMissionManager.Instance.Progress));
            PlayerDataManager.Instance.SetPlayerInLevel(true);
        }
        using var next = TestGame.Start(now: Friday, store: store);
        Managers.Start();
        Assert.Equal(
            (0, true, 0, 4),
            (Streak.Progress, LavaActivityManager.Instance.HasFailed, SpaceMissionManager.Instance.Progress, Inventory.live));
        Assert.Equal(4, Streak.ShownProgress);               // the window still has to show the loss
    }

    // ---- window

    WinningStreakWindow Open(int shown)
    {
        Streak.TakeFirstShow();
        Streak.ShownProgress = shown;
        return game.Game.Open<WinningStreakWindow>();
    }

    [Fact]
    public void The_next_route_begins_as_soon_as_the_gifts_of_the_last_one_are_claimed()
    {
        StartAt(Monday);
        Win(3);
        game.Game.MoveClock(TimeSpan.FromDays(2));
        game.ShowHome();
        var window = Open(shown: 3);
        game.Game.StepUntil(static () => !Streak.CanClaimPrize);
        Assert.False(Streak.IsRunning);
        window.Active = false;
        Assert.True(Streak.IsRunning);
    }

    /// <summary>The device may have slept since the player's last level.</summary>
    [Theory]
    [InlineData(MainTab.home)]
    [InlineData(MainTab.chapter)]
    public void After_some_days_on_the_home_screen_the_next_route_begins_before_the_next_level(MainTab page)
    {
        StartAt(Monday);
        Streak.TakeFirstShow();
        game.Visit();
        Win(3);
        OpenPage(page);
        game.Game.MoveClock(TimeSpan.FromDays(2));
        game.Game.Step(60);
        OpenPage(MainTab.home);
        game.Game.WaitFor(nameof(WinningStreakWindow));
        game.Game.StepUntil(static () => !Streak.CanClaimPrize);
        PanelHelper.HideAll();
        Assert.Equal((true, 0), (Streak.IsRunning, Streak.Progress));

        void OpenPage(MainTab tab) => game.Game.Tap(game.Screen.Visible<TabButton>().ElementAt(tab - MainTab.shop));
    }

    [Fact]
    public void The_flower_of_a_win_does_not_fly_to_the_next_route()
    {
        StartAt(Monday);
        Win(1);
        GamePlay.mGameStatus.TokensWon(LevelToken.winningStreak) = 1;
        game.Game.MoveClock(TimeSpan.FromDays(2));
        Streak.Renew();
        Assert.Equal((0, 0), (Streak.Progress, GamePlay.mGameStatus.TokensWon(LevelToken.winningStreak)));
    }

    static int Flowers(WinningStreakWindow window) => window.All<WinningStreakLvPoint>().Count(static point => point.IsPassed);

    void Wait(float seconds) => game.Game.Step((int)(seconds * 60));

    [Fact]
    public void The_window_shows_the_climb_and_new_prizes_and_cannot_be_closed_meanwhile()
    {
        StartAt(Monday);
        Win(3);
        var (coins, rockets) = (Inventory.gold.Value, Inventory.randomPosRocket.Value);
        var window = Open(shown: 0);
        Wait(1);
        window.OnEscape();
        Wait(.9f);
        Assert.Equal((true, coins), (window.Shown, Inventory.gold));
        Assert.InRange(Flowers(window), 1, 3);

        Wait(2);
        Assert.Equal((3, coins + 10, rockets + 1), (Flowers(window), Inventory.gold, Inventory.randomPosRocket));
        Assert.Contains(nameof(MultiItemGetWindow), game.Game.Windows);
        PanelHelper.GetPanel<MultiItemGetWindow>()!.OnEscape();
        game.Game.Settle();
        window.OnEscape();
        game.Game.Settle();

        Open(shown: Streak.ShownProgress);                   // nothing is shown or paid twice
        Wait(.5f);
        window.OnEscape();
        game.Game.Settle();
        Assert.Equal((false, coins + 10), (window.Shown, Inventory.gold));
    }

    [Fact]
    public void The_first_opening_also_shows_wins_from_before()
    {
        StartAt(Monday);
        Win(3);
        var window = game.Game.Open<WinningStreakWindow>();
        Wait(6);
        Assert.Equal((3, 3), (Flowers(window), Streak.ShownProgress));
    }

    [Fact]
    public void After_a_lost_level_the_window_shows_the_fall_to_the_start()
    {
        StartAt(Monday);
        Win(12);
        Lose();
        var coins = Inventory.gold.Value;
        var window = Open(shown: 12);
        Wait(.4f);
        Assert.Equal(12, Flowers(window));
        Wait(.9f);
        Assert.InRange(Flowers(window), 1, 11);
        Wait(2);
        Assert.Equal((0, 0, coins), (Flowers(window), Streak.ShownProgress, Inventory.gold));
        window.OnEscape();
        game.Game.Settle();
        Assert.False(window.Shown);
    }

    [Fact]
    public void The_window_opens_by_itself_at_the_start_and_after_a_loss()
    {
        Assert.Equal([nameof(WinningStreakWindow)], game.Visit());
        Assert.Empty(game.Visit());
        Win(2);
        Assert.Empty(game.Visit());
        Streak.ShownProgress = 2;
        Lose();
        Assert.Equal([nameof(WinningStreakWindow)], game.Visit());
    }

    // ---- tip before giving up a level

    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "me 2 gift 4 gift")]
    [InlineData(4, "2 3 me gift 6")]
    [InlineData(49, "46 47 48 me gift")]
    [InlineData(50, "")]
    public void The_tip_before_giving_up_shows_the_next_prizes(int streak, string steps)
    {
        StartAt(Monday);
        Win(streak);
        var tip = new WinningStreak_FailTip();
        game.Screen.Add(tip);
        tip.Refresh();
        Assert.Equal(steps, string.Join(' ', game.Screen.Visible<WinningStreak_FailTip_Element>().Select(Read)));

        static string Read(Node step) => step.Visible<Portrait>().Any() ? "me" : step.Visible<Text>().SingleOrDefault()?.Value ?? "gift";
    }
}
