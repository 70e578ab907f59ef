namespace Cubegrove.Game.Tests.Shop;

/// <summary>Offers that are limited in time.</summary>
public sealed class OfferTests : IDisposable
{
    readonly MapGame game = new(level: 15);
    readonly GiftPackageManager gifts = GiftPackageManager.Instance;

    public void Dispose() => game.Dispose();

    int? Gift => gifts.GetCurrentGift()?.productIndex;

    void Later(double hours) => game.Game.MoveClock(TimeSpan.FromHours(hours));

    [Fact]
    public void A_bundle_is_offered_for_a_day_and_returns_until_it_is_bought()
    {
        gifts.Load();
        Assert.Equal(-1, gifts.GetRemainingSeconds());       // bundles are offered from the second start of a day on
        gifts.Load();
        Assert.Equal((86400, 13), (gifts.GetRemainingSeconds(), Gift));

        Later(24);
        Assert.Equal((-1, null), (gifts.GetRemainingSeconds(), Gift));
        Later(2.9);
        Assert.Equal(-1, gifts.GetRemainingSeconds());
        Later(.2);
        Assert.Equal((86400, 13), (gifts.GetRemainingSeconds(), Gift));

        Later(1);
        PlayerDataManager.Instance.OnPurchaseSuccess(13);
        Later(2.9);
        Assert.Equal(-1, gifts.GetRemainingSeconds());
        Later(.2);
        Assert.Equal((86400, 14), (gifts.GetRemainingSeconds(), Gift));
    }

    [Fact]
    public void A_bundle_that_appeared_while_the_clock_was_ahead_is_offered_for_a_day()
    {
        const int month = 30 * 24;
        Later(month);
        gifts.Load();
        gifts.Load();
        Assert.Equal(86400, gifts.GetRemainingSeconds());

        Later(-month);
        Assert.Equal(86400, gifts.GetRemainingSeconds());
        Later(24);
        Assert.Equal(-1, gifts.GetRemainingSeconds());
    }

    [Fact]
    public void After_all_bundles_were_bought_any_except_the_first_is_offered_again()
    {
        gifts.Load();
        gifts.Load();
        for (var gift = 13; gift <= 18; gift++) PlayerDataManager.Instance.OnPurchaseSuccess(gift);

        var seen = new HashSet<int?>();
        for (var times = 0; times < 60; times++)
        {
            Later(3.1);
            gifts.GetRemainingSeconds();
            seen.Add(Gift);
            gifts.PostponeGift();
        }
        Assert.Equal([14, 15, 16, 17, 18], seen.Order());
    }

    [Fact]
    public void A_new_day_hides_the_bundle_until_the_next_start()
    {
        gifts.Load();
        gifts.Load();
        Assert.Equal(86400, gifts.GetRemainingSeconds());

        Later(13);
        Assert.Null(((IHomeEntrySource)gifts).Sign);
        gifts.Load();
        Assert.Equal(11 * 3600, gifts.GetRemainingSeconds());
    }

    [Fact]
    public void The_bundle_opens_by_itself_twice_a_day()
    {
        gifts.Load();
        gifts.Load();
        foreach (var (hoursLater, expected) in ((double, bool)[])[(0, true), (3.9, false), (.2, true), (5, false)])
        {
            Later(hoursLater);
            Assert.Equal(expected, gifts.ShouldPop());
            if (expected) gifts.MarkPopped();
        }
    }

    /// <param name="daysSincePayment">0 for a player who has never paid.</param>
    [Theory]
    [InlineData("2023-09-07 10:00", 100, 7, 0, null)]        // a Thursday
    [InlineData("2023-09-08 10:00", 100, 7, 0, "2d 13h")]
    [InlineData("2023-09-10 23:30", 100, 7, 0, "29:59")]
    [InlineData("2023-09-08 10:00", 99, 7, 0, null)]
    [InlineData("2023-09-08 10:00", 100, 6, 0, null)]
    [InlineData("2023-09-08 10:00", 1, 1, 6.9, null)]        // paid recently
    [InlineData("2023-09-08 10:00", 1, 1, 7, "2d 13h")]
    public void The_weekend_offer_is_for_players_without_a_recent_purchase(
        string now, int level, int daysPlayed, double daysSincePayment, string? left)
    {
        using var weekend = new MapGame(level, now);
        var store = weekend.Game.Running.Store;
        store.Set("zvq_KeyTotalOpenNum_FeatureAndStrategyManager", daysPlayed);
        if (daysSincePayment > 0) PlayerDataManager.Instance.inventory.SetUserTotalCash(4.99f);
        store.Set("_KeyLastBuyTime_WeekendGiftManager", Clock.Now.AddDays(-daysSincePayment));

        MapUpkeep.Run(MapUpkeep.Table);

        var seconds = WeekendGiftManager.Instance.GetRemainingSeconds();
        Assert.Equal(left, seconds < 0 ? null : GameUtils.FormatTimeLeft(seconds));
        Assert.Equal(daysSincePayment > 0 ? 30 : 29, WeekendGiftManager.GetOffer().productIndex);
    }

    [Fact]
    public void An_open_window_sells_nothing_after_the_end_of_its_offer()
    {
        gifts.Load();
        gifts.Load();
        gifts.GetRemainingSeconds();                         // begins the sale
        WeekendGiftManager.Instance.BeginNow(days: 1);
        PackWindow[] windows = [game.Game.Open<GiftPackageWindow>(), game.Game.Open<WeekendGiftWindow>()];
        Assert.All(windows, static window => Assert.Single(window.Visible<TextButton>()));

        Later(24);
        game.Game.Step(70);
        Assert.All(windows, static window => Assert.Empty(window.Visible<TextButton>()));
    }

    [Fact]
    public void Products_delivered_during_the_start_or_a_scene_change_are_shown_on_the_map()
    {
        PlayerDataManager.Instance.OnPurchaseSuccess(1);
        LoadingWindow cover = new();
        game.Screen.Add(new PanelHelper(), cover);
        PlayerDataManager.Instance.OnPurchaseSuccess(2);
        cover.Destroy();
        Assert.Equal(700, PlayerDataManager.Instance.inventory.gold);

        var isOver = false;
        Managers.Notify<IMapAnimation>(player => player.Play(() => isOver = true));
        for (var closed = 0; closed < 2; closed++)
        {
            Assert.Equal((false, "MultiItemGetWindow"), (isOver, game.Game.Windows.Single()));
            game.Game.Step(60);
            PanelHelper.GetPanel("MultiItemGetWindow")!.OnEscape();
        }
        game.Game.Step(60);
        Assert.True(isOver);
    }

    [Fact]
    public void The_weekend_offer_ends_after_its_purchase()
    {
        game.Screen.Add(new PanelHelper());
        var manager = WeekendGiftManager.Instance;
        manager.BeginNow(days: 1);
        PanelHelper.ShowPanel<WeekendGiftWindow>();
        var window = PanelHelper.GetPanel<WeekendGiftWindow>()!;
        game.Game.Step(30);
        game.Game.Tap(window.Visible<TextButton>().Single());
        game.Game.Device.Store.Sheet.Pay();
        game.Game.Step(90);

        Assert.Equal((250, false), (PlayerDataManager.Instance.inventory.gold, manager.IsValid));
        // the bundle stays behind the items that were in it
        Assert.Equal(["WeekendGiftWindow", "MultiItemGetWindow"], game.Game.Windows);
        Assert.Single(window.Visible<PackContents>());
        PanelHelper.GetPanel("MultiItemGetWindow")!.OnEscape();
        game.Game.Step(60);
        Assert.Empty(game.Game.Windows);
        MapUpkeep.Run(MapUpkeep.Table);
        Assert.False(manager.IsValid);                       // still Sunday, but the player has just paid
    }
}
