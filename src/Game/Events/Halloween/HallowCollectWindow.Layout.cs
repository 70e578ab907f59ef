namespace Cubegrove.Game.Events;

partial class HallowCollectWindow
{
    readonly Actor mGhost = new("ghost", width: 300, height: 330, larger: 1.5f);
    readonly Picture mBucket = new("treat/bucket-0") { Width = 210 };
    readonly Space mOverlay = Overlay();
    readonly HallowCollectStageDetailElement[] mTargetNumList = Many<HallowCollectStageDetailElement>(HallowCollectManager.Prizes.Count);
    readonly Bar mProgress = Bar();
    /// <summary>Content of the next present.</summary>
    readonly Node mNext = Row().Gap(Large);

    public HallowCollectWindow() : base("HalloweenCollectTitle", Halloween)
    {
        var time = Countdown.New(Halloween.GetRemainingSeconds, GameUtils.FormatSeconds);
        var bucket = new Node { Width = 210, Height = 330 }.With(mBucket.In(Bottom));
        var lanterns = new Node { Wide = true, Height = 116 }.With(mTargetNumList);
        FillScene(new Node { Wide = true, Tall = true }.With(new Backdrop("treat/landscape"), EffectLayer("treat-air")),
            Column(time, Toast(Label(Violet, "HalloweenCollectDesc"))).Wide(),
            new Node { Wide = true, Tall = true }.With(Row(bucket, mGhost).In(Bottom)),
            new Picture("ui/plate-violet") { Wide = true }.With(
                Column(mNext, WithMargin(lanterns), WithMargin(mProgress)).Gap(Small).Wide()),
            ButtonRow);
        Add(mOverlay);
    }

    /// <summary>Adds a margin for the last lantern, half of which extends beyond the end of the bar.</summary>
    static Node WithMargin(Node part) => new Node { Wide = true, Pad = new(50, 0) }.With(part);
}

/// <summary>Lantern over the progress bar for one of the presents. It is lit if the player has enough sweets for the present.</summary>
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
