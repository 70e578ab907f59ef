using System.Numerics;
namespace Cubegrove.Game.LevelFlow;

partial class VictoryWindow
{
    const float SizeOfFriend = 1.25f;

    readonly VictoryStar[] mStarList = [new(1), new(2), new(3)];
    readonly Node mStars = new() { Width = 460, Height = 180 }, mClearanceObj = Picture("ui/cup", Huge);
    readonly Picture mRays = new("ui/rays") { Width = 980 }, mLaurels = new("ui/laurels") { Width = 640 };
    readonly Actor mFriend = new("pip") { Scale = new(SizeOfFriend) };
    readonly Space mOverlay = Overlay();
    /// <summary>Container for the animations in which events show what the player has won for them.</summary>
    readonly Node mGains = new() { Floats = true, Wide = true, Tall = true };
    readonly Text mTextLevel, mTextScoreNum, mTextPrizeDesc;
    readonly Node mTargets, mVictoryHardReward;
    readonly GoalRow mTargetGroup;
    readonly Button mButtonNext, mButtonAds, mButtonToEditor;

    public VictoryWindow() : base("WellDone")
    {
        Fill(
            Row(mFriend, Column(mTextLevel = Heading(), mHard, Column(Text("Score"), mTextScoreNum = Offer("")).Gap(Small)).Wide()).Wide(),
            mTargets = Well(mTargetGroup = new()),
            mVictoryHardReward = Banner(Gold, "ui/coins-2", Label(Gold, "Rewards", Large), mTextPrizeDesc = Golden(Huge)),
            Buttons(
                mButtonNext = Button(Green, "Next", size: Huge),
                mButtonAds = Button(Orange, "Double", "ui/video", Large),
                mButtonToEditor = Button(Grey, icon: "ui/pencil")));
        mUI.Add(mStars.With(mStarList).With(mClearanceObj).At(Top, over: 236));
        Add(mLaurels.At(Middle, over: 0), mRays.At(Middle, over: 0), mOverlay, mGains);
        foreach (var behind in (Node[])[mLaurels, mRays, mBG]) behind.ToBack();
    }

    /// <summary>Keeps the rays and the laurels behind the stars, whose position depends on the layout and the opening animation.</summary>
    protected override void OnLateUpdate()
    {
        mRays.Position = mRays.PositionOn(mStars);
        mLaurels.Position = mRays.Position - new Vector2(0, 40);
    }
}
