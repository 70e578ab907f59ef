namespace Cubegrove.Game.LevelFlow;

partial class RetryWindow
{
    protected readonly GoalRow mTargets = new();
    readonly BoosterSlots mPropList = new();
    readonly Text mTextSelect = Heading("SelectBoosters");
    readonly Button mButtonReplay, mButtonAds;

    /// <param name="head">Content at the top of the window.</param>
    protected RetryWindow(string title, params ReadOnlySpan<Node> head) : base(title) => Fill([
        .. head,
        mHard,
        Well(mTargets),
        mTextSelect,
        mPropList,
        Buttons(
            mButtonReplay = Button(Green, "TryAgain", size: Huge),
            mButtonAds = Button(Orange, "Free", "ui/video", Large))]);
}
