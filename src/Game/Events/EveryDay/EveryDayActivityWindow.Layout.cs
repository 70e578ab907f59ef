using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

partial class EveryDayActivityWindow
{
    readonly Picture mSign = new("ui/blank") { Width = 140 };
    readonly Text mTextDesc = Paragraph(size: Large);
    readonly Bar mProgressFG = Bar();
    readonly EveryDayPrizeElement[] mPrizeElementList = Many<EveryDayPrizeElement>(3);

    public EveryDayActivityWindow() : base("everyday_rocket_title", Activity, new(VideoPlacement.every_day_activity, "leveldouble")
    {
        Offered = "2_activity_button_imp", Tapped = "2_activity_ad_click", Watched = "2_activity_ad_imp",
    }, "Double", maxItems: 2) => Fill(
        new Picture("daily/board") { Width = 400, Pad = new(0, 72, 0, 0) }.With(mSign),
        Countdown.New(Activity.GetRemainingSeconds),
        mTextDesc,
        Grid(3, mPrizeElementList),
        mProgressFG,
        ButtonRow);
}

partial class EveryDayPrizeElement
{
    readonly Picture
        mBG,
        mPrizeIcon = new("ui/blank") { Width = 84 },
        mHasGet = Picture("ui/check").At(TopRight, over: 4),
        mTarget = Picture("ui/blank", Small);
    readonly Text mTextPrizeNum = Label(Violet, size: Large), mTextDestNum = Label(Violet, size: Small);

    public EveryDayPrizeElement() => Fill(mBG = new Picture("ui/slot-blue") { Wide = true, Height = 150 }.With(
        mPrizeIcon.With(mTextPrizeNum.At(BottomRight, over: 6)), mHasGet,
        new Picture("ui/badge-violet").With(Row(mTarget, mTextDestNum).Gap(Small)).At(Bottom, over: 22)));
}
