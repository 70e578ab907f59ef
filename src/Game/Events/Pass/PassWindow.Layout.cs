using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Events;

partial class PassWindow
{
    readonly Button mButtonRule = RoundButton(Blue, "ui/info");
    readonly TextButton mButtonBuy = Button(Gold, "Activate");
    readonly Badge mHasBuy = Badge(Green, "Activated", "ui/check");
    readonly Picture mCrest = new("pass/crest") { Width = 216 }, mGoldIcon = Picture("ui/coins-2", Large), mStage;
    readonly Node mProgressBG;
    readonly Text mTextStage = Label(Red, size: Large), mTextFree = Label(Blue, "Free", Large), mTextToken = Label(Gold, "Token", Large);
    readonly Bar mProgressFG = Bar();
    readonly UIWarpContent<PassElement> mScrollRect = List<PassElement>();
    readonly Space mOverlay = Overlay();

    /// <summary>Guide for the first visit: darkens everything but the first prize, to which a hand points.</summary>
    readonly Node mFirstGuide_BG = new() { Floats = true, Wide = true, Tall = true, Active = false };
    readonly PassPrize mFirstGuide_Prize = new(PassManager.Instance.Free) { Floats = true, Wide = false, Tall = false };
    readonly GuideHand mFirstGuide_Hand = new();

    public PassWindow() : base("PassTitle")
    {
        mScrollRect.Gap = 0;
        FillScene("pass/landscape", EffectLayer("pass-air"),
            Row(mCrest, Column(
                Row(Countdown.New(Pass.GetRemainingSeconds), mButtonRule),
                mProgressBG = Row(
                    new Node().With(mStage = Picture("pass/stage-now", Large, mTextStage), mGoldIcon),
                    mProgressFG,
                    Picture("ui/pass-ticket")).Gap(Small).Wide(),
                new Node().With(mButtonBuy, mHasBuy)).Wide()).Gap(Small).Wide(),
            Column(
                Row(
                    Head("free", mTextFree),
                    Head("gold", Row(Picture("ui/crown-1"), mTextToken).Gap(Small))
                        .With(EffectLayer("twinkle"))).Joined().Wide(),
                new Node { Wide = true, Tall = true }.With(
                    Row(Lane("free"), Lane("gold")).Joined().Wide().Tall(),
                    mScrollRect)).Joined().Wide().Tall());
        Add(mOverlay, mFirstGuide_BG.With(new Darkness { Alpha = .75f }, mFirstGuide_Prize, mFirstGuide_Hand));
        foreach (var part in (Node[])[mOverlay, mBubble, mFirstGuide_BG]) part.Depth = PassElement.PlayerDepth - 1;
    }

    static Picture Head(string track, Node name) => new Picture($"pass/head-{track}") { Wide = true, Tall = true }.With(name);
    static Picture Lane(string track) => new($"pass/lane-{track}") { Wide = true, Tall = true };
}
