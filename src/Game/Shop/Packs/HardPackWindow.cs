namespace Cubegrove.Game.Shop;

/// <summary>Base of windows with a pack for the level that is played.</summary>
public abstract class PackWindow : OfferWindow
{
    readonly Text mTextGold = Golden(Huge);
    readonly PackContents mGoods = new(perLine: 4);

    protected PackWindow(string title, Paint paint, string hero) : base(title) => Fill(
        Showcase(paint, hero),
        Row(Picture("ui/coin", Large), mTextGold),
        mGoods,
        Buttons(mButtonBuy));

    protected override string TagInLevel => "G8";

    protected override void Show(ShopProductInfo product)
    {
        mTextGold.Show(product.goods.gold);
        mGoods.Show(product.goods);
    }
}

/// <summary>Help before a hard level.</summary>
public sealed class HardPackWindow() : PackWindow("HardPackTitle", Violet, "shop/pack-3")
{
    protected override ShopProductInfo? FindProduct() => RunningGame.Get<HardPackManager>().CurrentPack;
}

/// <summary>Help when the moves are used up. Whoever buys it goes back to the level instead of losing it.</summary>
public sealed class RelivePackWindow() : PackWindow("RelivePackTitle", Red, "shop/pack-2")
{
    protected override ShopProductInfo? FindProduct() => RunningGame.Get<RelivePackManager>().CurrentPack;

    /// <summary>The shared pop-up shows it.</summary>
    public override bool ShowPurchasedItems(IReadOnlyList<Rewards.PrizeShowItem> items, int goldBefore) => false;

    public override void OnPurchased()
    {
        SetOnClosed(null);                                   // the end of the level was to follow
        Active = false;
    }
}
