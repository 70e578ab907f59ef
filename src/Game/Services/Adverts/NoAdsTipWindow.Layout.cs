namespace Cubegrove.Game.Services;

partial class NoAdsTipWindow
{
    readonly Button mButtonContinue;

    public NoAdsTipWindow() : base("Tips") => Fill(
        Picture("ui/video", Huge),
        Paragraph("noVideoText"),
        Buttons(mButtonContinue = Button(Green, "Continue", size: Large)));
}
