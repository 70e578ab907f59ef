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
}
