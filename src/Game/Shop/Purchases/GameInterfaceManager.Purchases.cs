using System.Globalization;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Handles purchases. The player pays on the device, which may report the payment more than once; the game delivers the product only once.
/// </summary>
partial class GameInterfaceManager
{
    /// <summary>Starts a purchase in the store. The store answers with a message, which may come late or after a restart.</summary>
    public void BuyProduct(int productIndex)
    {
        var sku = IapProductCatalog.Instance.GetSku(productIndex);
        if (sku == "") return;
        SetGrantDone(sku, false);
        Managers.Notify<IProductDeliverer>(manager => manager.OnOrdered(productIndex));
        NativeSdkBridge.BuyCoins(sku, PurchaseContextBuilder.Instance.Build());
    }

    /// <summary>
    /// Called when a product was paid. The delivery is saved in the same step as the contents, so a repeated message has no effect.
    /// </summary>
    public void BuyCoinsOk_CallBack(string sku)
    {
        if (sku == "" || IsGrantDone(sku)) return;
        SetGrantDone(sku, true);
        PlayerDataManager.Instance.OnPurchaseSuccess(IapProductCatalog.Instance.GetIndexBySku(sku));
        PanelHelper.HidePanel<BuyBlockWindow>();
    }

    /// <summary>
    /// Called when the player has bought the removal of adverts before, for example on another device.
    /// Has no effect if adverts are removed already.
    /// </summary>
    public void RestoreBuyOk()
    {
        if (!PlayerDataManager.Instance.inventory.IsAdsRemoved()) PlayerDataManager.Instance.OnPurchaseSuccess(Products.RemoveAds);
        PanelHelper.HidePanel<BuyBlockWindow>();
    }

    public void BuyCoinsCancel() => ShowResult(PurchaseResult.cancel);

    /// <summary>Shows the store's error message, or a general one if it is empty.</summary>
    public void BuyCoinsError(string message) => ShowResult(PurchaseResult.error, message);

    static void ShowResult(PurchaseResult result, string message = "")
    {
        PanelHelper.HidePanel<BuyBlockWindow>();
        PanelHelper.ShowPanel<PurchaseResultWindow>(window => window.SetResultWithMessage(result, message));
    }

    /// <summary>Returns true if the last purchase of this product was delivered.</summary>
    static bool IsGrantDone(string sku) => RunningGame.Current.Store.Get($"grant done {sku}", false);
    static void SetGrantDone(string sku, bool done) => RunningGame.Current.Store.Set($"grant done {sku}", done);

    // ---- receipts: they arrive after the delivery, and are only reported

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

    /// <summary>Reports the last delivered purchase, once.</summary>
    /// <param name="text">Contains "true" if real money was paid.</param>
    public static void BuyCoinsVerify2(string text)
    {
        if (text == "" || PlayerDataManager.Instance.TakePayment() is not { } payment) return;
        payment["level_id"] = PlayerFacts.CurrentLevelIndex;
        payment["is_true_pay"] = text.Contains("true");
        payment["level_type"] = GameConfigTypeManager.Instance.GetGroupName();
        AnalyticsSdkBridge.TrackEvent("pay", payment);
    }

    // ---- the connection

    /// <summary>Shows that there is no connection or, if there is one, that nothing was bought. Not used yet.</summary>
    public static void ProbeConnection()
    {
        var result = GameUtils.HasInternet() ? PurchaseResult.cancel : PurchaseResult.no_connection;
        PanelHelper.ShowPanel<PurchaseResultWindow>(window => window.SetResult(result));
    }
}
