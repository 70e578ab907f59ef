namespace Cubegrove.Game.Shop;

partial class WeekendGiftWindow
{
    readonly Badge mTextCountDown = Badge(Violet, icon: "ui/clock").At(TopLeft, over: 4);
    readonly Text mTextGold = Golden(Huge);
    readonly PackContents mGoods = new();
    readonly TextButton mButtonBuy;

    public WeekendGiftWindow() : base("WeekendBundle") => Fill(
        Showcase(Orange, "shop/weekend").With(mTextCountDown),
        Row(Picture("ui/coin", Large), mTextGold),
        mGoods,
        Buttons(mButtonBuy = Button(Green, size: Huge)));
}
