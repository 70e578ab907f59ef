namespace Cubegrove.Game.LevelFlow;

partial class FreeBoosterWindow
{
    readonly Button mButtonAds;

    public FreeBoosterWindow() : base("MoreSteps") => Fill(
        Row(new Actor("pip"), Golden(Huge).Show($"+{StartPropWindow.VideoMoves}")),
        Paragraph().Localise("MoreStepsDesc", StartPropWindow.VideoMoves),
        Buttons(mButtonAds = Button(Orange, "Go", "ui/video", Huge)));
}
