namespace Cubegrove.Game.Tests.Player;

public sealed class PurchaseTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly PlayerDataManager player = PlayerDataManager.Instance;
    readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    public PurchaseTests()
    {
        AnalyticsSdkBridge.MarkReady();
        ServiceSdkManager.Instance.Init();
        game.Step();
    }

    public void Dispose() => game.Dispose();

    void Buy(int product)
    {
        GameInterfaceManager.Instance.BuyProduct(product);
        game.Device.Store.Sheet.Pay();
        game.Step(3);
    }

    [Fact]
    public void A_bought_pack_gives_everything_it_contains()
    {
        player.AddInfiniteLifeHours(2);
        inventory.live.Value = 1;

        Buy(10);

        Assert.Equal((2600, 5, 5, 5), (inventory.gold, inventory.hammerNum, inventory.crossRocketNum, inventory.ferrisWheelNum));
        Assert.Equal((14 * 60, 5), (player.GetInfiniteLifeMinutesLeft(), inventory.live));
        Assert.InRange(ReturnRewardManager.Instance.GetEntryValue(PrizeKind.prop_RandomPosBall), 4320 * 60 - 1, 4320 * 60);
        Assert.Equal((39.99f, 1, true), (inventory.GetUserTotalCash(), inventory.payCount, inventory.IsAdsRemoved()));
        Assert.Contains(
            """{"resource_id":"gold","change_type":"gain","change_num":2500,"change_before":100,"change_after":""" +
            """2600,"change_reason":"pay","level_id":0,"level_type":"A",""",
            game.DeviceCalls("TrackEvent resource_change ")[0]);
    }

    [Theory]
    [InlineData(PrizeKind.prop_RandomPosRocket)]
    [InlineData(PrizeKind.prop_RandomPosBomb)]
    [InlineData(PrizeKind.prop_RandomPosBall)]
    [InlineData(PrizeKind.prop_hammer)]
    [InlineData(PrizeKind.prop_rocket_cross)]
    [InlineData(PrizeKind.prop_ferrisWheel)]
    public void The_player_gets_the_boosters_that_are_shown(PrizeKind booster)
    {
        var (goods, before) = (Goods.Of(booster, 2), inventory.CountOf(booster));

        player.Grant(goods, ItemChangeReason.pay, CoinGainSource.pay);

        Assert.Equal(before + 2, inventory.CountOf(booster));
        Assert.Equal(booster, Assert.Single(goods.ToItems()).Kind);
        Assert.Equal(booster, Assert.Single(PlayerDataManager.ListItems(new(1, goods))).Kind);
    }

    [Fact]
    public void Every_row_of_the_shop_sells_the_coins_it_shows()
    {
        var shop = new ShopWindow();
        game.Screen.Add(shop);
        game.Settle();                                       // the page slides in from above

        foreach (var row in shop.Visible<ShopRow>().ToArray())
        {
            var (coins, price) = (inventory.gold.Value, row.Visible<TextButton>().Single());
            game.Tap(price);
            Assert.Equal(price.Caption.Value, game.Device.Store.Sheet.Product.GetPriceInfo());
            game.Device.Store.Sheet.Pay();
            game.Step(30);                                   // so that the next tap is not a double click
            Assert.Contains($"{inventory.gold - coins}", row.Visible<Text>().Select(text => text.Value));
        }
    }

    [Fact]
    public void A_repeated_answer_of_the_store_is_ignored()
    {
        Buy(2);
        game.Device.Store.Deliver(IapProductCatalog.Instance.GetCommodity(2)!);
        game.Step(3);
        Assert.Equal(600, inventory.gold);

        Buy(2);
        Assert.Equal(1100, inventory.gold);
    }

    [Fact]
    public void A_product_that_nothing_can_deliver_yet_is_kept()
    {
        Buy(20);
        Buy(20);

        Assert.Equal(
            (true, true, false), (UndeliveredProducts.TakeOne(20), UndeliveredProducts.TakeOne(20), UndeliveredProducts.TakeOne(20)));
        Assert.Equal((1.98f, 2), (inventory.GetUserTotalCash(), inventory.payCount));
    }

    [Fact]
    public void An_unknown_product_is_counted_and_logged()
    {
        player.OnPurchaseSuccess(-1);

        Assert.Equal((100, 1, 0f), (inventory.gold, inventory.payCount, inventory.GetUserTotalCash()));
        Assert.Contains(game.Lines, line => line.Contains("product -1"));
    }

    [Theory]
    [InlineData(true, 2.98f, false)]
    [InlineData(true, 2.99f, true)]
    [InlineData(false, 1.49f, false)]
    [InlineData(false, 1.5f, true)]
    public void Adverts_are_removed_after_the_player_has_paid_enough(bool isNew, float paid, bool expected)
    {
        if (isNew) AppOpenCountManager.Instance.RecordAppOpen();

        inventory.SetUserTotalCash(paid);

        Assert.Equal(expected, inventory.IsAdsRemoved());
    }

    [Fact]
    public void The_first_five_purchases_are_each_reported_once()
    {
        for (var times = 0; times < 6; times++) Buy(1);

        Assert.Equal(["1", "2", "3", "4", "5"], game.DeviceCalls("LogEvent e_1_allx").Select(name => name[..1]));
        Assert.Single(game.DeviceCalls("LogEvent e_2_nopayer_buy150conis_iap_pay"));
    }

    [Fact]
    public void The_number_of_coins_is_reported_only_when_it_changes()
    {
        game.Device.Calls.Clear();
        inventory.SetGold(100);
        Assert.Empty(game.Device.Calls);

        inventory.SetGold(120);
        Assert.Equal(["""UserSet {"current_gold":120}"""], game.Device.Calls);
    }

    sealed class Fair : IPurchaseBonusSource
    {
        public int Flowers;
        public string Picture => "icon_flower";
        public int CountFor(ShopProductInfo product) => 3;
        public void Take(int count) => Flowers += count;
    }

    [Fact]
    public void An_event_can_add_its_own_items_to_a_purchase()
    {
        var fair = new Fair();
        Managers.Add(fair);
        Buy(2);

        Assert.Equal(3, fair.Flowers);
        Assert.Equal(
            ("icon_flower", 3),
            PlayerDataManager.ListItems(ShopManager.Instance.GetProduct(2)!).Select(item => (item.IconName, item.Count)).Last());
    }

    [Theory]
    [InlineData(7, 0, "hammer 1, rocket_cross 1, ferrisWheel 1, gold 200, RandomPosRocket 60m, RandomPosBomb 60m, RandomPosBall 60m")]
    [InlineData(12, 0,
        "hammer 13, rocket_cross 13, ferrisWheel 13, gold 6,500, live 18h, RandomPosRocket 100h, RandomPosBomb 100h, RandomPosBall 100h")]
    [InlineData(5, 48 * 60, "gold 5,000, live 2d")]
    [InlineData(5, 30, "gold 5,000, live 30m")]
    [InlineData(5, 90, "gold 5,000, live 1.5h")]
    [InlineData(5, 24001 * 60, "gold 5,000, live ∞")]
    public void ListItems_returns_the_bought_items_with_their_amounts(int product, int moreMinutes, string expected)
    {
        var sold = ShopManager.Instance.GetProduct(product)!;
        if (moreMinutes > 0) sold = sold with { goods = sold.goods with { infiniteMinutesAdded = moreMinutes } };

        Assert.Equal(
            expected,
            string.Join(", ", PlayerDataManager.ListItems(sold).Select(item => $"{item.Kind} {item.CountText}".Replace("prop_", ""))));
    }
}
