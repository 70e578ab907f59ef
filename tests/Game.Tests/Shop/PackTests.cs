using System.Numerics;
namespace Cubegrove.Game.Tests.Shop;

/// <summary>Bundles and packs. Some of them are finished, but not used in the game yet.</summary>
public sealed class PackTests : IDisposable
{
    readonly MapGame game = new(level: 30);

    public void Dispose() => game.Dispose();

    TestGame Game => game.Game;

    void OfferBundle(int index)
    {
        var store = Game.Running.Store;
        store.Set("keyCurrentGiftID_GiftPackage", index);
        store.Set("keyGiftAppearTime_GiftPackage", Clock.Now);
        store.Set("KeyOpenCountToday_GiftPackage", 2);
    }

    [Fact]
    public void A_purchase_closes_only_the_frontmost_offer_of_the_bundle()
    {
        OfferBundle(0);
        DiscountPackagePanel panel = new();
        Game.Screen.Add(panel, new PanelHelper());
        PanelHelper.ShowPanel<GiftPackageWindow>();
        Game.Step(30);

        PlayerDataManager.Instance.OnPurchaseSuccess(13);
        Game.Step(30);
        Assert.Equal(["MultiItemGetWindow"], Game.Windows);
        Assert.True(panel.Shown);

        OfferBundle(1);
        PanelHelper.HidePanel<MultiItemGetWindow>();
        PlayerDataManager.Instance.OnPurchaseSuccess(14);
        Assert.Equal((false, 1100), (panel.Active, PlayerDataManager.Instance.inventory.gold.Value));
    }

    [Fact]
    public void An_offer_stays_open_when_the_store_confirms_an_earlier_purchase()
    {
        OfferBundle(0);
        Game.Open<GiftPackageWindow>();
        PlayerDataManager.Instance.OnPurchaseSuccess(Products.FirstCoins);
        PanelHelper.HidePanel<MultiItemGetWindow>();
        Assert.Equal(["GiftPackageWindow"], Game.Windows);
    }

    [Fact]
    public void The_enter_key_does_not_buy_a_bundle()
    {
        OfferBundle(0);
        Game.Open<GiftPackageWindow>();
        Game.Step(30);

        Game.Screen.Keys.Up(Key.Enter);
        Game.Step();

        Assert.Null(Game.Device.Sheet);
    }

    /// <summary>The first bundle is too cheap to remove the adverts.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_bundle_shows_whether_it_removes_the_adverts(int index, bool expected)
    {
        AppOpenCountManager.Instance.RecordAppOpen();
        OfferBundle(index);
        Assert.Equal(expected, Game.Open<GiftPackageWindow>().Visible<Picture>().Any(static picture => picture.Image == "ui/no-ads"));

        PlayerDataManager.Instance.OnPurchaseSuccess(Products.FirstGift + index);
        Assert.Equal(expected, PlayerDataManager.Instance.inventory.IsAdsRemoved());
    }

    [Fact]
    public void Packs_are_offered_in_turn_with_a_pause_between_them()
    {
        var manager = RunningGame.Get<HardPackManager>();
        var products = Enumerable.Range(Products.FirstHardPack, 4);
        manager.Packs = [.. products.Select(static index => new ShopProductInfo(index, Goods.Of(coins: 10)))];
        Assert.False(manager.ShouldPop());
        EventGate.Open();
        Assert.True(manager.ShouldPop());

        manager.MarkPopped();
        Game.MoveClock(TimeSpan.FromMinutes(15));
        Assert.False(manager.ShouldPop());
        Game.MoveClock(TimeSpan.FromSeconds(1));
        Assert.True(manager.ShouldPop());

        List<int> sold = [];
        for (var times = 0; times < 5; times++)
        {
            sold.Add(manager.CurrentPack!.productIndex);
            PlayerDataManager.Instance.OnPurchaseSuccess(sold[^1]);
        }
        Assert.Equal([48, 49, 50, 51, 48], sold);
    }

    [Fact]
    public void Flying_coins_reach_the_piggy_bank_even_if_a_step_takes_a_second()
    {
        game.ShowHome();
        PiggyBankManager.Instance.TryStart();
        Game.Step(70);
        var bank = HomeEntry.Of(PiggyBankManager.Instance)!;
        var (coins, arrivals) = (new PiggyBankCollectObject(), 0);
        Game.Screen.Add(Parts.Overlay().Add(coins));
        Game.Step();
        coins.FlyToPiggyBank(() => arrivals++);
        Game.Step(20);
        Game.Running.TimeScale = 60;
        Game.Step();
        Game.Running.TimeScale = 1;
        Game.Step(5);

        Assert.Equal((1, false), (arrivals, coins.Active));
        Assert.InRange(Vector2.Distance(coins.OnStage, bank.OnStage), 0, 1);
    }

    [Fact]
    public void A_flying_coin_that_is_hidden_never_arrives()
    {
        var (coin, arrived) = (new PiggyBankCoinElement(), false);
        Game.Screen.Add(coin);
        coin.FlyTo(new(100, 0), () => arrived = true);
        Game.Step(10);
        coin.Active = false;
        Game.Step(90);
        Assert.Equal((true, false), (coin.Destroyed, arrived));
    }
}
