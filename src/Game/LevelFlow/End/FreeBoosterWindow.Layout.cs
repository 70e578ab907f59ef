namespace Cubegrove.Game.LevelFlow;

partial class FreeBoosterWindow
{
    readonly Button mButtonAds;

    public FreeBoosterWindow() : base("MoreSteps") => Fill(
        Row(new Actor("pip"), Golden(Huge).Show("+3")),
        Paragraph("MoreStepsDesc"),
        Buttons(mButtonAds = Button(Orange, "Go", "ui/video", Huge)));
}
