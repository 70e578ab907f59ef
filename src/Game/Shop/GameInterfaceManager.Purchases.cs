using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>The road of a purchase: the player pays on the device, the device says so, perhaps more than once, and the game gives the goods once.</summary>
partial class GameInterfaceManager
{
    public void BuyProduct(int productIndex)
    {
        var sku = IapProductCatalog.Instance.GetSku(productIndex);
        if (sku == "") return;
        SetGrantDone(sku, false);
        NativeSdkBridge.BuyCoins(sku, context: "");
    }

    /// <summary>The store says that a product was paid. That it was given is saved in the same step as the goods.</summary>
    public void BuyCoinsOk_CallBack(string sku)
    {
        if (sku == "" || IsGrantDone(sku)) return;
        SetGrantDone(sku, true);
        GrantBySku(sku);
    }

    static void GrantBySku(string sku) => PlayerDataManager.Instance.OnPurchaseSuccess(IapProductCatalog.Instance.GetIndexBySku(sku));

    static bool IsGrantDone(string sku) => RunningGame.Current.Store.Get($"grant done {sku}", false);
    static void SetGrantDone(string sku, bool done) => RunningGame.Current.Store.Set($"grant done {sku}", done);
}
