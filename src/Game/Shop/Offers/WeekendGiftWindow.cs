using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Shop;

/// <summary>Sells a small bundle from Friday to Sunday.</summary>
public sealed class WeekendGiftWindow() : PackWindow(
    "WeekendBundle", Orange, "shop/weekend",
    Countdown.New(WeekendGiftManager.Instance.GetRemainingSeconds).At(TopLeft, over: 4))
{
    /// <summary>The bundle that was bought since the window opened. It stays visible, although the offer is over.</summary>
    ShopProductInfo? bought;

    protected override ShopProductInfo? FindProduct() =>
        bought ?? (WeekendGiftManager.Instance.IsRunning ? WeekendGiftManager.GetOffer() : null);

    protected override void OnShown()
    {
        bought = null;
        base.OnShown();
        WeekendGiftManager.Instance.MarkPopped();
    }

    /// <summary>Shows the bought items in the reward pop-up, in front of this window, which closes after it.</summary>
    protected override bool ShowPurchasedItems(IReadOnlyList<PrizeShowItem> items, int goldBefore)
    {
        bought = Product;
        MultiItemGetWindow.Open(items, goldBefore, OnClose);
        return true;
    }
}
