using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Shop;

/// <summary>A small bundle from Friday to Sunday.</summary>
public sealed partial class WeekendGiftWindow : OfferWindow
{
    protected override ShopProductInfo FindProduct() => WeekendGiftManager.GetOffer();

    protected override void Show(ShopProductInfo product)
    {
        mTextGold.Show(product.goods.gold);
        mGoods.Show(product.goods);
    }

    protected override void OnShown()
    {
        base.OnShown();
        WeekendGiftManager.Instance.MarkPopped();
    }

    /// <summary>It stays under the pop-up, and goes after it.</summary>
    public override bool ShowPurchasedItems(IReadOnlyList<PrizeShowItem> items, int goldBefore)
    {
        MultiItemGetWindow.Open(items, goldBefore, OnClose);
        return true;
    }
}
