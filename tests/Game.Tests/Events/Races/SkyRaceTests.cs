namespace Cubegrove.Game.Tests.Events;

/// <summary>The sky race, and what it has in common with the space mission.</summary>
public sealed class SkyRaceTests : IDisposable
{
    readonly MapGame game = new(level: 30, opener: nameof(SkyRaceManager));

    public void Dispose() => game.Dispose();

    static SkyRaceManager Race => SkyRaceManager.Instance;

    /// <summary>
    /// Puts the player into a group with these numbers of wins, as an answer of the server does. The first one is the player's.
    /// </summary>
    static void ReceiveRanking(params int[] wins) => Rivals.Join(Race, wins, own: 0, static (player, count) => player.SkyRaceCnt = count);

    SkyRaceWindow Open(Action? onClosed = null) => game.Game.Open<SkyRaceWindow>(window => window.SetOnClosed(onClosed), steps: 0);

    static TextButton? Claim(SkyRaceWindow window) => window.Visible<TextButton>().SingleOrDefault();

    [Theory]
    [InlineData("2026-01-09 08:00:00", false)]
    [InlineData("2026-01-09 08:00:01", true)]
    [InlineData("2026-01-12 06:59:00", true)]
    [InlineData("2026-01-12 06:59:01", false)]
    [InlineData("2026-01-03 12:00:00", false)]               // on this weekend the space mission takes place
    public void The_race_starts_every_second_weekend_if_at_least_an_hour_is_left(string now, bool begins)
    {
        using var other = TestGame.Start(now: now);
        ProgressManager.Instance.UpdateLevelStars(30, 3);
        Race.TryStart();
        Assert.Equal(begins, Race.IsValid);
    }

    [Fact]
    public void The_race_does_not_begin_before_the_space_mission_has_ended()
    {
        using var other = TestGame.Start(now: "2026-01-10 12:00:00");
        ProgressManager.Instance.UpdateLevelStars(30, 3);
        SpaceMissionManager.Instance.Begin(new(Clock.UtcNow.AddDays(-8), Clock.UtcNow.AddDays(-5)));
        Race.TryStart();
        Assert.False(Race.IsValid);

        SpaceMissionManager.Instance.CheckExpire();
        Race.TryStart();
        Assert.True(Race.IsValid);
    }

    [Fact]
    public void Joining_and_winning_are_reported_once()
    {
        AnalyticsSdkBridge.MarkReady();
        Rivals.Begin(Race, hoursLeft: 20);
        ReceiveRanking(3, 5);
        game.Game.Step(60 * 75 + 20);
        for (var times = 0; times < 2; times++) ReceiveRanking(15, 5);
        Assert.Equal(
            ["skyrace_join", "skyrace_win"],
            game.Game.Device.Calls.Where(static call => call.Contains("skyrace")).Select(static call => call.Split(' ')[1]));
        Assert.Contains("\"race_use_time\":1.25", game.Game.Device.Calls[^1]);
    }

    [Fact]
    public void Players_at_the_finish_keep_their_places_and_equal_scores_are_ordered_by_time()
    {
        Rivals.Begin(Race, hoursLeft: 20);
        Rivals.Join(
            Race,
            [12, 15, 20, 12],
            own: 0,
            static (player, wins) =>
                (player.SkyRaceCnt, player.SkyRaceTime) = (wins, wins == 20 ? "1/9/2026 9:00:00 AM" : "1/9/2026 10:00:00 AM"));
        Assert.Equal(["rival 2", "rival 1"], Race.Ranking.Take(2).Select(static racer => racer.Member.UserId));
        Assert.Equal(15, Race.Ranking[0].Score);

        Rivals.Join(Race, [15, 15, 0, 15], own: 0, static (player, wins) => player.SkyRaceCnt = wins);
        Assert.Equal(["rival 2", "rival 1"], Race.Ranking.Take(2).Select(static racer => racer.Member.UserId));
        Assert.Equal(2, Race.OwnPlace);
        Assert.Equal(Goods.Of(rockets: 1, bombs: 1, hammers: 1), Race.ClaimPrize());
        Assert.Equal(new(), Race.ClaimPrize());
    }

    [Fact]
    public void The_plane_continues_from_its_last_shown_position_and_lands_at_the_prize()
    {
        Rivals.Begin(Race, hoursLeft: 20);
        ReceiveRanking(10, 3);
        Open();
        PanelHelper.HidePanel<SkyRaceWindow>();
        ReceiveRanking(15, 3);
        var began = Clock.Time;
        var window = Open();
        var lane = window.Visible<SkyRaceElement>().First();
        var landed = 0;
        lane.Finished += () => landed++;
        game.Game.Step(29);
        Assert.Equal(["10", "3"], Counts());                 // waits half a second before it starts

        game.Game.Step(91);
        Assert.Equal(["15", "3"], Counts());
        Assert.Null(Claim(window));
        while (!lane.HasFinished) game.Game.Step();
        Assert.InRange(Clock.Time - began, 1.7, 3.2);        // lands after 3.2 seconds at the latest
        var chest = lane.Visible<Button>().Single();
        Assert.Equal(500, chest.Parent!.Position.X, 40.0);
        game.Game.Step(19);
        Assert.Equal((0, 1), (chest.Parent.Position.X, landed));

        game.Game.Tap(Claim(window)!);
        Assert.True(window.Shown);                           // no server has confirmed the time yet, so the prize can't be claimed
        window.OnTimeValidated(true);
        game.Game.Step(30);
        game.Game.Tap(Claim(window)!);
        Assert.True(MapGame.IsOpen<MultiItemGetWindow>());
        Race.Renew();
        Assert.Equal((true, false, 0), (Race.IsValid, Race.HasGroup, Race.Progress));                // the next race of the weekend

        IEnumerable<string> Counts() =>
            window.Visible<Badge>().Select(static badge => badge.Caption.Value).Where(static text => text.Length < 3);
    }

    [Fact]
    public void A_landing_missed_by_closing_the_window_is_shown_at_the_next_opening()
    {
        Rivals.Begin(Race, hoursLeft: 20);
        ReceiveRanking(15, 3);
        var lane = Open().Visible<SkyRaceElement>().First();
        game.Game.Step(60);
        PanelHelper.HidePanel<SkyRaceWindow>();
        game.Game.Step(60 * 10);
        Assert.False(lane.HasFinished);

        Open();
        game.Game.Step(60 * 10);
        Assert.True(lane.HasFinished);
    }

    [Fact]
    public void The_fourth_player_gets_no_prize_and_the_race_ends_after_the_result_was_shown()
    {
        Rivals.Begin(Race, hoursLeft: 20);
        ReceiveRanking(9, 15, 15, 15);
        ReceiveRanking(15, 15, 15, 15);
        Assert.Equal((3, FlightState.Lost, false), (Race.OwnPlace, Race.State, Race.CanClaimPrize));
        Assert.False(Race.CheckExpire());

        var window = Open();
        game.Game.Step(300);
        Assert.Equal(3, window.Visible<Button>().Count(static button => button.Image.StartsWith("ui/chest")));
        Assert.Null(Claim(window));
        Assert.True(Race.CheckExpire());
    }

    [Fact]
    public void The_map_shows_the_invitation_once()
    {
        Rivals.Begin(Race, hoursLeft: 20);
        Assert.Contains(nameof(SkyRaceDetailWindow), game.Visit());
        Assert.DoesNotContain(nameof(SkyRaceDetailWindow), game.Visit());
    }

    /// <summary>Tests have no server, so joining fails. After a tap on the button to join, the action for closing isn't called.</summary>
    [Fact]
    public void The_invitation_closes_if_joining_fails()
    {
        var (closed, joining) = (0, 0);
        Rivals.Begin(Race, hoursLeft: 20);
        game.ShowHome();
        PanelHelper.ShowPanel<SkyRaceDetailWindow>(window =>
        {
            window.SetOnClosed(() => closed++);
            window.SetOnJoining(() => joining++);
        });
        game.Game.Step(30);
        game.Game.Tap(PanelHelper.GetPanel<SkyRaceDetailWindow>()!.Visible<TextButton>().Single());
        game.Game.Step(30);
        Assert.Equal((false, 0, 1), (MapGame.IsOpen<SkyRaceDetailWindow>(), closed, joining));
    }

    [Fact]
    public void The_invitation_to_a_race_that_has_ended_makes_way_for_the_next_one()
    {
        MiscConfigManager.SetValidateTimeEnabled(false);     // no server has to confirm the time
        Cubegrove.Game.Backend.VantrelHelper.Instance.ValidateTime(static _ => { });
        Rivals.Begin(Race, hoursLeft: 1);
        game.ShowHome();
        var window = game.Game.Open<SkyRaceDetailWindow>(steps: 30);
        game.Game.MoveClock(TimeSpan.FromHours(1));
        game.Game.Tap(window.Visible<TextButton>().Single());
        game.Game.Step(30);
        Assert.Equal((false, true), (window.Shown, Race.IsRunning));
    }

    /// <summary>The next race begins only when a server has confirmed the time.</summary>
    [Fact]
    public void Without_a_network_the_invitation_to_a_race_that_has_ended_says_why_the_player_cannot_join()
    {
        Rivals.Begin(Race, hoursLeft: 1);
        game.Game.MoveClock(TimeSpan.FromHours(1));
        game.ShowHome();
        game.Game.Tap(HomeEntry.Of(Race)!);
        game.Game.Step(30);
        game.Game.Tap("Start");
        game.Game.Step(30);
        Assert.False(MapGame.IsOpen<SkyRaceDetailWindow>());
        Assert.Equal(game.Game.Localise("NoInternetPop"), PanelHelper.GetPanel<SimpleInfoTipWindow>()?.Visible<Text>().Single().Value);
    }

    [Theory]
    [InlineData(12, "3")]
    [InlineData(14, "1")]
    [InlineData(11, null)]
    [InlineData(15, null)]
    public void The_home_entry_counts_down_the_last_wins(int wins, string? missing)
    {
        Rivals.Begin(Race, hoursLeft: 20);
        ReceiveRanking(0, 3);
        Race.AddTokens(wins);
        game.ShowHome();
        var entry = Assert.Single(game.Screen.Visible<HomeEntry>(), static entry => entry.Collects(LevelToken.skyRace));
        entry.ReceiveTokens(1, static () => { });
        game.Game.Step(60);
        Assert.Equal(
            missing,
            entry.Visible<Text>().Select(static text => text.Value).FirstOrDefault(static text => text.StartsWith("Wins"))?[^1..]);
    }
}
