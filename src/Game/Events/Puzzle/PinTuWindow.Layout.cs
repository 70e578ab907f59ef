namespace Cubegrove.Game.Events;

partial class PinTuWindow
{
    readonly PinTuBoxElement[] mPrizes = [new(0, "ui/chest-bronze"), new(1, "ui/chest-silver"), new(2, "ui/chest-gold")];
    readonly PinTuBoard mBoard = new();
    readonly PinTuTray mTray = new();
    readonly Text mTextDesc = Label(Violet, size: Large).Wide();
    readonly Actor mFriend = new("pip");
    readonly Node mHint;
    readonly Pill mTextTime = Countdown.New(Event.GetRemainingSeconds);
    readonly Space mOverlay = Overlay();

    public PinTuWindow() : base("Puzzle")
    {
        mTextDesc.Lines = 3;
        FillScene("puzzle/table", null,
            mTextTime,
            Row(mPrizes).Wide(),
            new Node { Tall = true }.With(mBoard),
            new Picture("puzzle/tray") { Wide = true }.With(mHint = Row(mFriend, mTextDesc).Wide(), mTray));
        Add(mOverlay);
    }
}
