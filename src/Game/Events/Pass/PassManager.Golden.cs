using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>The golden pass: bought for one season, it opens the second track, room for more lives and the bank, and gilds the player's frame.</summary>
partial class PassManager : IDelivers
{
    public static readonly ShopProductInfo GoldenPass = new(Products.GoldenPass, new());

    public bool HasBuy => hasBuy;
    public bool CanSellPass => IsRunning && !hasBuy;
    /// <summary>Bought, and the player doesn't have them yet.</summary>
    public bool OwesLives => IsValid && hasBuy && !hasLives8;

    /// <summary>The frame of the player's portrait; the minimum date for never.</summary>
    public DateTime GoldenUntil => IsValid && hasBuy ? EndTime : default;

    public bool IsPortraitGolden => Now < GoldenUntil;

    /// <summary>An answer that comes when the season is over, or a second one, is kept for the next season.</summary>
    bool IDelivers.Deliver(int productIndex)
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
        if (!ShopManager.CanShow) return;            // it is seen on the map, where the pass opens by itself
        PanelHelper.HidePanel<PassBuyWindow>();
        PanelHelper.ShowPanel<PurchaseResultWindow>(static window =>
        {
            window.ShowTokenSuccess();
            window.SetOnClosed(PlayerDataManager.TellPurchaseWindows);       // then the player can see what opens
        });
    }
}
