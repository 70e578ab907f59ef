namespace Cubegrove.Game.App;

partial class SimpleInfoTipWindow
{
    readonly Text mTextTip;
    readonly Node mTip;

    public SimpleInfoTipWindow()
    {
        (FixedOrder, mAc_ESC, Pad) = (TopOrder, null, new(40, 0));
        FillStage(mTip = Toast(mTextTip = Label(Violet, size: Large)));
    }
}
