namespace Cubegrove.Game.Rewards;

partial class LuckDrawWindow
{
    readonly Text mTextGoldNum = Golden(Huge);
    readonly Wheel mTable = new(places: 10, first: 0);
    readonly Button mButtonDetail = RoundButton(Blue, "ui/info");
    readonly LuckDrawProgressWidget mProgress = new();
    readonly Button mButtonTurn, mButtonAds;
    readonly CoinButton mButtonGold;
    readonly Badge mTextTicketNum = Badge(Red);

    public LuckDrawWindow() : base("Jackpot")
    {
        FillFree(
            new Picture("luck/jackpot") { Width = 420 }.With(Row(Picture("ui/coin"), mTextGoldNum)),
            mTable,
            mProgress,
            Choice(mButtonTurn = Button(Violet, "Spin", "ui/ticket", Large).With(mTextTicketNum.At(TopRight, over: 16)), mButtonAds = Button(Orange, "Free", "ui/video", Large), mButtonGold = CoinButton("Spin")));
        mTable.Add(mButtonDetail.At(BottomRight, over: 0));
    }
}

partial class LuckDrawProgressWidget
{
    readonly Bar mProgress = Bar();
    readonly Badge mTextPrizeNum = Badge(Violet);

    public LuckDrawProgressWidget() => Fill(Plate(Violet, Picture("ui/star"), mProgress, Picture("ui/ticket", Large).With(mTextPrizeNum.At(BottomRight, over: 4))));
}
