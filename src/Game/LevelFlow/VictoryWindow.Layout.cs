namespace Cubegrove.Game.LevelFlow;

partial class VictoryWindow
{
    readonly Node mRays = new Picture("ui/rays") { Width = 900 }, mSky = Sky();
    readonly Picture mLaurels = new("ui/laurels") { Width = 560 };
    readonly VictoryStar[] mStarList;
    readonly Picture mClearanceObj;
    readonly Text mTextScoreNum;
    readonly Node mTargets, mVictoryHardReward;
    readonly GoalRow mTargetGroup;
    readonly Text mTextPrizeDesc;
    readonly Button mButtonNext, mButtonAds;

    public VictoryWindow()
    {
        Fill(
            new Node { Height = 96 },                        // the stars hang down to here
            mHard,
            Row(Heading("Score"), mTextScoreNum = Golden(Huge)),
            mTargets = Well(mTargetGroup = new()),
            mVictoryHardReward = Banner(Gold, "ui/coins-2", Heading("Rewards"), mTextPrizeDesc = Golden(Huge)),
            Buttons(
                mButtonNext = Button(Green, "Next", size: Huge),
                mButtonAds = Button(Orange, "Double", "ui/video", Large)));
        mLaurels.Add(mStarList = [new(1), new(2), new(3)]);
        mUI.Add(mLaurels.At(Top, over: 190), mClearanceObj = Picture("ui/cup", Huge).At(Top, over: 150));
        Add(mRays.At(Middle, over: 0), mSky);
        mRays.ToBack();
        mBG.ToBack();
    }
}
