namespace Cubegrove.Game.Events;

/// <summary>Card with a prize of the season pass. When the prize can be claimed, the card shines and has a button for it.</summary>
public sealed class PassPrize : Node
{
    const float CardSize = 126;
    const int StagesPerBox = 5;

    readonly string look;
    readonly Button mButton;
    readonly Picture mIcon = new("ui/coin") { Width = 82 }, mRays = new("ui/rays") { Width = 260, Floats = true, Active = false };
    readonly Text mText = Label(Violet, size: Large);
    readonly Picture mHasGet = Picture("ui/check", Normal).At(TopRight, over: 8);
    readonly Picture mLock = new Picture("ui/lock") { Width = 46 }.At(TopRight, over: 12);
    readonly TextButton mCanReceive = Button(Green, "receive");
    /// <summary>Shown over a prize that was reached but needs the golden pass.</summary>
    readonly Space mGlints = EffectLayer("twinkle");

    public PassTrack Track { get; }
    public int Stage { get; private set; } = -1;
    /// <summary>True for stages whose prize is a gift box with several items.</summary>
    public bool IsBox => Stage > 0 && Stage % StagesPerBox == 0;

    public Node TakeButton => mCanReceive;

    static PassManager Pass => PassManager.Instance;

    public PassPrize(PassTrack track)
    {
        Track = track;
        look = track == Pass.Golden ? "gold" : "free";
        (Wide, Tall) = (true, true);
        mButton = new Button($"pass/card-{look}") { Width = CardSize, Height = CardSize }.With(
            mIcon, mText.At(BottomRight, over: 2), mHasGet, mLock);
        Add(mRays, mButton, mGlints, mCanReceive.At(Bottom, over: 0));
    }

    protected override void OnCreated()
    {
        mRays.Attach(new LightSelfRotate());
        mLock.Attach(new FreeAnimation());
        mButton.Clicked += OnTapped;
        mCanReceive.Clicked += OnTapped;
    }

    void OnTapped() => Nearest<PassWindow>()!.OnTapped(this);

    /// <param name="isReached">True if the window has already shown the player completing the stage.</param>
    public void Show(int stage, bool isReached)
    {
        var (isTaken, isReady) = (Track.HasTaken(stage), isReached && Pass.CanClaim(Track, stage));
        if (isReady && Stage == stage && !mCanReceive.Active) PopUp();
        Stage = stage;
        mButton.Image = isReady ? "pass/card-ready" : isTaken ? "pass/card-taken" : $"pass/card-{look}";
        (mHasGet.Active, mLock.Active) = (isTaken, Track == Pass.Golden && !Pass.HasBuy);
        (mCanReceive.Active, mRays.Active) = (isReady, isReady);
        mGlints.Active = isReached && !isTaken && !isReady;
        (mButton.Height, mButton.Position.Y) = isReady ? (CardSize - 10, 26) : (CardSize, 0);
        ShowContent(IsBox ? new($"daily/gift-{BoxLook}", "") : Pass.ListPrizes(Track, stage)[0]);
        mIcon.Alpha = mText.Alpha = isTaken ? .55f : 1;
        mText.Active = !isReady;
    }

    /// <summary>Animates a prize that becomes claimable while the window is open.</summary>
    void PopUp()
    {
        mCanReceive.KillTweens();
        mCanReceive.Scale = default;
        mCanReceive.ScaleTo(1, .3f).Ease(Ease.OutBack);
        mButton.ShakeTurn(.4f, 9);
    }

    void ShowContent(Prize prize)
    {
        mIcon.Image = prize.Picture;
        mText.Show(prize.Count);
    }

    /// <summary>Number of the box's picture. Golden boxes become grander with the stages, free ones all look the same.</summary>
    public int BoxLook => Track == Pass.Golden ? 1 + Stage / StagesPerBox : 1;
}
