namespace Cubegrove.Game.Tests.Rewards;

/// <summary>Tests on a day on which the lucky draw runs. The player has two tickets.</summary>
public sealed class LuckDrawTests : FlowTests
{
    static LuckDrawManager Manager => LuckDrawManager.Instance;

    public LuckDrawTests()
    {
        Progress.UpdateLevelStars(49, 3);
        game.Screen.Add(new PanelHelper());
        Manager.TryStart();
        for (var steps = 0; steps < 10; steps++) Manager.AddProgress();
    }

    /// <summary>Sets the random value of the next draw, counted from 1 to the sum of all weights. The last one is never drawn.</summary>
    static void SetNextOutcome(int outcome) => Dice.Game.Load((outcome - .5) / (Manager.Prizes.Sum(static prize => prize.Weight) - 1));

    void SpinWithTicket(LuckDrawWindow window)
    {
        Tap(window, "Spin");
        Wait(9);
    }

    void TakePrize()
    {
        PanelHelper.GetPanel<MultiItemGetWindow>()!.mAc_ESC!();
        Wait(1.2f);
    }

    [Fact]
    public void Each_draw_with_a_ticket_raises_the_jackpot_until_it_is_won()
    {
        var window = Open<LuckDrawWindow>();
        SetNextOutcome(51);
        SpinWithTicket(window);
        Assert.Contains("2H", Texts(PanelHelper.GetPanel<MultiItemGetWindow>()!));
        Assert.Equal((800, 1290), (Manager.Jackpot, Manager.Prizes.Sum(static prize => prize.Weight)));
        Assert.Contains("500", Texts(window));
        TakePrize();
        Assert.Contains("800", Texts(window));

        SetNextOutcome(40);
        SpinWithTicket(window);
        Assert.Equal((900, 500, 0), (inventory.gold, Manager.Jackpot, Manager.GetTicketNum()));
        Assert.Contains("×800", Texts(PanelHelper.GetPanel<MultiItemGetWindow>()!));
        Assert.StartsWith(
            """{"ticket_use":1,"coin_use":0,"video_use":0,"get_bigrewards":800,"bigreward_num":500,""",
            game.DeviceCalls("TrackEvent jackpot_act ")[^1]);
        TakePrize();

        Tap(window, "Spin");                                 // no ticket is left
        Assert.False(PanelHelper.GetPanel<MultiItemGetWindow>()!.Active);
        SetNextOutcome(1299);
        Assert.Equal(9, Manager.DrawForCoins()!.Place);
        Assert.Equal(500, Manager.Jackpot);
    }

    [Fact]
    public void A_video_gives_a_free_draw_every_half_hour()
    {
        var window = Open<LuckDrawWindow>();
        Tap(window, "Free");
        WatchVideo();
        Wait(9);
        TakePrize();
        Assert.False(Manager.CanWatchAd());
        Assert.DoesNotContain("Free", Texts(window));
        game.MoveClock(TimeSpan.FromMinutes(30));
        game.Step();
        Assert.True(Manager.CanWatchAd());
    }

    [Fact]
    public void The_discount_of_the_pack_changes_when_the_player_buys_something()
    {
        var window = Open<LuckDrawWindow>();
        Assert.Contains("−90%", Texts(window));
        PlayerDataManager.Instance.OnPurchaseSuccess(Products.FirstPack);
        Assert.Contains("−80%", Texts(window));
    }

    [Theory]
    [InlineData("2023-09-01 00:00:00", false)]
    [InlineData("2023-09-01 00:00:01", true)]
    [InlineData("2023-09-17 23:59:58", true)]
    [InlineData("2023-09-17 23:59:59", false)]
    public void The_lucky_draw_runs_once_within_its_dates(string now, bool begins)
    {
        using var other = TestGame.Start(now: now);
        ProgressManager.Instance.UpdateLevelStars(49, 3);
        Manager.TryStart();
        Assert.Equal(begins, Manager.IsValid);

        other.MoveClock(TimeSpan.FromDays(17));
        Manager.CheckExpire();
        using var again = TestGame.Start(now: "2023-09-10", store: other.Running.Store);
        ProgressManager.Instance.UpdateLevelStars(49, 3);
        Manager.TryStart();
        Assert.Equal(!begins, Manager.IsValid);
    }
}
