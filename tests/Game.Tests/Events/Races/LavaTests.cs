namespace Cubegrove.Game.Tests.Events;

public sealed class LavaTests
{
    readonly Store store = new();

    static LavaActivityManager Lava => LavaActivityManager.Instance;
    static int Coins => PlayerDataManager.Instance.inventory.gold;

    /// <summary>Opens the map at this time of 5 May 2026, with the data saved by earlier games.</summary>
    TestGame Start(string time)
    {
        var game = TestGame.Start(now: $"2026-05-05 {time}", store: store);
        ProgressManager.Instance.UpdateLevelStars(30, 3);
        Lava.Load();
        Lava.CheckExpire();
        Lava.TryStart();
        return game;
    }

    [Fact]
    public void A_player_who_fails_at_the_last_stage_gets_no_coins_and_has_to_wait()
    {
        using (Start("12:00"))
        {
            Lava.StartRun();
            MapGame.Win(6);
            PlayerDataManager.Instance.LoseLevel();
            Lava.ApplyFailure();
            Assert.Equal((0, 100, 1800), (Lava.ClaimPrize(), Coins, Lava.GetCooldownSeconds()));
        }
        using (Start("12:29"))
        {
            Lava.StartRun();
            MapGame.Win(1);
            Assert.Equal(7, Lava.Progress);                  // still the run that has failed
        }
        using (Start("12:31"))
        {
            Lava.StartRun();
            MapGame.Win(1);
            Assert.Equal(1, Lava.Progress);
        }
    }

    [Fact]
    public void A_waiting_time_that_started_while_the_clock_was_ahead_is_ignored()
    {
        using var game = Start("12:00");
        game.MoveClock(TimeSpan.FromDays(40));
        Lava.Renew();
        Lava.StartRun();
        PlayerDataManager.Instance.LoseLevel();
        Lava.ApplyFailure();
        game.MoveClock(TimeSpan.FromDays(-40));
        Lava.Renew();
        Lava.StartRun();
        Assert.True(Lava.IsStarted);
    }

    [Fact]
    public void A_player_who_reaches_the_end_gets_a_share_of_the_coins_even_on_the_next_day()
    {
        using (Start("23:50"))
        {
            Lava.StartRun();
            MapGame.Win(8);
            PlayerDataManager.Instance.LoseLevel();          // has no effect after reaching the end
        }
        using var game = TestGame.Start(now: "2026-05-06 08:00", store: store);
        Assert.False(Lava.CheckExpire());
        var winners = Lava.GetRoundListA(LavaActivityManager.Stages - 1).Count;
        Assert.Equal((1000 + winners - 1) / winners, Lava.ClaimPrize());
        Assert.True(Lava.CheckExpire());
    }

    [Fact]
    public void A_day_has_only_one_prize()
    {
        using var game = Start("12:00");
        Lava.StartRun();
        MapGame.Win(7);
        Assert.NotEqual(0, Lava.ClaimPrize());
        Lava.StartRun();
        Assert.False(Lava.IsStarted);
    }

    [Fact]
    public void Every_rival_fails_at_a_stage_or_arrives_and_the_list_is_kept_after_a_restart()
    {
        LavaUserRecord[] before;
        using (Start("12:00"))
        {
            Lava.StartRun();
            before = [.. Lava.GetUsers()];
        }
        using var game = Start("13:00");
        var stages = Enumerable.Range(0, LavaActivityManager.Stages).ToArray();
        Assert.Equal(before, Lava.GetUsers());
        Assert.All(stages, static stage => Assert.Equal(0, Lava.GetRoundListA(stage)[0]));
        Assert.Equal(Enumerable.Range(0, 100), stages.SelectMany(Lava.GetRoundListB).Concat(Lava.GetRoundListA(stages[^1])).Order());
    }

    [Fact]
    public void The_next_level_opens_only_after_the_player_has_seen_the_new_run()
    {
        using var game = new MapGame(level: 30, opener: nameof(LavaActivityManager));
        Lava.TryStart();
        Lava.StartRun();
        GamePlay.mGameStatus.autoOpenNextLevel = true;
        game.Screen.Add(new MapScene());
        game.Game.StepUntil(MapGame.IsOpen<LavaStartedWindow>);
        PanelHelper.HidePanel<LavaStartedWindow>();
        game.Game.Step(60);
        Assert.Equal((true, false), (MapGame.IsOpen<LavaActivityWindow>(), MapGame.IsOpen<LevelPreviewWindow>()));
        PanelHelper.HidePanel<LavaActivityWindow>();
        game.Game.Step(2);
        Assert.True(MapGame.IsOpen<LevelPreviewWindow>());
    }

    /// <summary>Otherwise, the player would fall into the lava after the next won level.</summary>
    [Fact]
    public void A_player_who_loses_by_a_time_bomb_sees_the_end_of_the_run_at_once()
    {
        using var game = Start("12:00");
        Lava.StartRun();
        game.Level("r r b b\ng y g y");
        GamePlay.mGameStatus.timeBombExploded = true;
        game.Step(2);
        Assert.Equal((true, false), (MapGame.IsOpen<LavaActivityWindow>(), MapGame.IsOpen<FailWindow>()));
        PanelHelper.HidePanel<LavaActivityWindow>();
        Assert.Equal((false, true), (Lava.IsStarted, MapGame.IsOpen<FailWindow>()));
    }

    // ---- window

    static LavaActivityWindow Open(TestGame game, float seconds) => game.Open<LavaActivityWindow>(steps: (int)(seconds * 60));

    static string[] Counters(LavaActivityWindow window) =>
        [.. window.Visible<Pill>().Select(static pill => pill.Caption.Value).Where(static text => text.Contains('/'))];

    [Fact]
    public void The_window_animates_a_won_level_once()
    {
        using var game = Start("12:00");
        Lava.TryBeginGuide();
        Lava.StartRun();
        MapGame.Win(1);
        var left = Lava.GetRoundListA(0).Count;

        var window = Open(game, .5f);
        Assert.Equal(["0/7", "100/100"], Counters(window));
        game.Step(60 * 7);
        Assert.Equal(["1/7", $"{left}/100"], Counters(window));

        window.Active = false;
        Open(game, .5f);
        Assert.Equal(["1/7", $"{left}/100"], Counters(window));
    }

    [Fact]
    public void After_a_lost_level_the_window_shows_the_fall_and_the_waiting_time_begins()
    {
        using var game = Start("12:00");
        Lava.TryBeginGuide();
        Lava.StartRun();
        MapGame.Win(2);
        PlayerDataManager.Instance.LoseLevel();
        Lava.ShownProgress = 2;

        var window = Open(game, 7);
        Assert.Equal("3/7", Counters(window)[0]);
        Assert.True(Lava.GetCooldownSeconds() > 1700);
        Assert.Equal(0, window.Visible<Picture>().Single(static picture => picture.Image == "lava/here").Alpha);    // sunk with the player
    }

    [Theory]
    [InlineData(0f)]                                         // the player watches to the end
    [InlineData(1f)]                                         // the player closes the window early and gets the coins at the next visit
    public void A_player_who_reaches_the_end_is_paid_once_even_if_the_window_is_closed_early(float closedAfter)
    {
        using var game = Start("12:00");
        Lava.TryBeginGuide();
        Lava.StartRun();
        MapGame.Win(7);
        Lava.ShownProgress = 6;
        if (closedAfter > 0) Open(game, closedAfter).Active = false;
        Open(game, 8);

        Assert.Equal(100 + Lava.Share, Coins);
        Assert.Contains(nameof(LavaCompleteWindow), game.Windows);
        PanelHelper.GetPanel<LavaCompleteWindow>()!.mAc_ESC!();
        game.Settle();
        Assert.Equal((100 + Lava.Share, 0), (Coins, game.Windows.Count()));
    }

    [Fact]
    public void The_next_run_can_begin_as_soon_as_yesterdays_prize_is_claimed()
    {
        using var game = Start("23:50");
        Lava.TryBeginGuide();
        Lava.StartRun();
        MapGame.Win(7);
        game.MoveClock(TimeSpan.FromHours(1));
        game.Open<MainGroupWindow>();
        Open(game, 12);
        PanelHelper.GetPanel<LavaCompleteWindow>()!.mAc_ESC!();
        game.Settle();
        Assert.Equal(100 + Lava.Share, Coins);
        Lava.StartRun();
        Assert.True(Lava.IsStarted);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_guide_of_the_first_run_is_shown_once_and_keeps_the_window_open(bool byBackKey)
    {
        using var game = Start("12:00");
        Lava.StartRun();
        var window = Open(game, 1);
        for (var taps = 0; taps < 3; taps++)
        {
            Assert.Contains(window.Visible<LavaStoneElement>(), static stone => stone.Light < .5f);
            Assert.Contains(window.Visible<Picture>(), static part => part is { Image: "ui/ribbon-red", Light: < .5f });
            if (byBackKey) window.OnEscape(); else game.Tap(new System.Numerics.Vector2(360, 1000));
            game.Step(30);
            Assert.True(window.Shown);
        }
        Assert.All(window.Visible<LavaStoneElement>(), static stone => Assert.Equal(1, stone.Light));
        Assert.False(Lava.TryBeginGuide());
        window.OnEscape();
        game.Settle();
        Assert.False(window.Shown);
    }

    [Fact]
    public void An_invitation_that_is_open_at_midnight_starts_a_run_of_the_new_day()
    {
        using var game = Start("23:50");
        var window = game.Open<LavaActivityStartWindow>(steps: 30);
        game.MoveClock(TimeSpan.FromMinutes(20));
        game.Step(60);
        game.Tap(window.Visible<TextButton>().Single());
        game.Step(60);
        Assert.True(Lava is { IsRunning: true, IsStarted: true });
    }

    [Fact]
    public void Starting_a_run_shows_the_participants_first()
    {
        using var game = Start("12:00");
        game.Screen.Add(new PanelHelper());
        Lava.OnTapped();
        game.Step(60);
        var start = PanelHelper.GetPanel<LavaActivityStartWindow>()!;
        var button = start.Visible<TextButton>().Single();
        game.Tap(button);
        game.Tap(button);
        game.Step(60);
        Assert.Equal([nameof(LavaStartedWindow)], game.Windows);
        PanelHelper.GetPanel<LavaStartedWindow>()!.OnEscape();
        game.Step(60);
        Assert.Equal([nameof(LavaActivityWindow)], game.Windows);
    }
}
