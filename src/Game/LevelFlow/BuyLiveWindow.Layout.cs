namespace Cubegrove.Game.LevelFlow;

partial class BuyLiveWindow
{
    readonly Picture mHeart, mInfinite;
    readonly Text mTextLive, mTextTime, mTextTime_2, mTextNextLive, mTextLiveIsFull;
    readonly Node mClock;
    readonly CoinButton mButtonReFill;
    readonly Button mButtonAds;
    readonly TextButton mButton_FreeLives;
    readonly Badge mFreeLivesNum;

    public BuyLiveWindow() : base("MoreLives")
    {
        FillTop(GoldPill.New());
        Fill(
            mHeart = Picture("ui/heart-large").With(mTextLive = Golden(Huge), mInfinite = Picture("ui/infinity", Large)),
            mTextTime_2 = Golden(),
            mClock = Row(mTextNextLive = Text("NextLifeIn"), Picture("ui/clock", Small), mTextTime = Text()).Gap(Small),
            mTextLiveIsFull = Text("YourLifeIsFull"),
            Buttons(
                mButtonReFill = CoinButton("Refill"),
                mButtonAds = Button(Orange, "Free", "ui/video", Large),
                mButton_FreeLives = Button(Blue, "FreeLives", "ui/hearts", Large).With(mFreeLivesNum = Badge(Red).At(TopRight))));
    }
}
