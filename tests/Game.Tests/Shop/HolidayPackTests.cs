namespace Cubegrove.Game.Tests.Shop;

/// <summary>Packs sold on the days around a holiday.</summary>
public sealed class HolidayPackTests : IDisposable
{
    MapGame game = new(level: 30, opener: nameof(FatherDayPackManager));

    public void Dispose() => game.Dispose();

    /// <summary>Sells the pack that players see as "Harbour pack".</summary>
    static FatherDayPackManager Harbour => FatherDayPackManager.Instance;
    static PlayerInventory Player => PlayerDataManager.Instance.inventory;

    void Begin(int level, string now)
    {
        game.Dispose();
        game = new(level, now, nameof(FatherDayPackManager));
    }

    static string[] Texts(Node window) => [.. window.Visible<Text>().Select(static text => text.Value)];

    [Theory]
    [InlineData("2023-09-01 00:00:00", 30, 2, false)]
    [InlineData("2023-09-01 00:00:01", 30, 2, true)]
    [InlineData("2023-09-17 23:59:59", 30, 2, false)]
    [InlineData("2023-09-10 12:00", 4, 2, false)]
    [InlineData("2023-09-10 12:00", 9, 1, false)]            // new players learn the game first
    [InlineData("2023-09-10 12:00", 9, 2, true)]
    [InlineData("2023-09-10 12:00", 10, 1, true)]
    public void A_holiday_pack_is_sold_on_its_dates_to_players_who_know_the_game(string now, int level, int starts, bool expected)
    {
        Begin(level, now);
        OnlineParamDebugManager.Instance.SaveOverride(ConfigTableId.misc_config, """{"holiday_pack":5}""");
        for (var i = 0; i < starts; i++) AppOpenCountManager.Instance.RecordAppOpen();

        Harbour.TryStart();

        Assert.Equal(expected, Harbour.IsValid);
    }

    [Fact]
    public void After_buying_the_small_pack_the_large_one_is_offered_at_once()
    {
        var window = game.Game.Open<FatherDayPackWindow>(steps: 30);
        Assert.Equal(["New", "−90%", "150", "30m", "×1", "×1", "×1", "USD 0.99", "Harbour pack"], Texts(window));

        var coins = Player.gold.Value;
        game.Game.Tap(window.Visible<TextButton>().Single());
        game.Game.Device.Store.Sheet.Pay();
        game.Game.Step(60);

        var lifeMinutes = Math.Round((PlayerDataManager.Instance.GetInfiniteLifeEnd() - Clock.Now).TotalMinutes);
        Assert.Equal((150, .99f, 30), (Player.gold - coins, Player.GetUserTotalCash(), lifeMinutes));
        Assert.Equal(["FatherDayPackWindow", "MultiItemGetWindow"], game.Game.Windows);
        Assert.Equal(
            ["New", "−80%", "Best value", "1,000", "2d", "×2", "×2", "×2", "×2", "×2", "×2", "USD 1.99", "Harbour pack"],
            Texts(window));
    }

    /// <summary>Amount paid before, in dollars, and the product and price offered for it.</summary>
    [Theory]
    [InlineData(.09f, 22, "$19.99")]
    [InlineData(.1f, 23, "$19.99")]
    [InlineData(.11f, 23, "$49.99")]
    public void The_offered_pack_depends_on_the_amount_paid_before(float paid, int harbour, string halloween)
    {
        Player.SetUserTotalCash(paid);
        RunningGame.Get<HalloweenPackManager>().Offers = Harbour.Offers;
        game.Screen.Add(new PanelHelper());
        PanelHelper.ShowPanel<HallowPackWindow>();

        Assert.Equal(harbour, Harbour.GetOffer()!.productIndex);
        Assert.Contains(halloween, Texts(PanelHelper.GetPanel<HallowPackWindow>()!));
    }

    [Fact]
    public void The_pack_opens_by_itself_once_a_day()
    {
        Assert.Equal(["FatherDayPackWindow"], game.Visit());
        Assert.Empty(game.Visit());
        game.Game.MoveClock(TimeSpan.FromDays(1));
        PanelHelper.ShowPanel<FatherDayPackWindow>();        // opened by the player; only the next visit begins the new day
        Assert.Equal(["FatherDayPackWindow"], game.Visit());
        Assert.Empty(game.Visit());

        game.Game.MoveClock(TimeSpan.FromDays(10));
        Assert.Empty(game.Visit());
        game.Game.MoveClock(TimeSpan.FromDays(-10));
        Assert.Empty(game.Visit());                          // setting the clock back doesn't open it again
    }

    [Fact]
    public void The_pack_opened_from_the_level_preview_leads_back_to_it()
    {
        Harbour.BeginNow(days: 1);
        game.ShowHome();
        MainGroup_Home.Instance!.PlayNextLevel();
        game.Game.Step(60);
        var preview = PanelHelper.GetPanel<LevelPreviewWindow>()!;

        game.Game.Tap(preview.Visible<FatherDayWidget>().Single().Visible<Button>().First());
        Assert.Equal((false, true), (preview.Active, MapGame.IsOpen<FatherDayPackWindow>()));
        PanelHelper.HidePanel<FatherDayPackWindow>();
        Assert.True(preview.Shown);
        preview.Active = false;

        game.Game.Tap(HomeEntry.Of(Harbour)!);
        Assert.True(MapGame.IsOpen<FatherDayPackWindow>());
        PanelHelper.HidePanel<FatherDayPackWindow>();
        Assert.False(preview.Active);
    }

    [Fact]
    public void The_level_preview_shows_the_tickets_that_came_with_the_pack()
    {
        LuckDrawManager.Instance.BeginNow(days: 1);
        Harbour.BeginNow(days: 1);
        game.ShowHome();
        MainGroup_Home.Instance!.PlayNextLevel();
        game.Game.Step(60);
        var wheel = PanelHelper.GetPanel<LevelPreviewWindow>()!.Visible<LevelPreviewLuckDrawWidget>().Single();
        Assert.Equal("0", Texts(wheel)[^1]);

        game.Game.Tap(game.Screen.Visible<FatherDayWidget>().Single().Visible<Button>().First());
        PlayerDataManager.Instance.OnPurchaseSuccess(Products.FirstHolidayPack);
        PanelHelper.HidePanel<FatherDayPackWindow>();
        game.Game.Step(60);

        Assert.Equal("2", Texts(wheel)[^1]);
    }

    [Fact]
    public void Empty_packs_are_not_offered()
    {
        EventGate.Open();
        HolidayPackManager[] empty =
        [
            RunningGame.Get<MotherDayPackManager>(), RunningGame.Get<SummerDayPackManager>(), RunningGame.Get<ThanksgivingPackManager>(),
            RunningGame.Get<ChristmasPackManager>(), RunningGame.Get<HalloweenPackManager>(),
        ];
        foreach (var manager in empty) manager.BeginNow(days: 1);
        game.ShowHome();
        game.Game.Step(60);
        Assert.All(empty.OfType<IHomeEntrySource>(), static manager => Assert.Null(HomeEntry.Of(manager)));

        string[] windows =
        [
            "MotherDayPackWindow", "SummerDayPackWindow", "IndependencePackWindow",
            "ThanksgivingPackWindow", "ChristmasPackWindow", "HallowPackWindow",
        ];
        foreach (var window in windows)
        {
            PanelHelper.ShowPanel(window);
            game.Game.Step(30);
            Assert.Equal((window, 0), (window, PanelHelper.GetPanel(window)!.Visible<TextButton>().Count()));
        }
    }

    /// <summary>All holidays share the numbers of their products.</summary>
    [Fact]
    public void A_holiday_delivers_its_own_pack()
    {
        var summer = RunningGame.Get<SummerDayPackManager>();
        summer.Offers = [new(Products.FirstHolidayPack, Goods.Of(coins: 70))];
        Assert.Equal(150, Buy());                            // nothing is on sale any more: the payment came late
        summer.BeginNow(days: 1);
        Assert.Equal(70, Buy());

        static int Buy()
        {
            var coins = Player.gold.Value;
            PlayerDataManager.Instance.OnPurchaseSuccess(Products.FirstHolidayPack);
            return Player.gold - coins;
        }
    }

    [Fact]
    public void The_Halloween_pack_returns_every_year_until_it_is_bought()
    {
        var pack = RunningGame.Get<HalloweenPackManager>();
        pack.Offers = [new(Products.FirstHardPack, Goods.Of(coins: 10))];
        EventGate.Open();
        void Visit(string now)
        {
            game.Game.SetClock(now);
            MapUpkeep.Run(MapUpkeep.Table);
        }

        Visit("2023-10-30 00:00:00");
        Assert.False(pack.IsValid);
        Visit("2023-10-30 00:00:01");
        Assert.True(pack.IsValid);
        Visit("2023-11-03");
        Assert.False(pack.IsValid);
        Visit("2024-11-01");
        PlayerDataManager.Instance.OnPurchaseSuccess(Products.FirstHardPack);
        Assert.False(pack.IsValid);
        Visit("2025-11-01");
        Assert.False(pack.IsValid);
    }
}
