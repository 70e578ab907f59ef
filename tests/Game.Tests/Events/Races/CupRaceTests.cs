using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Tests.Events;

public sealed class CupRaceTests : IDisposable
{
    readonly MapGame game = new(level: 30, opener: nameof(CupRaceManager));

    public void Dispose() => game.Dispose();

    static CupRaceManager Race => CupRaceManager.Instance;
    static PlayerInventory Inventory => PlayerDataManager.Instance.inventory;

    /// <summary>Starts a race. The last number of cups is the player's.</summary>
    static void Begin(int seconds, params int[] cups)
    {
        Race.Begin(new(Clock.UtcNow, Clock.UtcNow.AddSeconds(seconds)));
        if (cups.Length > 0) ReceiveRanking(cups);
    }

    static void ReceiveRanking(params int[] cups) =>
        Rivals.Join(Race, cups, own: cups.Length - 1, static (player, count) => player.CupCount = count);

    CupRaceWindow Open(Action? onClosed = null) => game.Game.Open<CupRaceWindow>(window => window.SetOnClosed(onClosed), steps: 120);

    static TextButton? Claim(CupRaceWindow window) => window.Visible<TextButton>().SingleOrDefault();

    [Theory]
    [InlineData("2026-05-06 08:00:00", -1)]                  // a Wednesday
    [InlineData("2026-05-06 08:00:01", 2879)]
    [InlineData("2026-05-08 07:54:00", 6)]
    [InlineData("2026-05-08 07:54:01", -1)]
    [InlineData("2026-05-10 20:00:00", -1)]
    public void The_race_starts_twice_a_week_if_enough_time_is_left(string now, int minutes)
    {
        using var other = TestGame.Start(now: now);
        ProgressManager.Instance.UpdateLevelStars(30, 3);
        Race.TryStart();
        Assert.Equal(minutes, Race.IsValid ? Race.GetRemainingSeconds() / 60 : -1);
    }

    [Fact]
    public void The_prize_depends_on_the_place_and_is_given_once_after_the_end()
    {
        Begin(0, 5, 9, 5);                                   // of the two players with five cups, this player reached them later
        Assert.Equal([9, 5, 5], Race.Ranking.Select(static player => player.Score));
        Assert.Equal(2, Race.OwnPlace);
        var rockets = Inventory.randomPosRocket.Value;

        Assert.Equal(Goods.Of(lifeMinutes: 60, rockets: 2, bombs: 2, colourBalls: 2), Race.ClaimPrize());
        Assert.Equal(new(), Race.ClaimPrize());
        Assert.Equal(rockets + 2, Inventory.randomPosRocket);
    }

    /// <summary>Otherwise the next level that the player wins would bring no cups.</summary>
    [Fact]
    public void The_next_race_begins_as_soon_as_the_prize_of_the_last_one_is_claimed()
    {
        game.Game.MoveClock(TimeSpan.FromDays(1));           // a Monday
        MiscConfigManager.SetValidateTimeEnabled(false);     // no server has to confirm the time
        Begin(0, 9, 5);
        game.ShowHome();
        var window = Open();
        game.Game.Tap(Claim(window)!);
        Assert.Equal((true, false), (Race.IsRunning, Race.HasGroup));
    }

    /// <summary>The player's place in the previous race is still saved, but doesn't count.</summary>
    [Fact]
    public void A_player_missing_from_the_ranking_gets_no_prize()
    {
        Begin(0, 3);
        Assert.True(Race.CanClaimPrize);

        Begin(0);
        Race.LoadRankList();
        Assert.Empty(Race.Ranking);
        Rivals.Join(Race, [5, 4], own: -1, static (player, cups) => player.CupCount = cups);
        Assert.False(Race.CanClaimPrize);
        Race.MarkEndShown();
        Assert.True(Race.CheckExpire());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_prize_needs_both_the_ranking_and_a_confirmed_time(bool isRankingFirst)
    {
        Begin(0);
        var closed = 0;
        var window = Open(() => closed++);
        foreach (var isRanking in (bool[])[isRankingFirst, !isRankingFirst])
        {
            Assert.Null(Claim(window));
            if (isRanking) ReceiveRanking(7, 8); else window.OnTimeValidated(true);
            game.Game.Step();
        }

        window.OnEscape();
        game.Game.Step(20);
        Assert.True(window.Shown);                           // can't be closed while a prize is waiting

        game.Game.Tap(Claim(window)!);
        game.Game.Step(60);
        Assert.Equal((false, 0), (window.Shown, closed));
        PanelHelper.GetPanel<MultiItemGetWindow>()!.OnEscape();
        game.Game.Step();
        Assert.Equal(1, closed);

        Assert.Null(Claim(Open()));
    }

    [Fact]
    public void The_prize_is_offered_when_the_race_ends_while_its_window_is_open()
    {
        Begin(seconds: 5, 7, 8);
        var window = Open();
        window.OnTimeValidated(true);
        game.Game.Step(60 * 4);
        Assert.Null(Claim(window));                          // this confirmation was for the time before the end
        window.OnTimeValidated(true);
        game.Game.Step();
        Assert.NotNull(Claim(window));
    }

    [Fact]
    public void The_players_row_is_pinned_at_the_bottom_until_the_list_reaches_it()
    {
        Begin(60, [.. Enumerable.Range(0, 30).Select(static i => 100 - i)]);
        var window = Open();
        var list = window.Visible<UIWarpContent<RankingElement>>().Single();
        var own = window.Visible<RankingElement>().Single(row => row.Parent != list);
        Assert.True(own.Shown);
        list.Offset = list.MaxOffset;
        game.Game.Step(3);
        Assert.False(own.Shown);
    }

    // ---- on the map

    /// <summary>Windows of this race that open by themselves on the map.</summary>
    IEnumerable<string> Visit() => game.Visit().Where(static window => window.StartsWith("CupRace"));

    [Fact]
    public void The_map_shows_the_introduction_then_free_lives_and_then_the_result()
    {
        Begin(60);
        Assert.Equal(["CupRaceDetailWindow"], Visit());

        Race.AddTokens(5);
        ReceiveRanking(9, 5);
        Assert.Equal(["CupRaceLife30Window"], Visit());
        Assert.Equal(30, PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft(), 1.0);

        Assert.Empty(Visit());

        game.Game.Step(60 * 60);
        Assert.Equal(["CupRaceWindow"], Visit());
        Assert.True(Race.CanClaimPrize);                     // the prize is kept
    }

    /// <summary>The last cups of the player may still bring a prize. The race waits for them, but not for ever.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_a_network_the_end_is_shown_until_the_final_ranking_has_come_or_some_days_have_passed(bool hasNetworkAgain)
    {
        int[] cups = [.. Enumerable.Repeat(9, 20), 5];
        Begin(60 * 60, cups);
        Visit();
        game.Game.MoveClock(TimeSpan.FromHours(1));
        Assert.Equal(["CupRaceWindow"], Visit());
        Assert.True(Race.IsValid);

        if (hasNetworkAgain) ReceiveRanking(cups); else game.Game.MoveClock(TimeSpan.FromDays(4));
        Assert.Equal(["CupRaceWindow"], Visit());
        Assert.False(Race.IsValid);
    }

    [Fact]
    public void Won_cups_fly_to_the_home_entry_one_after_another()
    {
        Begin(60);
        game.ShowHome();
        var entry = Assert.Single(game.Screen.Visible<HomeEntry>(), static entry => entry.Collects(LevelToken.cupRace));

        var (began, arrived) = (Clock.Time, 0.0);
        entry.ReceiveTokens(5, () => arrived = Clock.Time - began);
        game.Game.Step(120);
        Assert.Equal(1.581, arrived, .05);
    }
}
