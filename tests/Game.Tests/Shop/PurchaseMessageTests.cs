using System.Text.Json.Nodes;
namespace Cubegrove.Game.Tests.Shop;

public sealed class PurchaseMessageTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    public PurchaseMessageTests()
    {
        AnalyticsSdkBridge.MarkReady();
        game.Screen.Add(new PanelHelper());
        game.Step();
    }

    public void Dispose() => game.Dispose();

    static GameInterfaceManager Manager => GameInterfaceManager.Instance;
    static string Sku(int product) => IapProductCatalog.Instance.GetSku(product);

    [Fact]
    public void Each_payment_is_delivered_once_in_any_order_of_the_answers()
    {
        inventory.SetGold(50);
        Manager.BuyProduct(1);
        Manager.Receive("BuyCoinsOk_CallBack", Sku(1));
        Manager.Receive("BuyCoinsOk_CallBack", Sku(1));
        Assert.Equal((150, 1), (inventory.gold, inventory.payCount));

        foreach (var (first, second) in ((int, int)[])[(1, 2), (2, 1)])
        {
            var before = inventory.gold.Value;
            Manager.BuyProduct(1);
            Manager.BuyProduct(2);
            foreach (var product in (int[])[first, second, second, first]) Manager.Receive("BuyCoinsOk_CallBack", Sku(product));
            Assert.Equal(before + 600, inventory.gold);
        }
    }

    [Fact]
    public void A_verified_purchase_is_reported_once_with_its_own_data()
    {
        foreach (var (product, price, number, coins) in ((int, string, int, int)[])[(2, "7.99", 1, 600), (1, "1.99", 2, 700)])
        {
            Manager.BuyProduct(product);
            game.Device.Store.Sheet.Pay();
            game.Step(3);
            Manager.Receive("BuyCoinsVerify2", "true");

            var sent = Assert.Single(game.Device.Calls, call => call.StartsWith("TrackEvent pay "))["TrackEvent pay ".Length..];
            var pay = JsonNode.Parse(sent)!;
            Assert.Equal((price, Sku(product)), (pay["pay_amount"]!.ToJsonString(), (string?)pay["buy_type"]));
            Assert.Equal((number, coins, true), ((int)pay["buy_number"]!, (int)pay["current_gold"]!, (bool)pay["is_true_pay"]!));
            game.Device.Calls.Clear();
        }
    }

    [Fact]
    public void A_purchase_request_contains_the_state_of_the_player()
    {
        LevelManager.Instance.SwitchScene(SceneId.level_Init, SceneId.level_Main);
        AppOpenCountManager.Instance.RecordAppOpen();
        inventory.live.Value = 3;
        Manager.BuyProduct(1);
        Assert.Contains($"BuyCoins {Sku(1)} 0,0,100,3,1,0,0,0,0,0,0,L", game.Device.Calls);
    }

    [Fact]
    public void Restoring_the_removal_of_adverts_has_an_effect_only_once()
    {
        Manager.Receive("RestoreBuyOk", "");
        Manager.Receive("RestoreBuyOk", "");
        Assert.Equal((300, true, 1), (inventory.gold, inventory.IsAdsRemoved(), inventory.payCount));
    }

    [Theory]
    [InlineData("BuyCoinsCancel", "", "You have paid nothing. Maybe another time!")]
    [InlineData("BuyCoinsError", "", "The shop isn’t answering. Please try again later.")]
    [InlineData("BuyCoinsError", "Card expired", "Card expired")]
    public void A_failed_purchase_shows_its_reason(string message, string text, string expected)
    {
        Manager.Receive(message, text);
        game.Step(20);
        Assert.Contains(
            expected,
            PanelHelper.GetPanel<PurchaseResultWindow>()!.Visible<Text>().Select(static shown => shown.Value.Replace('\u00a0', ' ')));
    }

    [Fact]
    public void An_unreadable_message_does_not_affect_others()
    {
        Manager.Receive("BuyCoinsVerify", "seven");
        Manager.Receive("SetCommodityInfo", """
            [
                {"productId": "cubegrove.coins100.199", "price_currency_code": "EUR", "price": "free"},
                {"productId": "cubegrove.coins500.799", "price_currency_code": "EUR", "price": "8490000"}
            ]
            """);

        Assert.Contains(game.Lines, line => line.StartsWith("BuyCoinsVerify:"));
        var catalog = IapProductCatalog.Instance;
        Assert.Equal(("", "EUR 8.49", 7.99f), (catalog.GetPriceText(1), catalog.GetPriceText(2), catalog.GetDollars(2)));
    }

    [Fact]
    public void A_bought_offer_closes_and_OnClosed_is_called_after_the_reward_window()
    {
        var isOnClosedCalled = false;
        PanelHelper.ShowPanel<RemoveAdsWindow>(window => window.SetOnClosed(() => isOnClosedCalled = true));
        game.Step(30);
        game.Tap(PanelHelper.GetPanel<RemoveAdsWindow>()!.Visible<TextButton>().Single());
        game.Device.Store.Sheet.Pay();
        game.Step(60);

        Assert.Equal(["MultiItemGetWindow"], game.Windows);
        Assert.False(isOnClosedCalled);
        PanelHelper.Instance!.Visible<MultiItemGetWindow>().Single().OnEscape();
        game.Step(60);
        Assert.True(isOnClosedCalled);
    }
}
