using System.Globalization;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>The road of a purchase: the player pays on the device, the device says so, perhaps more than once, and the game gives the goods once.</summary>
partial class GameInterfaceManager
{
    /// <summary>The store asks the player; its answer is a message, which may come late or after a restart.</summary>
    public void BuyProduct(int productIndex)
    {
        var sku = IapProductCatalog.Instance.GetSku(productIndex);
        if (sku == "") return;
        SetGrantDone(sku, false);
        Managers.Tell<IDelivers>(manager => manager.OnOrdered(productIndex));
        NativeSdkBridge.BuyCoins(sku, PurchaseContextBuilder.Instance.Build());
    }

    /// <summary>The store says that a product was paid. That it was given is saved in the same step as the goods.</summary>
    public void BuyCoinsOk_CallBack(string sku)
    {
        if (sku == "" || IsGrantDone(sku)) return;
        SetGrantDone(sku, true);
        PlayerDataManager.Instance.OnPurchaseSuccess(IapProductCatalog.Instance.GetIndexBySku(sku));
        PanelHelper.HidePanel<BuyBlockWindow>();
    }

    /// <summary>The player has paid for the end of the adverts before, on another device. Who has it already gets nothing again.</summary>
    public void RestoreBuyOk()
    {
        if (!PlayerDataManager.Instance.inventory.IsAdsRemoved()) PlayerDataManager.Instance.OnPurchaseSuccess(Products.RemoveAds);
        PanelHelper.HidePanel<BuyBlockWindow>();
    }

    public void BuyCoinsCancel() => ShowResult(PurchaseResult.cancel);

    /// <summary>Without a message of its own the window has one.</summary>
    public void BuyCoinsError(string message) => ShowResult(PurchaseResult.error, message);

    static void ShowResult(PurchaseResult result, string message = "")
    {
        PanelHelper.HidePanel<BuyBlockWindow>();
        PanelHelper.ShowPanel<PurchaseResultWindow>(window => window.SetResultWithMessage(result, message));
    }

    static bool IsGrantDone(string sku) => RunningGame.Current.Store.Get($"grant done {sku}", false);
    static void SetGrantDone(string sku, bool done) => RunningGame.Current.Store.Set($"grant done {sku}", done);

    // ---- receipts, for reports only: the goods are given by then

    public static void BuyCoinsVerify(string productIndex)
    {
        if (productIndex == "") return;
        var product = int.Parse(productIndex, CultureInfo.InvariantCulture);
        if (Products.ReceiptEventOf(product) is { } name)
        {
            NativeSdkBridge.TrackBuyVerified(IapProductCatalog.Instance.GetDollars(product));
            AdjustEventTable.TrackEvent(name);
        }
        AdjustEventTable.TrackEvent("2_2_all_iap_pay");
    }

    /// <summary>Tells of the purchase that was given last, once.</summary>
    /// <param name="text">Says "true" somewhere if real money was paid.</param>
    public static void BuyCoinsVerify2(string text)
    {
        if (text == "" || PlayerDataManager.Instance.TakePayment() is not { } payment) return;
        payment["level_id"] = PlayerFacts.CurrentLevelIndex;
        payment["is_true_pay"] = text.Contains("true");
        payment["level_type"] = GameConfigTypeManager.Instance.GetGroupName();
        AnalyticsSdkBridge.TrackEvent("pay", payment);
    }

    // ---- the connection

    /// <summary>Tells the player whether the shop can be reached. Nothing starts it.</summary>
    public static void ProbeConnection() =>
        PanelHelper.ShowPanel<PurchaseResultWindow>(static window => window.SetResult(GameUtils.HasInternet() ? PurchaseResult.cancel : PurchaseResult.no_connection));
}
