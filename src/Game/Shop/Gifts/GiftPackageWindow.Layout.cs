namespace Cubegrove.Game.Shop;

partial class GiftPackageWindow
{
    readonly Showcase mHero = Showcase(Violet);
    readonly Text mTextGold = Golden(Huge);
    readonly PackContents mGoods = new(perLine: 4);

    public GiftPackageWindow() : base("Beginner'sBundle") => Fill(
        mHero.With(Countdown.New(GiftPackageManager.Instance.GetRemainingSeconds).At(TopLeft, over: 4), Badge(Red, "OnlyOnce", "ui/star").At(TopRight, over: 4)),
        Row(Picture("ui/coin", Large), mTextGold),
        mGoods,
        Buttons(mButtonBuy));
}
