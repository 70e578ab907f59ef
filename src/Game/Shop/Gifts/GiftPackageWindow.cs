namespace Cubegrove.Game.Shop;

/// <summary>The bundle that is on sale for a day.</summary>
public sealed partial class GiftPackageWindow : OfferWindow
{
    protected override string TagInLevel => "G8";

    protected override ShopProductInfo? FindProduct() => GiftPackageManager.Instance.GetCurrentGift();

    protected override void Show(ShopProductInfo product)
    {
        var look = PackLook.Of(product);
        mTextTitle.Say(look.Name);
        (mHero.Paint, mHero.Hero.Image) = (look.Paint, look.Picture);
        mTextGold.Show(product.goods.gold);
        mGoods.Show(product.goods);
    }

    protected override void OnShown()
    {
        base.OnShown();
        GiftPackageManager.TrackImpression();
    }
}
