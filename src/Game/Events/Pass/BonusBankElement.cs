namespace Cubegrove.Game.Events;

/// <summary>At the end of both tracks: tickets that come after the last stage turn into coins.</summary>
public sealed class BonusBankElement : Element
{
    const int Most = 1000;

    readonly Picture mBox = new("pass/bank") { Width = 138 }, mCashLock = new Picture("ui/lock") { Width = 46 }.At(TopRight, over: 6);
    readonly Text mText_Desc_1 = Label(Violet, "BonusBank_Text_2", Small).Left();
    readonly Bar mProgress = Bar();

    public BonusBankElement()
    {
        (Floats, Tall, mText_Desc_1.Lines) = (true, true, 2);
        Fill(new Picture("ui/plate-violet") { Wide = true, Tall = true }.With(
            Row(mBox, Column(Golden().Say("BonusBank"), mText_Desc_1, Row(mProgress, Picture("ui/coin", Normal)).Gap(Small).Wide()).Gap(Small).Wide()).Wide(),
            mCashLock));
    }

    protected override void OnCreated() => mBox.Attach(new Floating(far: 3));

    public void Show(int coins, bool isGolden)
    {
        mProgress.Show(coins, Most);
        mCashLock.Active = !isGolden;
    }
}
