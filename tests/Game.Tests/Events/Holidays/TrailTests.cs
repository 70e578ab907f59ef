namespace Cubegrove.Game.Tests.Events;

public sealed class TrailTests : FlowTests
{
    static MotherDayPushLvManager Pumpkins => MotherDayPushLvManager.Instance;
    static EasterPushLvManager Easter => EasterPushLvManager.Instance;

    /// <summary>The player stands at that level when the trail begins.</summary>
    void Begin(TrailManager trail, int level, bool opensGate = true)
    {
        if (opensGate) EventGate.Open();
        game.Screen.Add(new PanelHelper());
        game.Sleep(new DateTime(trail == Easter ? 2021 : 2020, trail == Easter ? 4 : 11, 1, 12, 0, 0) - Clock.Now);
        Reach(level);
        trail.TryStart();
    }

    static void Reach(int level)
    {
        Progress.UpdateLevelStars(level - 1, 3);
        Assert.Equal(level, Progress.currentLevelIndex);
    }

    [Fact]
    public void Presents_lie_at_every_sixth_level_and_are_taken_in_their_order()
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
    public void Who_has_come_far_has_a_shorter_way_at_Easter(int start, params int[] levels)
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
    public void Unlimited_lives_of_Easter_last_for_hours_and_days()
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
    public void When_the_time_is_up_all_that_waits_can_be_taken_until_the_next_visit()
    {
        Begin(Pumpkins, 120);
        Reach(130);
        var window = Open<MotherDayPushLvWindow>();
        game.Sleep(TimeSpan.FromDays(8));
        Tap(window, "Claim");
        Assert.True(Pumpkins.CanClaimPrize);
    }

    [Fact]
    public void What_was_not_taken_by_the_last_day_is_gone_for_good()
    {
        Begin(Pumpkins, 120);
        Reach(130);
        game.Sleep(TimeSpan.FromDays(8));
        Pumpkins.Renew();
        Assert.Equal((false, false), (Pumpkins.IsValid, Pumpkins.CanClaimPrize));
        game.Sleep(TimeSpan.FromDays(-8));                       // somebody sets his clock back
        Pumpkins.Renew();
        Assert.False(Pumpkins.IsValid);
    }

    [Fact]
    public void No_player_meets_it_yet()
    {
        Begin(Pumpkins, 120, opensGate: false);
        Assert.Equal((false, null), (Pumpkins.IsValid, ((IStandsOnHome)Pumpkins).Sign));
    }

    [Fact]
    public void After_a_present_a_video_brings_some_coins_once()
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
        Assert.False(noThanks.Seen);
        Wait(.15f);
        Assert.True(noThanks.Seen);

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
    public void The_stones_light_up_as_far_as_the_player_has_come(int levels, int stone)
    {
        Begin(Pumpkins, 120);
        if (levels > 0) Reach(120 + levels);
        var window = Open<MotherDayPushLvWindow>();
        Wait(1);
        Assert.Equal(stone + 1, window.All<TrailStone>().Count(static stone => stone.Image == "trail/stone-lit"));
    }
}
