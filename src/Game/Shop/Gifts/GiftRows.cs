using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Base of two rows that sell the bundle of the day inside another window. No window uses them yet.</summary>
public abstract class GiftRow() : PackRow(goodsPerLine: 8)
{
    protected override void OnShown()
    {
        var gift = GiftPackageManager.Instance.GetCurrentGift();
        mCard.Active = gift != null;
        if (gift != null) Setup(gift);
    }
}

/// <summary>Row that shows how long the offer lasts.</summary>
public sealed class OneTimeOfferItem : GiftRow
{
    public OneTimeOfferItem() =>
        Add(Countdown.New(GiftPackageManager.Instance.GetRemainingSeconds, GameUtils.FormatSeconds).At(TopRight, over: 6));

    protected override void Show(ShopProductInfo product) => Show(product, PackLook.Of(product) with { Name = "OneTimeOffer" });
}

/// <summary>Row that shows the bought items in the reward pop-up, and then disappears.</summary>
public sealed class DiscountPackagePanel : GiftRow, IPurchaseWindow
{
    Action? onPurchased;

    public void SetPurchaseCallback(Action? callback) => onPurchased = callback;

    protected override void OnShown()
    {
        base.OnShown();
        GiftPackageManager.TrackImpression();
    }

    protected override void Show(ShopProductInfo product) => Show(product, PackLook.Of(product));

    protected override void OnBuying()
    {
        AdjustEventTable.TrackEvent("2_discountpackage_iap_pay");
        PurchaseContextBuilder.Instance.SetTag("G9");
    }

    void IPurchaseWindow.OnPurchased() { }

    bool IPurchaseWindow.ShowPurchasedItems(ShopProductInfo product, IReadOnlyList<PrizeShowItem> items, int goldBefore)
    {
        Active = false;
        MultiItemGetWindow.Open(items, goldBefore);
        onPurchased?.Invoke();
        return true;
    }
}
