namespace Cubegrove.Game.Shop;

/// <summary>A bundle for one day. Does not sell it yet.</summary>
[Draft]
public sealed partial class GiftPackageWindow : WindowBase
{
    static readonly string[] Names = ["Beginner'sBundle", "MegaBundle", "LuxuryBundle", "SuperBundle", "GiantBundle", "Champion'sBundle"];
    static readonly Paint[] Paints = [Green, Blue, Orange, Blue, Red, Violet];

    public void Show(int place, ShopProductInfo product)
    {
        mTextTitle.Say(Names[place]);
        (mHero.Paint, mHero.Hero.Image) = (Paints[place], $"shop/pack-{place + 1}");
        mTextGold.Show(product.goods.gold);
        mGoods.Show(product.goods);
        mTextCountDown.Caption.ShowTimeLeft(86_352);
        mButtonBuy.Caption.Show($"USD {product.price}");
    }
}
