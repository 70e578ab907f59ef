namespace Cubegrove.Game.Tests.Shop;

public sealed class ShopListTests : IDisposable
{
    readonly MapGame game = new(level: 5);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("all", "7 8 9 10 11 12 1 2 3 4 5 6")]
    [InlineData("all bought", "8 9 10 11 12 1 2 3 4 5 6")]
    [InlineData("all payer", "12 11 10 9 8 7 1 2 3 4 5 6")]
    [InlineData("all payer bought pass", "12 11 10 9 8 1 2 3 4 5 6")]
    [InlineData("", "7 8 1 2")]
    [InlineData("payer", "7 8 1 2")]
    [InlineData("bought", "8 9 1 2")]
    [InlineData("pass", "8 1 2")]
    [InlineData("pass bought", "9 1 2")]
    public void The_shop_lists_its_products_by_what_the_player_has_bought(string facts, string expected)
    {
        var products = ShopList.Arrange(
            facts.Contains("payer"), facts.Contains("bought"), facts.Contains("pass"), facts.Contains("all"));
        Assert.Equal(expected, string.Join(' ', products));
    }

    static string[] Prices(Node on) =>
    [
        .. on.Visible<ShopRow>()
            .OrderBy(static row => row.OnStage.Y)
            .Select(static row => row.Visible<TextButton>().Single().Caption.Value[4..]),
    ];

    [Fact]
    public void The_first_pack_disappears_when_bought_and_each_shop_keeps_its_own_list()
    {
        var home = game.ShowHome();
        home.ShowShopTab();
        game.Game.Step(40);
        var page = home.Visible<MainGroup_Shop>().Single();
        Assert.Equal(["1.99", "9.99", "1.99", "7.99"], Prices(page));

        game.Game.Tap(page.Visible<ShopRow>().First().Visible<TextButton>().Single());
        game.Game.Device.Store.Sheet.Pay();
        game.Game.Step(5);
        PanelHelper.HidePanel("MultiItemGetWindow");
        Assert.Equal(["9.99", "19.99", "1.99", "7.99"], Prices(page));

        game.Game.Step(30);
        game.Game.Tap(page.Visible<TextButton>().Single(static button => button.Caption.Value == "Show all"));
        game.Game.Step();
        Assert.Equal(["99.99", "79.99", "39.99", "19.99", "9.99", "1.99", "7.99", "14.99", "29.99", "54.99", "99.99"], Prices(page));
        PurchaseContextBuilder.OpenShop("TopBarWidget", "L0");
        game.Game.Step(40);
        Assert.Equal(4, Prices(PanelHelper.GetPanel<ShopWindow>()!).Length);
    }

    [Fact]
    public void An_open_shop_stops_offering_the_season_pass_when_the_season_ends()
    {
        game.Reach(100);
        PassManager.Instance.Renew();
        PassManager.Instance.AddStars(100);                  // unclaimed prizes delay the next season
        var home = game.ShowHome();
        home.ShowShopTab();
        game.Game.Step(40);
        Assert.Single(home.Visible<MainGroup_PassElement>());

        game.Game.MoveClock(TimeSpan.FromDays(31));
        game.Game.Step(61);
        Assert.Empty(home.Visible<MainGroup_PassElement>());
    }

    [Fact]
    public void Opening_and_leaving_the_shop_is_reported_with_origin_and_duration()
    {
        AnalyticsSdkBridge.MarkReady();
        game.Screen.Add(new PanelHelper());
        PurchaseContextBuilder.OpenShop("BuyLiveWindow", "L0");
        game.Game.Step((int)(2.9 * 60));
        Assert.Equal("L0", PurchaseContextBuilder.Instance.Tag);

        PanelHelper.GetPanel<ShopWindow>()!.OnEscape();
        PanelHelper.GetPanel<ShopWindow>()!.OnEscape();
        game.Game.Step(30);

        Assert.Empty(game.Game.Windows);
        Assert.Equal("", PurchaseContextBuilder.Instance.Tag);
        Assert.Equal(
            ["""enter_store {"enter":"BuyLiveWindow",""", """leave_shop {"stay_time":2,"""],
            from call in game.Game.Device.Calls
            where call.Contains("_store ") || call.Contains("leave_")
            select call["TrackEvent ".Length..(call.IndexOf(',') + 1)]);
    }
}
