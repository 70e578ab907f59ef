namespace Cubegrove.Game.Tests.Shop;

/// <summary>What is on sale for a time only.</summary>
public sealed class OfferTests : IDisposable
{
    readonly MapGame game = new(level: 15);
    readonly GiftPackageManager gifts = GiftPackageManager.Instance;

    public void Dispose() => game.Dispose();

    int? Gift => gifts.GetCurrentGift()?.productIndex;

    void Later(double hours) => game.Game.Sleep(TimeSpan.FromHours(hours));

    [Fact]
    public void A_bundle_is_there_for_a_day_comes_again_and_gives_way_to_the_next_once_it_is_bought()
    {
        gifts.Load();
        Assert.Equal(-1, gifts.GetRemainingSeconds());       // the first start of the day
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
    public void After_the_last_bundle_any_but_the_first_may_come()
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
    public void A_new_day_takes_it_away_until_the_next_start()
    {
        gifts.Load();
        gifts.Load();
        Assert.Equal(86400, gifts.GetRemainingSeconds());

        Later(13);
        Assert.Null(((IStandsOnHome)gifts).Sign);
        gifts.Load();
        Assert.Equal(11 * 3600, gifts.GetRemainingSeconds());
    }

    [Fact]
    public void It_opens_by_itself_now_and_then()
    {
        gifts.Load();
        gifts.Load();
        foreach (var (after, expected) in ((double, bool)[])[(0, true), (3.9, false), (.2, true), (5, false)])      // twice a day
        {
            Later(after);
            Assert.Equal(expected, gifts.ShouldPop());
            if (expected) gifts.MarkPopped();
        }
    }

    [Theory]
    [InlineData("2023-09-07 10:00", 100, 7, 0, null)]        // a Thursday
    [InlineData("2023-09-08 10:00", 100, 7, 0, "2d 13h")]
    [InlineData("2023-09-10 23:30", 100, 7, 0, "29:59")]
    [InlineData("2023-09-08 10:00", 99, 7, 0, null)]
    [InlineData("2023-09-08 10:00", 100, 6, 0, null)]
    [InlineData("2023-09-08 10:00", 1, 1, 6.9, null)]        // has paid
    [InlineData("2023-09-08 10:00", 1, 1, 7, "2d 13h")]
    public void The_weekend_has_an_offer_for_those_who_have_not_bought_anything_for_long(string now, int level, int daysPlayed, double daysSincePayment, string? left)
    {
        using var weekend = new MapGame(level, now);
        var store = weekend.Game.Running.Store;
        store.Set("zvq_KeyTotalOpenNum_FeatureAndStrategyManager", daysPlayed);
        if (daysSincePayment > 0) PlayerDataManager.Instance.inventory.SetUserTotalCash(4.99f);
        store.Set("_KeyLastBuyTime_WeekendGiftManager", Clock.Now.AddDays(-daysSincePayment));

        MapUpkeep.Run(MapUpkeep.Table);

        var seconds = WeekendGiftManager.Instance.GetRemainingSeconds();
        Assert.Equal(left, seconds < 0 ? null : GameUtils.FormatDays(seconds));
        Assert.Equal(daysSincePayment > 0 ? 30 : 29, WeekendGiftManager.GetOffer().productIndex);
    }

    [Fact]
    public void What_the_store_delivers_while_the_game_starts_or_changes_its_scene_is_shown_on_the_map()
    {
        PlayerDataManager.Instance.OnPurchaseSuccess(1);
        LoadingWindow cover = new();
        game.Screen.Add(new PanelHelper(), cover);
        PlayerDataManager.Instance.OnPurchaseSuccess(2);
        cover.Destroy();
        Assert.Equal(700, PlayerDataManager.Instance.inventory.gold);

        var isOver = false;
        Managers.Tell<IPlaysOnMap>(player => player.Play(() => isOver = true));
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
    public void The_weekend_bundle_goes_when_it_is_bought()
    {
        game.Screen.Add(new PanelHelper());
        var manager = WeekendGiftManager.Instance;
        manager.BeginNow(days: 1);
        PanelHelper.ShowPanel<WeekendGiftWindow>();
        game.Game.Step(30);
        game.Game.Tap(PanelHelper.GetPanel<WeekendGiftWindow>()!.Visible<TextButton>().Single());
        game.Game.Device.Store.Open.Pay();
        game.Game.Step(60);

        Assert.Equal((250, false), (PlayerDataManager.Instance.inventory.gold, manager.IsValid));
        PanelHelper.GetPanel("MultiItemGetWindow")!.OnEscape();
        game.Game.Step(60);
        Assert.Empty(game.Game.Windows);
        MapUpkeep.Run(MapUpkeep.Table);
        Assert.False(manager.IsValid);                       // it is still Sunday, but the player has just paid
    }
}
