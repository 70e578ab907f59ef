namespace Cubegrove.Game.Events;

partial class PassWindow
{
    readonly Button mButtonRule = RoundButton(Blue, "ui/info");
    readonly TextButton mButtonBuy = Button(Gold, "Activate");
    readonly Badge mHasBuy = Badge(Green, "Activated", "ui/check");
    readonly Picture mCrest = new("pass/crest") { Width = 216 }, mStage;
    readonly Text mTextStage = Label(Red, size: Large), mTextFree = Label(Blue, "Free", Large), mTextToken = Label(Gold, "Token", Large);
    readonly Bar mProgressFG = Bar();
    readonly UIWarpContent<PassElement> mScrollRect = List<PassElement>();

    public PassWindow() : base("PassTitle")
    {
        mScrollRect.Gap = 0;
        FillScene("pass/country", Air("pass-air"),
            Row(mCrest, Column(
                Row(Countdown.New(static () => 1_050_000), mButtonRule),
                Row(mStage = Picture("pass/stage-now", Large, mTextStage), mProgressFG, Picture("ui/pass-ticket")).Gap(Small).Wide(),
                mButtonBuy, mHasBuy).Wide()).Gap(Small).Wide(),
            Column(
                Row(Head("free", mTextFree), Head("gold", Row(Picture("ui/crown-1"), mTextToken).Gap(Small))).Joined().Wide(),
                new Node { Wide = true, Tall = true }.With(Row(Lane("free"), Lane("gold")).Joined().Wide().Tall(), mScrollRect)).Joined().Wide().Tall());
    }

    static Picture Head(string track, Node name) => new Picture($"pass/head-{track}") { Wide = true, Tall = true }.With(name);
    static Picture Lane(string track) => new($"pass/lane-{track}") { Wide = true, Tall = true };
}
