namespace Cubegrove.Game.Events;

partial class AnniversaryWindow
{
    readonly Button mButtonDetail = RoundButton(Blue, "ui/info");
    readonly Picture mGlobe = new Picture("ui/blank") { Width = 500 }.In(Bottom);
    readonly AnniversaryProgress mProgress;
    readonly Text mTextAllIsComplete = Label(Violet, "AllTaskIsComplete", Huge);
    /// <summary>Covers the whole window during the animation of a claimed prize.</summary>
    readonly AnniversaryGetPrizeWidget mGetPrizeWidget = new() { Active = false };

    protected AnniversaryWindow(string title, string rules, AnniversaryManager party) : base(title, party)
    {
        (this.party, this.rules, mProgress) = (party, rules, new(party));
        mTextAllIsComplete.Lines = 2;
        FillTop(mButtonDetail);
        FillScene($"anniversary/{party.Theme}", EffectLayer($"{party.Theme}-air"),
            Row(Countdown.New(party.GetRemainingSeconds), new DoubleTime(party.GetDoubleRemainingSeconds)),
            new Node { Wide = true, Tall = true }.With(mGlobe),
            mProgress, mTextAllIsComplete,
            ButtonRow);
        Add(mGetPrizeWidget);
    }
}
