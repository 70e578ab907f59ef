namespace Cubegrove.Game.Shop;

partial class PackRow
{
    protected readonly Picture mCard = new("shop/card-blue") { Wide = true }, mHero = new("ui/blank") { Height = 168 };
    readonly Text mTextName = Label(Violet, size: Huge).Wide(), mTextGold = Golden(Huge);
    readonly PackContents mGoods;

    protected PackRow(int goodsPerLine = 7)
    {
        var picture = new Node().With(Picture("shop/light").At(Middle, over: 0), mHero);
        var coins = Row(new Picture("ui/coin") { Width = 56 }, mTextGold).Gap(Small).Left();
        var price = Row(coins, mButtonBuy).Wide();
        Fill(mCard.With(Column(
            Row(picture, Column(mTextName, price).Wide()).Wide(),
            mGoods = new(goodsPerLine)).Wide()));
    }
}

partial class MainGroup_ShopElement
{
    readonly Badge mHot = Badge(Red, "Hot", "ui/flame").At(TopLeft, over: 6);
    readonly Badge mBest = Badge(Red, "Best", "ui/star").At(TopLeft, over: 6);
    readonly Badge mValue = Badge(Red, "Value", "ui/star").At(TopLeft, over: 6);

    public MainGroup_ShopElement() => Add(mHot, mBest, mValue);
}

partial class ShopCoinsElement
{
    readonly Picture mHero = new("ui/blank") { Width = 124 };
    readonly Text mTextGold = Golden(Huge);

    public ShopCoinsElement()
    {
        mButtonBuy.Width = 190;                              // aligns the prices of all rows
        Fill(Plate(Cream, mHero, mTextGold.Left(), mButtonBuy));
    }
}

partial class MainGroup_PassElement
{
    readonly TextButton mButtonBuy = PriceButton("");
    readonly Text mTextDesc = Label(Gold, "TravelFavorDesc").Wide();

    public MainGroup_PassElement()
    {
        mTextDesc.Lines = 2;
        Fill(Banner(Gold, "pass/golden", Column(Label(Gold, "PassTitle", Huge).Wide(), mTextDesc).Gap(Small).Wide(), mButtonBuy));
    }
}
