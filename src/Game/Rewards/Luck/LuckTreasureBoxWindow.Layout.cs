namespace Cubegrove.Game.Rewards;

partial class LuckTreasureBoxWindow
{
    internal const float Cell = 124;

    readonly LuckTreasureBoxElement[] mElementList = Many<LuckTreasureBoxElement>(12);
    readonly Text mTextLuckyValueNum = Label(Violet, size: Large);
    readonly Bar mImageProgress = Bar();
    readonly Button mButtonBigPrize = new("shop/pack-5") { Width = 280 }, mButtonAds, mButtonContinue;
    readonly CoinButton mButtonGold;

    public LuckTreasureBoxWindow() : base("TreasureChestDraw") => Fill(
        Plate(Violet, Picture("ui/luck"), mImageProgress, mTextLuckyValueNum),
        new Picture("ui/frame") { Wide = true, Pad = new(24, 24, 24, 36) }.With(Column(
            Line(0, 1, 2, 3),
            Row(Column(mElementList[11], mElementList[10]).Gap(Small), new Node { Width = 2 * Cell + 4 }.With(Rays(320), mButtonBigPrize.At(Middle, over: 0)), Column(mElementList[4], mElementList[5]).Gap(Small)).Gap(Small),
            Line(9, 8, 7, 6)).Gap(Small).Wide()),
        Choice(mButtonAds = Button(Orange, "Free", "ui/video", Large), mButtonGold = CoinButton("Open"), mButtonContinue = Button(Green, "Continue", size: Large)));

    Flow Line(params ReadOnlySpan<int> places)
    {
        var line = Row().Gap(Small);
        foreach (var place in places) line.Add(mElementList[place]);
        return line;
    }
}

partial class LuckTreasureBoxElement
{
    readonly Picture mBG = new("ui/slot-blue") { Width = LuckTreasureBoxWindow.Cell, Height = LuckTreasureBoxWindow.Cell }, mIcon = Picture("ui/blank", Large);
    readonly Text mTextNum_1 = Label(Violet).At(Bottom, over: -2);

    public LuckTreasureBoxElement()
    {
        Wide = false;
        Fill(mBG.With(mIcon, mTextNum_1));
    }
}
