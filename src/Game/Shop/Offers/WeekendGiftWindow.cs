using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Shop;

/// <summary>Sells a small bundle from Friday to Sunday.</summary>
public sealed class WeekendGiftWindow() : PackWindow(
    "WeekendBundle", Orange, "shop/weekend",
    Countdown.New(WeekendGiftManager.Instance.GetRemainingSeconds).At(TopLeft, over: 4))
{
    protected override ShopProductInfo? FindProduct() => WeekendGiftManager.Instance.IsRunning ? WeekendGiftManager.GetOffer() : null;

    protected override void OnShown()
    {
        base.OnShown();
        WeekendGiftManager.Instance.MarkPopped();
    }

    /// <summary>Shows the bought items in the reward pop-up. This window closes after the pop-up.</summary>
    protected override bool ShowPurchasedItems(IReadOnlyList<PrizeShowItem> items, int goldBefore)
    {
        MultiItemGetWindow.Open(items, goldBefore, OnClose);
        return true;
    }
}
