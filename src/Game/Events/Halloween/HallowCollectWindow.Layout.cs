namespace Cubegrove.Game.Events;

partial class HallowCollectWindow
{
    readonly Actor mGhost = new("ghost", width: 300, height: 330, larger: 1.5f);
    readonly Picture mBucket = new("treat/bucket-0") { Width = 210 };
    readonly Space mSky = Sky();
    readonly HallowCollectStageDetailElement[] mTargetNumList = Many<HallowCollectStageDetailElement>(HallowCollectManager.Prizes.Count);
    readonly Bar mProgress = Bar();
    /// <summary>What is in the next present.</summary>
    readonly Node mNext = Row().Gap(Large);

    public HallowCollectWindow() : base("HalloweenCollectTitle", Halloween)
    {
        FillScene(new Node { Wide = true, Tall = true }.With(new Backdrop("treat/country"), Air("treat-air")),
            Column(Countdown.New(Halloween.GetRemainingSeconds, GameUtils.FormatSeconds), Toast(Label(Violet, "HalloweenCollectDesc"))).Wide(),
            new Node { Wide = true, Tall = true }.With(Row(new Node { Width = 210, Height = 330 }.With(mBucket.In(Bottom)), mGhost).In(Bottom)),
            new Picture("ui/plate-violet") { Wide = true }.With(Column(mNext, InLine(new Node { Wide = true, Height = 116 }.With(mTargetNumList)), InLine(mProgress)).Gap(Small).Wide()),
            WaysOut);
        Add(mSky);
    }

    /// <summary>Half of the last lantern hangs over the end of the bar.</summary>
    static Node InLine(Node part) => new Node { Wide = true, Pad = new(50, 0) }.With(part);
}

/// <summary>A lantern on the way to the last present. It is lit when enough sweets are there, and says what it brings.</summary>
public sealed class HallowCollectStageDetailElement : Button
{
    readonly Text mText = Label(Violet, size: Large);
    readonly Picture mHasGet = Picture("ui/check", Normal);

    public HallowCollectStageDetailElement() : base("treat/pumpkin")
    {
        (Floats, Width) = (true, 92);
        Add(mText.At(Bottom, over: 14), mHasGet.At(TopRight, over: 0));
    }

    public void Show(int target, float place, bool isReached, bool isTaken)
    {
        mText.Show(target);
        (Image, Anchor, mHasGet.Active) = (isReached ? "treat/pumpkin-lit" : "treat/pumpkin", new(place, 0), isTaken);
    }
}
