namespace Cubegrove.Game.Events;

/// <summary>A prize on one of the two tracks. When it can be taken, it shines and a button says so.</summary>
public sealed class PassPrize : Node
{
    const float Tallness = 118;

    readonly string track;
    readonly Button mButton;
    readonly Picture mIcon = new("ui/coin") { Width = 76 }, mRays = new("ui/rays") { Width = 260, Floats = true, Active = false };
    readonly Text mText = Label(Violet, size: Large);
    readonly Picture mHasGet = Picture("ui/check", Normal).At(TopRight, over: 8), mLock = new Picture("ui/lock") { Width = 46 }.At(TopRight, over: 12);
    readonly TextButton mCanReceive = Button(Green, "receive");

    /// <param name="track">free or gold.</param>
    public PassPrize(string track)
    {
        this.track = track;
        (Wide, Tall) = (true, true);
        mButton = new Button($"pass/card-{track}") { Width = Tallness, Height = Tallness }.With(mIcon, mText.At(BottomRight, over: 2), mHasGet, mLock);
        Add(mRays, mButton, mCanReceive.At(Bottom, over: 0));
    }

    protected override void OnCreated() => mRays.Attach(new LightSelfRotate());

    public void Show(Prize prize, bool isReached, bool isTaken, bool isLocked)
    {
        var isReady = isReached && !isTaken && !isLocked;
        (mIcon.Image, mButton.Image) = (prize.Picture, isReady ? "pass/card-ready" : isTaken ? "pass/card-taken" : $"pass/card-{track}");
        mText.Show(prize.Count);
        (mHasGet.Active, mLock.Active, mCanReceive.Active, mRays.Active) = (isTaken, isLocked, isReady, isReady);
        mIcon.Alpha = mText.Alpha = isTaken ? .55f : 1;
        mText.Active = !isReady;
        (mButton.Height, mButton.Position.Y) = isReady ? (Tallness - 10, 26) : (Tallness, 0);
    }
}
