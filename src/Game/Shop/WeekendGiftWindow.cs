namespace Cubegrove.Game.Shop;

/// <summary>A small bundle from Friday to Sunday. Does not sell it yet.</summary>
[Draft]
public sealed partial class WeekendGiftWindow : WindowBase
{
    public void Show(ShopProductInfo product)
    {
        mTextGold.Show(product.goods.gold);
        mGoods.Show(product.goods);
        mTextCountDown.Caption.ShowTimeLeft(190_800);
        mButtonBuy.Caption.Show($"USD {product.price}");
    }
}
