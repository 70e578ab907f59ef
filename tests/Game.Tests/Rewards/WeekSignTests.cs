namespace Cubegrove.Game.Tests.Rewards;

public sealed class WeekSignTests : FlowTests
{
    static WeekSignManager Week => WeekSignManager.Instance;

    /// <summary>Updates the event as a visit to the map does.</summary>
    static void Visit()
    {
        Week.CheckExpire();
        Week.TryStart();
        Week.OnMapEntered();
    }

    void SetLastVisitToYesterday() => game.Running.Store.Set("zvq_KeyLastSignTime_WeekSignManager", Clock.Now.AddDays(-1));

    IEnumerable<bool> ReactToTaps(IEnumerable<Button> buttons) =>
        buttons.Select(button => game.Screen.NodeAt(button.OnStage)?.Nearest<Button>() == button);

    [Theory]
    [InlineData("2023-09-10 12:00", "2023-09-10 23:59:59")]  // a Sunday
    [InlineData("2023-09-11 00:00", "2023-09-17 23:59:59")]
    public void The_weekly_event_ends_on_Sunday(string now, string end)
    {
        using var other = TestGame.Start(now: now);
        Visit();
        Assert.False(Week.IsValid);                          // events are still disabled
        EventGate.Open();
        Visit();
        Assert.Equal((end, 1), ($"{Week.EndTime:yyyy-MM-dd HH:mm:ss}", Week.SignProgress));
    }

    [Fact]
    public void A_gift_bag_that_is_paid_between_two_weeks_counts_for_the_next_one()
    {
        game.Screen.Add(new PanelHelper());
        EventGate.Open();
        PlayerDataManager.Instance.OnPurchaseSuccess(Products.GiftBag);
        Visit();
        Assert.Equal((true, true), (Week.HasBought, Week.CanClaim(0, isPaid: true)));
    }

    [Fact]
    public void Each_day_has_a_free_gift_and_two_more_after_a_purchase()
    {
        game.Screen.Add(new PanelHelper());
        EventGate.Open();
        Visit();
        Visit();
        SetLastVisitToYesterday();
        Visit();
        Assert.Equal(2, Week.SignProgress);

        var window = Open<MonthSignWindow>();
        game.Tap(window.Visible<MonthSignGifts>().First());
        Assert.Equal((8, true, false), (inventory.live.Value, Week.HasClaimed(0, isPaid: false), Week.CanClaim(0, isPaid: true)));
        PanelHelper.GetPanel<MultiItemGetWindow>()!.OnEscape();
        Wait(1);

        Assert.Equal([false, true, true, true], ReactToTaps(window.Visible<MonthSignGifts>().Take(4)));   // the first one is claimed
        Assert.DoesNotContain(true, ReactToTaps(window.Visible<MonthSignGifts>().Skip(4)));

        game.Tap(window.Visible<TextButton>().Single());
        game.Device.Store.Sheet.Pay();
        game.Step(5);
        Assert.Contains("PurchaseResultWindow", game.Windows);
        Assert.Equal([Goods.Of(coins: 75), Goods.Of(coins: 75)], Week.Claim(1, isPaid: true));
        Assert.Empty(Week.Claim(1, isPaid: true));
        Assert.Empty(Week.Claim(2, isPaid: true));
        Assert.Equal(250, inventory.gold);

        game.Running.Store.Set("zvq_KeyEndTime_WeekSignManager", Clock.Now);
        Visit();
        Assert.True(Week.IsValid);                           // unclaimed gifts keep the event open
        Week.Claim(0, isPaid: true);
        Week.Claim(1, isPaid: false);
        Visit();
        Assert.Equal((0, false), (Week.SignProgress, Week.HasBought));
    }
}
