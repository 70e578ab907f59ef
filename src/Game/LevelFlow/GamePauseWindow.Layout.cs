namespace Cubegrove.Game.LevelFlow;

partial class GamePauseWindow
{
    readonly Picture mBlackBG = new("ui/blank") { Floats = true, Wide = true, Tall = true, Tint = 0, TakesTaps = true };
    readonly Picture mImageBG = new Picture("ui/display") { Width = 108 }.In(BottomRight);
    readonly Button mButtonRePlay, mButtonSound, mButtonMusic, mButtonContinue;

    public GamePauseWindow()
    {
        mAc_ESC = OnContinueClicked;
        FillStage(
            mBlackBG,
            mImageBG,
            Column(
                mButtonRePlay = RoundButton(Red, "ui/exit"),
                mButtonSound = RoundButton(Blue, "ui/sound"),
                mButtonMusic = RoundButton(Blue, "ui/music"),
                mButtonContinue = RoundButton(Green, "ui/go-on")).Gap(Small).In(BottomRight));
    }
}
