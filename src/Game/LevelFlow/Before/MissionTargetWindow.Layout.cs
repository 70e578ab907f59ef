namespace Cubegrove.Game.LevelFlow;

partial class MissionTargetWindow
{
    readonly Picture mImageBG = new Darkness();
    readonly Button mButtonSpeedUp = new("ui/blank") { Floats = true, Wide = true, Tall = true, Alpha = 0 };
    readonly GoalRow mTargets = new();
    readonly Button mButtonAds = Button(Orange, "Free", "ui/video");
    readonly Picture mPanel;
    readonly Actor mFriend = new("pip");

    public MissionTargetWindow()
    {
        mAc_ESC = static () => { };
        FillStage(
            mImageBG,
            mPanel = new Picture("ui/panel") { Width = 560 }.With(
                new Flow(down: true) { Pad = new(0, 44, 0, 14) }.With(mTargets, mButtonAds),
                mFriend.At(Top, over: 184),
                new Picture("ui/ribbon-red") { Width = 420 }.With(Label(Violet, "Goal", Huge)).At(Top, over: 42)),
            mButtonSpeedUp);
    }
}
