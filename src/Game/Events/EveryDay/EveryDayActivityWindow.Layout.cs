namespace Cubegrove.Game.Events;

partial class EveryDayActivityWindow
{
    readonly Text mTextDesc = Paragraph(size: Large);
    readonly Bar mProgressFG = Bar();
    readonly EveryDayPrizeElement[] mPrizeElementList = Many<EveryDayPrizeElement>(3);
    readonly TextButton mButtonClaim = Button(Green, "Claim", size: Large), mButtonPlay = Button(Green, "Play", size: Large);

    public EveryDayActivityWindow() : base("everyday_rocket_title") => Fill(
        new Picture("daily/board") { Width = 330 },
        Countdown.New(static () => 31_000),
        mTextDesc,
        Grid(3, mPrizeElementList),
        mProgressFG,
        Buttons(mButtonClaim, mButtonPlay));
}
