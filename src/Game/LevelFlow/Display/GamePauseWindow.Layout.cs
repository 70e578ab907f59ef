namespace Cubegrove.Game.LevelFlow;

partial class GamePauseWindow
{
    const float Unfolded = 395, Folded = 110, Edge = 14, ButtonSize = 80, Between = 12;

    readonly Picture mBlackBG = new Darkness();
    readonly Node mMenu = new() { Floats = true, Wide = true, Tall = true };
    readonly Picture mImageBG = new Picture("ui/display") { Width = ButtonSize + 2 * Edge }.In(BottomRight);
    readonly Button mButtonRePlay, mButtonSound, mButtonMusic, mButtonContinue;

    public GamePauseWindow()
    {
        mAc_ESC = OnContinueClicked;
        FillStage(mBlackBG, mMenu.With(mImageBG, Menu(
            mButtonRePlay = RoundButton(Red, "ui/exit"),
            mButtonSound = RoundButton(Blue, "ui/sound"),
            mButtonMusic = RoundButton(Blue, "ui/music"),
            mButtonContinue = RoundButton(Green, "ui/go-on"))));
    }

    /// <summary>
    /// Creates a column of buttons in the lower right corner. Also used for the pause button of the level, so that the lowest button of the
    /// menu appears exactly in its place.
    /// </summary>
    internal static Flow Menu(params ReadOnlySpan<Button> buttons)
    {
        foreach (var button in buttons) (button.Width, button.Height) = (ButtonSize, ButtonSize);
        return new Flow(down: true) { Gap = Between, Pad = new(Edge) }.With([.. buttons]).In(BottomRight);
    }
}
