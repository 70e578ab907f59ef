namespace Cubegrove.Game.LevelFlow;

partial class MissionTargetWindow
{
    readonly Picture mImageBG = new("ui/blank") { Floats = true, Wide = true, Tall = true, Tint = 0x140a32, TakesTaps = true };
    readonly Button mButtonSpeedUp = new("ui/blank") { Floats = true, Wide = true, Tall = true, Alpha = 0 };
    readonly GoalRow mTargets = new();
    readonly Button mButtonAds = Button(Orange, "Free", "ui/video");
    readonly Picture mPanel;

    public MissionTargetWindow()
    {
        mAc_ESC = static () => { };
        FillStage(
            mImageBG,
            mPanel = new Picture("ui/panel").With(
                Column(mTargets, mButtonAds),
                new Picture("ui/ribbon-red") { Width = 300 }.With(Label(Violet, "Goal", Large)).At(Top, over: 34),
                new Actor("pip").At(TopRight, over: 104)),
            mButtonSpeedUp);
    }
}
