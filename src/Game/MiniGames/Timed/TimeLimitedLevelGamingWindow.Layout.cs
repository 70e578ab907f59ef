using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.MiniGames;

partial class TimeLimitedLevelGamingWindow
{
    /// <summary>Space below the button that stops the clock, into which the hand that points to it reaches.</summary>
    const float RoomForHand = 120;

    readonly Text mTextCountDown = Counter(Violet);
    readonly Bar mTimeProgress = Bar(), mTargetProgress = Bar();
    readonly Picture mTargetObject = new("ui/blank") { Width = 84 };
    readonly TextButton mButtonStop = Button(Red, "Stop", size: Huge);
    readonly GuideHand mHandTip = new GuideHand().At(Right, over: -55);
    readonly Node mStopGroup;
    readonly MineObject mMine = new();
    readonly Backdrop mAlertEffect = new("timed/alert") { Active = false };
    readonly Space mOverlay = Overlay();

    public TimeLimitedLevelGamingWindow()
    {
        FixedOrder = 0;
        mButtonStop.Width = 330;
        FillStage(
            mAlertEffect,
            new Node { Width = 696 }.With(Column(
                Row(
                    GameWindow.Display(256, Badge(Violet, icon: "ui/clock"), mTextCountDown),
                    GameWindow.Display(float.NaN, Badge(Violet, "Goal"), Row(mTargetObject, mTargetProgress).Wide()).Wide(),
                    mButtonClose).Gap(Small).Wide(),
                mTimeProgress,
                mMine).Gap(Small).Wide()).In(Top),
            new Node { Pad = new(0, 0, 0, RoomForHand) }.With(
                mStopGroup = new Node().With(mButtonStop, mHandTip)).In(Bottom),
            mOverlay);
    }
}
