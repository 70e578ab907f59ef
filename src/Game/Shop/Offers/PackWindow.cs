namespace Cubegrove.Game.Shop;

/// <summary>Base of windows that sell packs of coins and boosters. Shows a picture, and all items of the pack below it.</summary>
public abstract class PackWindow : OfferWindow
{
    protected readonly Showcase mHero;
    readonly Text mTextGold = Golden(Huge);
    readonly PackContents mGoods = new(perLine: 4);
    readonly Node mCoins, mNothing = Heading("Finished");

    /// <param name="signs">Shown on the picture, such as a countdown or a label.</param>
    protected PackWindow(string title, Paint paint, string hero, params ReadOnlySpan<Node> signs) : base(title) => Fill(
        mHero = Showcase(paint, hero).With(signs),
        mNothing,
        mCoins = Row(Picture("ui/coin", Large), mTextGold),
        mGoods,
        Buttons(mButtonBuy));

    protected override void Refresh()
    {
        base.Refresh();
        mCoins.Active = mGoods.Active = Product != null;
        mNothing.Active = Product == null;
    }

    protected override void Show(ShopProductInfo product)
    {
        mTextGold.Show(product.goods.gold);
        mGoods.Show(product);
    }
}
