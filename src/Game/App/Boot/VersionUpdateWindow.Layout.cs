namespace Cubegrove.Game.App;

partial class VersionUpdateWindow
{
    readonly Button mButtonRenew;

    public VersionUpdateWindow() : base("VersionUpdateTitle") => Fill(
        Picture("app/icon", Huge),
        Paragraph("NewVersionIsCome", Large),
        Buttons(mButtonRenew = Button(Green, "Renew", size: Large)));
}
