using Cubegrove.Game.Events;
namespace Cubegrove.Game.LevelFlow;

partial class QuitConfirmWindow
{
    readonly Text mText_1;
    readonly Pages mPages;
    readonly Node mImageLiveLose, mImageLiveInfinite, mPushLvObj, mDeepSeaObj;
    readonly Flow mStakes, mDeepSeaPrizeList;
    readonly Button mButtonContinue, mButtonQuit;
    readonly PushLevelLose mCrowns;
    readonly WinningStreak_FailTip mFailTip;
    readonly Actor mTopGroup;

    public QuitConfirmWindow() : base("QuitLevel")
    {
        Fill(
            mText_1 = Paragraph(),
            mPages = new(
                mImageLiveLose = Item("ui/heart", "−1", Large),
                mImageLiveInfinite = Item("zvq_heart_Infinite", "", Large),
                mPushLvObj = Column(mCrowns = new(), mStakes = Row().Gap(Large)).Wide(),
                mDeepSeaObj = Column(Paragraph("DeepSeaPrizeTip"), mDeepSeaPrizeList = Row())),
            mFailTip = new(),
            Choice(
                mButtonQuit = Button(Red, "Quit"),
                mButtonContinue = Button(Green, "Continue")));
        mTopGroup = AddPip("nervous_2");
    }
}
