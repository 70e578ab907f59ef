namespace Cubegrove.Game.Shop;

/// <summary>Sells the removal of adverts, together with some coins.</summary>
public sealed partial class RemoveAdsWindow : OfferWindow
{
    protected override void OnCreated()
    {
        base.OnCreated();
        mTextContinue.Clicked += OnClose;
    }

    protected override ShopProductInfo? FindProduct() => ShopManager.Instance.GetProduct(Products.RemoveAds);

    protected override void Show(ShopProductInfo product)
    {
        mTextDesc_1.Localise("RemoveAdsDesc_1", product.goods.gold);
        mTextGoldNum.Show($"+{product.goods.gold}");
        if (IapProductCatalog.Instance.GetPriceText(Products.RemoveAds) is { Length: > 0 } price)
            mButtonBuy.Caption.Show($"{RunningGame.Current.Assets.Words.Localise("RemoveADS")} {price}");
    }
}
