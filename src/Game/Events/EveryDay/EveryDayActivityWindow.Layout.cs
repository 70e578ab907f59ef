using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

partial class EveryDayActivityWindow
{
    readonly Picture mSign = new("ui/blank") { Width = 140 };
    readonly Text mTextDesc = Paragraph(size: Large);
    readonly Bar mProgressFG = Bar();
    readonly EveryDayPrizeElement[] mPrizeElementList = Many<EveryDayPrizeElement>(3);
    /// <summary>Comes in place of the panel.</summary>
    readonly SignDoubleWidget mAdsWidget = new() { Active = false };

    public EveryDayActivityWindow() : base("everyday_rocket_title", Today)
    {
        Fill(
            new Picture("daily/board") { Width = 400, Pad = new(0, 72, 0, 0) }.With(mSign),
            Countdown.New(Today.GetRemainingSeconds),
            mTextDesc,
            Grid(3, mPrizeElementList),
            mProgressFG,
            WaysOut);
        Add(mAdsWidget);
    }
}

partial class EveryDayPrizeElement
{
    readonly Picture mBG, mPrizeIcon = new("ui/blank") { Width = 84 }, mHasGet = Picture("ui/check").At(TopRight, over: 4), mTarget = Picture("ui/blank", Small);
    readonly Text mTextPrizeNum = Label(Violet, size: Large), mTextDestNum = Label(Violet, size: Small);

    public EveryDayPrizeElement() => Fill(mBG = new Picture("ui/slot-blue") { Wide = true, Height = 150 }.With(
        mPrizeIcon.With(mTextPrizeNum.At(BottomRight, over: 6)), mHasGet,
        new Picture("ui/badge-violet").With(Row(mTarget, mTextDestNum).Gap(Small)).At(Bottom, over: 22)));
}
