namespace Cubegrove.Game.Shop;

partial class GiftPackageWindow
{
    readonly Showcase mHero = Showcase(Violet);
    readonly Badge mTextCountDown = Badge(Red, icon: "ui/clock").At(TopLeft, over: 4);
    readonly Text mTextGold = Golden(Huge);
    readonly PackContents mGoods = new(perLine: 4);
    readonly TextButton mButtonBuy;

    public GiftPackageWindow() : base("Beginner'sBundle") => Fill(
        mHero.With(mTextCountDown),
        Row(Picture("ui/coin", Large), mTextGold),
        mGoods,
        Buttons(mButtonBuy = Button(Green, size: Huge)));
}
