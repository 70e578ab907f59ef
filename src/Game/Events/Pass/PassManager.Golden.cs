using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>
/// The golden pass, bought for one season:
/// it opens the second track and the bank, allows more lives, and gives the player's portrait a golden frame.
/// </summary>
partial class PassManager : IProductDeliverer
{
    public static readonly ShopProductInfo GoldenPass = new(Products.GoldenPass, new());

    public bool HasBuy => hasBuy;
    public bool CanSellPass => IsRunning && !hasBuy;
    /// <summary>True while the player has bought the pass but not yet received its extra lives.</summary>
    public bool OwesLives => IsValid && hasBuy && !hasLives8;

    /// <summary>Time until which the player's portrait has a golden frame; the minimum date without the pass.</summary>
    public DateTime GoldenUntil => IsValid && hasBuy ? EndTime : default;

    public bool IsPortraitGolden => Now < GoldenUntil;

    /// <summary>
    /// Activates the pass. Returns false when the season is over or the pass is already active;
    /// the purchase is then kept for the next season.
    /// </summary>
    bool IProductDeliverer.Deliver(int productIndex)
    {
        if (productIndex != Products.GoldenPass) return false;
        var isNow = CanSellPass;
        if (isNow) BuyGoldenPass();
        ShowBought();
        return isNow;
    }

    public void BuyGoldenPass()
    {
        hasBuy.Value = true;
        VantrelHelper.Instance.SaveData(new() { ["GoldPortrait"] = VantrelData.Dt2Str(GoldenUntil) });
    }

    void TakePaidPass()
    {
        if (UndeliveredProducts.TakeOne(Products.GoldenPass)) BuyGoldenPass();
    }

    static void ShowBought()
    {
        if (!ShopManager.CanShow) return;            // the player sees it later on the map, where the pass opens by itself
        PanelHelper.HidePanel<PassBuyWindow>();
        PanelHelper.ShowPanel<PurchaseResultWindow>(static window =>
        {
            window.ShowTokenSuccess();
            window.SetOnClosed(PlayerDataManager.NotifyPurchaseWindows);     // now the open windows can show what was unlocked
        });
    }
}
