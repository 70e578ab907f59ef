namespace Cubegrove.Game.Tests.Events;

public sealed class ClearanceTests : IDisposable
{
    readonly MapGame game = new();

    public ClearanceTests()
    {
        ProgressManager.Instance.Init();                     // loads which levels are hard
        game.Reach(ProgressManager.LevelCount);
    }

    public void Dispose() => game.Dispose();

    static ClearanceManager Event => ClearanceManager.Instance;

    /// <summary>Starts the event with these rounds in the ranking. The first entry is the player.</summary>
    static void Begin(int hoursLeft, params int[] rounds)
    {
        Rivals.Begin(Event, hoursLeft);
        if (rounds.Length > 0) Rivals.Join(Event, rounds, own: 0, static (player, count) => player.RoundCompCnt = count);
    }

    /// <summary>The first race of this version lasts a year, until 5 January 2026. After it, a new one begins every week.</summary>
    [Theory]
    [InlineData("2025-06-01 12:00:00", "2026-01-05 08:00")]
    [InlineData("2026-01-05 08:00:00", null)]
    [InlineData("2026-01-05 08:00:01", "2026-01-12 08:00")]
    [InlineData("2026-01-12 07:49:00", "2026-01-12 08:00")]
    [InlineData("2026-01-12 07:49:01", null)]
    [InlineData("2036-01-01 12:00:00", null)]
    public void After_a_first_long_race_the_event_repeats_weekly_for_players_who_have_won_all_levels(string now, string? end)
    {
        using var other = TestGame.Start(now: now);
        OnlineParamDebugManager.Instance.LoadDefaults();
        Event.TryStart();
        Assert.False(Event.IsValid);

        ProgressManager.Instance.SetAllStarsThree();
        Event.TryStart();
        Assert.Equal(end, Event.IsValid ? $"{Event.EndTime:yyyy-MM-dd HH:mm}" : null);
    }

    /// <summary>The event begins only after a server has confirmed the time, when the home screen is already open.</summary>
    [Fact]
    public void The_event_replaces_the_play_button_and_the_level_chest()
    {
        game.ShowHome();
        Assert.Contains(game.Screen.Visible<Picture>(), static picture => picture.Image == "ui/chest-wood");
        Begin(hoursLeft: 20);
        game.Game.Step(61);
        Assert.DoesNotContain(game.Screen.Visible<Picture>(), static picture => picture.Image == "ui/chest-wood");
    }

    [Fact]
    public void After_each_win_the_next_hard_level_follows_and_after_the_last_the_first()
    {
        Begin(hoursLeft: 20);
        Assert.Null(Event.GetCurrentLevelInfo());           // the player has not joined
        Begin(20, 0, 3);
        var first = Event.GetCurrentLevelInfo()!;
        Assert.True(first.isClearanceCopy);
        Assert.NotEqual(LevelDifficulty.normal, ProgressManager.Instance.levels[first.index].difficulty);

        game.Game.Level("r b g y\ny g b r");
        GamePlay.mLevelInfo = first;
        PendingWin.Instance.Save(first);
        PanelHelper.ShowPanel<VictoryWindow>();
        Assert.Equal((0, 1, 1), (Event.Round, Event.Progress, GamePlay.mGameStatus.TokensWon(LevelToken.clearance)));
        Assert.NotEqual(first.index, Event.GetCurrentLevelInfo()!.index);

        var count = ProgressManager.Instance.BuildHardLevelList().Count;
        for (var i = 1; i < count; i++) Event.AddTokens(1);
        Assert.Equal(first.index, Event.GetCurrentLevelInfo()!.index);
    }

    [Fact]
    public void A_round_becomes_easier_after_three_losses_like_any_hard_level()
    {
        Begin(20, 0, 3);
        game.Game.Level("r b g y\ny g b r");
        GamePlay.mLevelInfo = Event.GetCurrentLevelInfo();
        for (var losses = 1; losses <= 3; losses++)
        {
            Assert.False(Event.GetCurrentLevelInfo()!.HasVariant());
            Managers.All<ILevelController>().Single().OnTimeBombExploded();
        }
        Assert.True(Event.GetCurrentLevelInfo()!.HasVariant());
    }

    [Fact]
    public void The_play_button_shows_a_new_round_after_the_map_has_animated_it()
    {
        Begin(20, 0, 3);
        Event.AddTokens(1);
        GamePlay.mGameStatus.TokensWon(LevelToken.clearance) = 1;
        Assert.Equal(0, Event.Round);
        game.Visit();
        Assert.Equal("Round 2", Play().Caption.Value);

        game.Game.Tap(Play());
        Assert.True(MapGame.IsOpen<LevelPreviewWindow>());

        TextButton Play() => game.Screen.Visible<ClearanceWidget>().Single().Visible<TextButton>().Single();
    }

    [Fact]
    public void The_play_button_offers_a_new_race_that_begins_while_the_home_screen_is_open()
    {
        Begin(20, 0, 3);
        game.ShowHome();
        Begin(hoursLeft: 20);
        game.Game.Step(60);
        game.Game.Tap("ClearanceTitle");
        Assert.True(MapGame.IsOpen<ClearanceStartWindow>());
    }

    [Fact]
    public void The_play_button_of_another_event_leads_to_the_invitation_for_players_who_have_not_joined()
    {
        Begin(hoursLeft: 20);
        game.ShowHome();
        CupRaceManager.Instance.BeginNow(days: 1);
        ((IHomeEntrySource)CupRaceManager.Instance).OnTapped();
        game.Game.Step(30);
        game.Game.Tap("Play");
        game.Game.Step(30);
        Assert.True(MapGame.IsOpen<ClearanceStartWindow>());
    }

    [Fact]
    public void After_the_end_the_prize_can_be_claimed_once_the_time_is_confirmed()
    {
        Begin(0, 5, 9);
        var window = game.Game.Open<ClearanceWindow>(steps: 0);
        window.OnTimeValidated(true);
        game.Game.Step(120);
        Assert.Equal(2, window.Visible<Text>().Count(static text => text.Value == "×200"));      // in the ranking and above the button
        var coins = PlayerDataManager.Instance.inventory.gold.Value;
        game.Game.Tap(window.Visible<TextButton>().Single());
        Assert.Equal(coins + 200, PlayerDataManager.Instance.inventory.gold);
        Assert.True(MapGame.IsOpen<MultiItemGetWindow>());
        Assert.True(Event.CheckExpire());
    }

    [Fact]
    public void After_the_end_the_play_button_leads_to_the_result()
    {
        Begin(0, 5, 9);
        game.ShowHome();
        game.Game.Tap(game.Screen.Visible<ClearanceWidget>().Single().Visible<TextButton>().Single());
        Assert.True(MapGame.IsOpen<ClearanceWindow>());
    }

    /// <summary>No server can be reached.</summary>
    [Fact]
    public void A_player_who_failed_to_join_can_close_the_window_and_try_again()
    {
        Begin(hoursLeft: 20);
        game.Screen.Add(new PanelHelper());
        for (var times = 0; times < 2; times++)
        {
            var window = game.Game.Open<ClearanceStartWindow>(steps: 60);
            game.Game.Tap(window.Visible<TextButton>().Single());
            Assert.Empty(window.Visible<TextButton>());
            window.OnEscape();
            game.Game.Step(60);
            Assert.False(window.Shown);
        }
    }
}
