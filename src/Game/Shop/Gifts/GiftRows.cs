using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>The bundle that is on sale for a day, as a card in something else. Nothing holds one of these two yet.</summary>
public abstract class GiftRow() : PackRow(goodsPerLine: 8)
{
    protected override void OnShown()
    {
        var gift = GiftPackageManager.Instance.GetCurrentGift();
        mCard.Active = gift != null;
        if (gift != null) Setup(gift);
    }
}

/// <summary>Says how long the offer stands.</summary>
public sealed class OneTimeOfferItem : GiftRow
{
    public OneTimeOfferItem() => Add(Countdown.New(GiftPackageManager.Instance.GetRemainingSeconds, GameUtils.FormatSeconds).At(TopRight, over: 6));

    protected override void Dress(ShopProductInfo product) => Dress(product, PackLook.Of(product) with { Name = "OneTimeOffer" });
}

/// <summary>Shows what it sold; then it is gone.</summary>
public sealed class DiscountPackagePanel : GiftRow, IPurchaseWindow
{
    Action? onPurchased;

    public void SetPurchaseCallback(Action? call) => onPurchased = call;

    protected override void OnShown()
    {
        base.OnShown();
        GiftPackageManager.TrackImpression();
    }

    protected override void Dress(ShopProductInfo product) => Dress(product, PackLook.Of(product));

    protected override void OnBuying()
    {
        AdjustEventTable.TrackEvent("2_discountpackage_iap_pay");
        PurchaseContextBuilder.Instance.SetTag("G9");
    }

    void IPurchaseWindow.OnPurchased() { }

    bool IPurchaseWindow.ShowPurchasedItems(IReadOnlyList<PrizeShowItem> items, int goldBefore)
    {
        Active = false;
        MultiItemGetWindow.Open(items, goldBefore);
        onPurchased?.Invoke();
        return true;
    }
}
