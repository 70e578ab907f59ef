namespace Cubegrove.Game.Tests.Events;

public sealed class TrailTests : FlowTests
{
    static MotherDayPushLvManager Pumpkins => MotherDayPushLvManager.Instance;
    static EasterPushLvManager Easter => EasterPushLvManager.Instance;

    /// <summary>Starts the event for a player whose newest level has this index.</summary>
    void Begin(TrailManager trail, int level, bool isReleased = true)
    {
        if (isReleased) EventGate.Open();
        game.Screen.Add(new PanelHelper());
        game.SetClock(new DateTime(trail == Easter ? 2021 : 2020, trail == Easter ? 4 : 11, 1, 12, 0, 0));
        Reach(level);
        trail.TryStart();
    }

    static void Reach(int level)
    {
        Progress.UpdateLevelStars(level - 1, 3);
        Assert.Equal(level, Progress.currentLevelIndex);
    }

    [Fact]
    public void The_first_prize_needs_three_wins_and_all_reached_prizes_can_be_claimed_one_by_one()
    {
        Begin(Pumpkins, 120);
        Reach(122);
        Assert.False(Pumpkins.CanClaimPrize);
        Reach(123);
        Assert.Equal(60, Pumpkins.ClaimPrize().infiniteMinutesAdded);
        Assert.False(Pumpkins.CanClaimPrize);

        Reach(200);
        var (gold, lives) = (inventory.gold.Value, inventory.live.Value);
        for (var taken = 1; taken < 9; taken++) Assert.True(Pumpkins.ClaimPrize().gameProp1 > 0);
        Assert.Equal((gold + 500, lives + 25), (inventory.gold.Value, inventory.live.Value));
        Assert.Equal((false, 0), (Pumpkins.CanClaimPrize, Pumpkins.ClaimPrize().gold));
    }

    [Theory]
    [InlineData(120, 144, 169, 219)]
    [InlineData(1400, 1409, 1419, 1439)]
    public void At_Easter_a_player_with_a_high_level_has_a_shorter_trail(int start, params int[] levels)
    {
        Begin(Easter, start);
        foreach (var level in levels)
        {
            Reach(level - 1);
            Assert.False(Easter.CanClaimPrize);
            Reach(level);
            Assert.True(Easter.ClaimPrize().gold > 0);
        }
        Assert.False(Easter.CanClaimPrize);
    }

    [Fact]
    public void Unlimited_lives_are_shown_in_hours_and_days()
    {
        Begin(Easter, 120);
        Reach(220);
        foreach (var time in (string[])["3H", "1D", "2D"])
        {
            Tap(Open<EasterPushLvWindow>(), "Claim");
            Wait(2);
            var prize = PanelHelper.GetPanel<MultiItemGetWindow>()!;
            Assert.Contains(time, Texts(prize));
            prize.Active = false;
        }
    }

    [Fact]
    public void After_the_end_prizes_can_be_claimed_until_the_next_visit_to_the_map()
    {
        Begin(Pumpkins, 120);
        Reach(130);
        Open<MainGroupWindow>();
        var window = Open<MotherDayPushLvWindow>();
        game.MoveClock(TimeSpan.FromDays(8));
        Tap(window, "Claim");
        window.Active = false;
        Wait(1);
        Assert.Equal((1, true), (Pumpkins.GetPrizeCount, Pumpkins.CanClaimPrize));
        MapUpkeep.Run(MapUpkeep.Table);
        Assert.False(Pumpkins.CanClaimPrize);
    }

    [Fact]
    public void Unclaimed_prizes_expire_at_the_next_visit_after_the_end()
    {
        Begin(Pumpkins, 120);
        Reach(130);
        game.MoveClock(TimeSpan.FromDays(8));
        Pumpkins.Renew();
        Assert.Equal((false, false), (Pumpkins.IsValid, Pumpkins.CanClaimPrize));
        game.MoveClock(TimeSpan.FromDays(-8));               // a clock that was set back doesn't restart the event
        Pumpkins.Renew();
        Assert.False(Pumpkins.IsValid);
    }

    [Fact]
    public void The_event_does_not_start_before_its_release()
    {
        Begin(Pumpkins, 120, isReleased: false);
        Assert.Equal((false, null), (Pumpkins.IsValid, ((IHomeEntrySource)Pumpkins).Sign));
    }

    [Fact]
    public void A_video_after_the_claim_gives_extra_coins_once()
    {
        Begin(Pumpkins, 120);
        Reach(123);
        var gold = inventory.gold.Value;
        var window = Open<MotherDayPushLvWindow>();
        Wait(1);
        window.OnEscape();
        Assert.Single(window.Visible<TextButton>());
        Tap(window, "Claim");
        Assert.Contains("1H", Texts(window));
        var noThanks = window.All<Link>().Single();
        Wait(2.1f);
        Assert.False(noThanks.IsVisible);
        Wait(.15f);
        Assert.True(noThanks.IsVisible);

        Tap(window, "FreeCoins");
        WatchVideo();
        GameInterfaceManager.Instance.PlayVideoComplete("true");
        Wait(1);
        Assert.Equal((gold + 20, false), (inventory.gold.Value, window.Active));
        Assert.True(PanelHelper.GetPanel<MultiItemGetWindow>()!.Active);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 0)]
    [InlineData(3, 1)]
    [InlineData(51, 25)]
    [InlineData(60, 25)]
    public void The_trail_lights_a_stone_for_every_second_level(int levels, int stone)
    {
        Begin(Pumpkins, 120);
        if (levels > 0) Reach(120 + levels);
        var window = Open<MotherDayPushLvWindow>();
        Wait(1);
        Assert.Equal(stone + 1, window.All<TrailStone>().Count(static stone => stone.Image == "trail/stone-lit"));
    }
}
