namespace Cubegrove.Game.Shop;

partial class WeekendGiftWindow
{
    readonly Text mTextGold = Golden(Huge);
    readonly PackContents mGoods = new(perLine: 4);

    public WeekendGiftWindow() : base("WeekendBundle") => Fill(
        Showcase(Orange, "shop/weekend").With(Countdown.New(WeekendGiftManager.Instance.GetRemainingSeconds).At(TopLeft, over: 4)),
        Row(Picture("ui/coin", Large), mTextGold),
        mGoods,
        Buttons(mButtonBuy));
}
