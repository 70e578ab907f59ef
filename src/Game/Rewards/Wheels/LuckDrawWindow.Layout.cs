using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

partial class LuckDrawWindow
{
    readonly Text mTextGoldNum = Golden(Huge);
    readonly Wheel mTable = new(places: 10, first: 0);
    readonly Button mButtonDetail = RoundButton(Blue, "ui/info"), mButtonPack = new FatherDayPackButton { Width = 108 };
    readonly LuckDrawProgressWidget mProgress = new();
    public readonly LuckDrawTipWidget Winners = new();
    readonly Button mButtonTurn = Button(Violet, "Spin", "ui/ticket", Large), mButtonAds = Button(Orange, "Free", "ui/video", Large);
    readonly CoinButton mButtonGold = CoinButton("Spin");
    readonly Badge mTextTicketNum = Badge(Red);
    readonly Pill mGold = GoldPill.New();
    readonly Node mButtons;

    public LuckDrawWindow() : base("Jackpot")
    {
        FillTop(mGold);
        FillFree(
            new Picture("luck/jackpot") { Width = 420 }.With(Row(Picture("ui/coin"), mTextGoldNum)),
            Winners,
            mTable.With(mButtonPack.At(BottomLeft, over: 0), mButtonDetail.At(BottomRight, over: 0)),
            mProgress,
            mButtons = Choice(mButtonTurn.With(mTextTicketNum.At(TopRight, over: 16)), mButtonAds, mButtonGold));
    }
}

partial class LuckDrawProgressWidget
{
    readonly Bar mProgress = Bar();
    readonly Badge mTextPrizeNum = Badge(Violet);

    public LuckDrawProgressWidget() => Fill(Plate(
        Violet,
        Picture("ui/star"),
        mProgress,
        Picture("ui/ticket", Large).With(mTextPrizeNum.At(BottomRight, over: 4))));
}
