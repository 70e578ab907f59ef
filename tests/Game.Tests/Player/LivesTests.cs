using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Tests.Player;

public sealed class LivesTests : IDisposable
{
    const string Noon = "2023-09-10 12:00:00";

    readonly TestGame game = TestGame.Start(now: Noon);

    public void Dispose() => game.Dispose();

    /// <summary>Loads the player with these saved values.</summary>
    /// <param name="secondsWaited">Time since the wait for the next life began.</param>
    PlayerDataManager Start(int lives, int secondsWaited = 0, bool inLevel = false, bool hasPass = false, int unlimitedMinutes = 0)
    {
        var store = game.Running.Store;
        store.Set("zvq_KeyLive", lives);
        store.Set("zvq_KeyLiveRestoreTime", Clock.Now.AddSeconds(-secondsWaited));
        store.Set("zvq_KeyPlayerIsInGame", inLevel);
        store.Set("_KeyHasReceive_Live_8_PassManager", hasPass);
        if (unlimitedMinutes > 0) store.Set("zvq_KeyLiveInfiniteTime", Clock.Now.AddMinutes(unlimitedMinutes));
        PlayerDataManager.Instance.Load();
        return PlayerDataManager.Instance;
    }

    /// <param name="startMoves">Seconds by which the start of the wait for the next life moves.</param>
    [Theory]
    [InlineData(3, 3610, 5, 3600)]
    [InlineData(4, 900, 4, 0)]
    [InlineData(4, 901, 5, 900)]
    [InlineData(0, 1000, 1, 900)]
    [InlineData(7, 9000, 7, 0)]                              // more than the maximum
    [InlineData(3, -5000, 3, -5000)]                         // the clock was set back, or the player has travelled west
    public void Lives_are_restored_by_elapsed_time_and_the_remainder_is_kept(int before, int secondsWaited, int lives, int startMoves)
    {
        var player = Start(before, secondsWaited);

        Assert.Equal((lives, Clock.Now.AddSeconds(startMoves - secondsWaited)), (player.inventory.live, player.mLiveRestoreTime));
    }

    [Fact]
    public void Lives_are_restored_while_the_game_runs()
    {
        var player = Start(lives: 4, secondsWaited: 899);

        game.Step(60);
        Assert.Equal(4, player.inventory.live);
        game.Step(120);
        Assert.Equal(5, player.inventory.live);
    }

    [Fact]
    public void An_unreadable_restore_time_fills_the_lives()
    {
        game.Running.Store.Set("zvq_KeyLiveRestoreTime", "yesterday");
        game.Running.Store.Set("zvq_KeyLive", 1);

        PlayerDataManager.Instance.Load();

        Assert.Equal(5, PlayerDataManager.Instance.inventory.live);
    }

    [Theory]
    [InlineData(5, 600, false, 0, 4, true)]
    [InlineData(3, 600, false, 0, 2, false)]
    [InlineData(4, 2000, false, 0, 5, false)]                // the loss leaves three lives, and two were restored
    [InlineData(6, 600, true, 0, 5, false)]                  // the pass allows 8 lives, so the wait had begun before
    [InlineData(3, 600, false, 10, 3, false)]                // unlimited lives are active
    [InlineData(0, 600, false, 0, 0, false)]
    public void An_interrupted_level_costs_a_life_at_the_next_start(
        int before, int secondsWaited, bool hasPass, int unlimitedMinutes, int lives, bool waitBegins)
    {
        var player = Start(before, secondsWaited, inLevel: true, hasPass, unlimitedMinutes);

        Assert.Equal((lives, waitBegins), (player.inventory.live, player.mLiveRestoreTime == Clock.Now));
        Assert.False(game.Running.Store.Get("zvq_KeyPlayerIsInGame", true));
    }

    [Fact]
    public void Bought_lives_may_exceed_the_maximum_and_unlimited_ones_do_not_remove_them()
    {
        var player = Start(lives: 2);

        player.BuyLivesWithGold(100, PlayerDataManager.GetMaxLives());
        player.AddInfiniteLifeHours(1);

        Assert.Equal((7, 0), (player.inventory.live, player.inventory.gold));
    }

    [Theory]
    [InlineData(-6)]
    [InlineData(-1)]                                         // the end of summer time
    [InlineData(6)]
    public void What_lasts_for_some_minutes_lasts_as_long_in_another_time_zone(int hours)
    {
        var player = Start(lives: 2);
        player.AddInfiniteLifeHours(2);
        ReturnRewardManager.Instance.SetEntryValue(PrizeKind.prop_RandomPosBomb, 30);
        DoublePrizeManager.Instance.AddMinutes(30);
        TeamLifeRequestManager.Instance.MarkRequestedNow();
        game.SetTimeZone(hours);
        game.Step(60);
        player.AddInfiniteLifeHours(1);
        Assert.Equal(179, player.GetInfiniteLifeMinutesLeft());
        Assert.InRange(ReturnRewardManager.Instance.GetEntryValue(PrizeKind.prop_RandomPosBomb), 1790, 1800);
        Assert.InRange(DoublePrizeManager.Instance.GetRemainingSeconds(), 1790, 1800);
        Assert.InRange(TeamLifeRequestManager.Instance.GetCooldownSecondsLeft(), 14390, 14400);
    }

    [Fact]
    public void Setting_the_clock_back_begins_the_pause_between_requests_for_lives_anew()
    {
        Start(lives: 2);
        game.MoveClock(TimeSpan.FromDays(30));
        TeamLifeRequestManager.Instance.MarkRequestedNow();
        game.MoveClock(TimeSpan.FromDays(-30));

        Assert.Equal(4 * 3600, TeamLifeRequestManager.Instance.GetCooldownSecondsLeft());
    }

    [Fact]
    public void Unlimited_lives_last_for_the_added_time()
    {
        var player = Start(lives: 2);
        game.Step(7);                                        // not on a whole second
        player.AddInfiniteLifeHours(.5f);
        Assert.Equal((5, 30), (player.inventory.live, player.GetInfiniteLifeMinutesLeft()));

        player.AddInfiniteLifeHours(2);
        Assert.Equal(150, player.GetInfiniteLifeMinutesLeft());
        player.ConsumeLife();
        Assert.Equal(5, player.inventory.live);

        game.Running.Store.Set("veko_KeyLiveInfiniteStartTime_PlayerDataManager", Clock.Now.AddHours(1));
        Assert.Equal(0, player.GetInfiniteLifeMinutesLeft());   // the clock was set back
    }

    /// <summary>The largest pack contains unlimited lives for a hundred years.</summary>
    [Fact]
    public void Lives_bought_without_an_end_stay_unlimited_if_the_clock_is_wrong_for_a_while()
    {
        const int hundredYears = 876_000, days = 2000;
        var player = Start(lives: 2);
        player.AddInfiniteLifeHours(hundredYears);

        game.MoveClock(TimeSpan.FromDays(-days));
        Assert.True(player.HasInfiniteLife);
        player.AddInfiniteLifeHours(.5f);
        game.MoveClock(TimeSpan.FromDays(days));

        Assert.True(player.HasInfiniteLife);
    }
}
