namespace Cubegrove.Game.LevelFlow;

partial class BuyPropWindow
{
    readonly Picture mPicture;
    readonly Text mText_3, mTextDesc;
    readonly CoinButton mButtonBuy;

    public BuyPropWindow() : base("Buy") => Fill(
        Well(Row(mPicture = Picture("ui/place", Huge), mText_3 = Golden(Huge))),
        mTextDesc = Paragraph("HammerDesc"),
        Buttons(mButtonBuy = CoinButton("Buy")));
}
