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

    /// <summary>End of the season for which the player has bought the pass last.</summary>
    readonly Saved<DateTime> paidUntil = new("_KeyGoldenPassPaidUntil_PassManager");

    public bool HasBuy => hasBuy;
    public bool CanSellPass => IsRunning && !hasBuy;
    /// <summary>True if the player has bought the pass but not yet received its extra lives.</summary>
    public bool OwesLives => IsValid && hasBuy && !hasEightLives;

    /// <summary>Time until which the player's portrait has a golden frame. Lies in the past if the player hasn't bought the pass.</summary>
    public DateTime GoldenUntil => IsValid && hasBuy ? EndTime : default;

    public bool IsPortraitGolden => Now < GoldenUntil;

    /// <summary>
    /// Activates the pass. Returns false if the season is over or the pass is already active.
    /// The purchase is then kept for the next season.
    /// </summary>
    bool IProductDeliverer.Deliver(int productIndex)
    {
        if (productIndex != Products.GoldenPass) return false;
        var canActivate = CanSellPass;
        if (canActivate) BuyGoldenPass();
        ShowBought();
        return canActivate;
    }

    public void BuyGoldenPass()
    {
        (hasBuy.Value, paidUntil.Value) = (true, EndTime);
        VantrelHelper.Instance.SaveData(new() { ["GoldPortrait"] = VantrelData.Dt2Str(GoldenUntil) });
    }

    /// <summary>
    /// Activates a pass that was kept for this season. Also activates the pass again if this season had begun before, and ended early
    /// because the clock was wrong for a while.
    /// </summary>
    void TakePaidPass()
    {
        if (paidUntil == EndTime || UndeliveredProducts.TakeOne(Products.GoldenPass)) BuyGoldenPass();
    }

    static void ShowBought()
    {
        if (!ShopManager.CanShow) return;            // the pass window opens by itself at the next visit to the map
        PanelHelper.HidePanel<PassBuyWindow>();
        PanelHelper.ShowPanel<PurchaseResultWindow>(static window =>
        {
            window.ShowTokenSuccess();
            window.SetOnClosed(PlayerDataManager.NotifyPurchaseWindows);     // lets open windows show what was unlocked
        });
    }
}
