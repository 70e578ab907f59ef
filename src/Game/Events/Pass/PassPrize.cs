using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Events;

/// <summary>A prize on one of the two tracks. When it can be taken, it shines and a button says so.</summary>
public sealed class PassPrize : Node
{
    const float Tallness = 126;
    const int BetweenBoxes = 5;

    readonly string look;
    readonly Button mButton;
    readonly Picture mIcon = new("ui/coin") { Width = 82 }, mRays = new("ui/rays") { Width = 260, Floats = true, Active = false };
    readonly Text mText = Label(Violet, size: Large);
    readonly Picture mHasGet = Picture("ui/check", Normal).At(TopRight, over: 8), mLock = new Picture("ui/lock") { Width = 46 }.At(TopRight, over: 12);
    readonly TextButton mCanReceive = Button(Green, "receive");
    /// <summary>Over what is reached, and only waits for the golden pass.</summary>
    readonly Space mGlints = Sky().With(new Effect("twinkle"));

    public PassTrack Track { get; }
    public int Stage { get; private set; } = -1;
    /// <summary>Several things, in paper.</summary>
    public bool IsBox => Stage > 0 && Stage % BetweenBoxes == 0;

    public Node TakeButton => mCanReceive;

    static PassManager Pass => PassManager.Instance;

    public PassPrize(PassTrack track)
    {
        Track = track;
        look = track == Pass.Golden ? "gold" : "free";
        (Wide, Tall) = (true, true);
        mButton = new Button($"pass/card-{look}") { Width = Tallness, Height = Tallness }.With(mIcon, mText.At(BottomRight, over: 2), mHasGet, mLock);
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

    /// <param name="isReached">The player has seen that it is.</param>
    public void Show(int stage, bool isReached)
    {
        var (isTaken, isReady) = (Track.HasTaken(stage), isReached && Pass.CanClaim(Track, stage));
        if (isReady && Stage == stage && !mCanReceive.Active) PopUp();
        Stage = stage;
        mButton.Image = isReady ? "pass/card-ready" : isTaken ? "pass/card-taken" : $"pass/card-{look}";
        (mHasGet.Active, mLock.Active, mCanReceive.Active, mRays.Active) = (isTaken, Track == Pass.Golden && !Pass.HasBuy, isReady, isReady);
        mGlints.Active = isReached && !isTaken && !isReady;
        (mButton.Height, mButton.Position.Y) = isReady ? (Tallness - 10, 26) : (Tallness, 0);
        ShowContent(IsBox ? new($"daily/gift-{BoxLook}", "") : Pass.ListPrizes(Track, stage)[0]);
        mIcon.Alpha = mText.Alpha = isTaken ? .55f : 1;
        mText.Active = !isReady;
    }

    /// <summary>Before the player's eyes it has become his.</summary>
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

    /// <summary>The golden ones grow more precious on the way.</summary>
    public int BoxLook => Track == Pass.Golden ? 1 + Stage / BetweenBoxes : 1;
}
