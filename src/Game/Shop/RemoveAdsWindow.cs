namespace Cubegrove.Game.Shop;

/// <summary>No more adverts, and coins with it. Does not sell it yet.</summary>
[Draft]
public sealed partial class RemoveAdsWindow : WindowBase
{
    protected override void OnCreated()
    {
        var product = ShopManager.Instance.GetProduct(0)!;
        mTextDesc_1.Say("RemoveAdsDesc_1", product.goods.gold);
        mTextGoldNum.Show($"+{product.goods.gold}");
        mButtonCash.Caption.Show($"USD {product.price}");
        mTextContinue.Clicked += OnClose;
    }
}
