namespace Cubegrove.Game.Rewards;

partial class TurnTableWindow
{
    readonly Wheel mTable = new(places: 8, first: 1.5f);
    readonly Button mButtonTurn_Ads = Button(Orange, "FreeSpin", "ui/video", Large);
    readonly CoinButton mButtonTurn_Gold = CoinButton("Spin");
    readonly TextButton mTextAdsCountDown = Button(Grey, icon: "ui/clock", size: Large);
    readonly Pill mGold = GoldPill.New();
    readonly Node mButtons;
    readonly Actor mPip = new("pip");

    public TurnTableWindow() : base("Wheel")
    {
        FillTop(mGold);
        FillFree(
            mTable.With(mPip.At(BottomLeft, over: 4), new Picture("shop/coins-3") { Width = 170 }.At(BottomRight, over: 10)),
            mButtons = Choice(mButtonTurn_Ads, mTextAdsCountDown, mButtonTurn_Gold));
    }
}
