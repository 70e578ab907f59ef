namespace Cubegrove.Game.App.Dialogs;

partial class ExitConfirmWindow
{
    readonly Button mButtonExit, mButtonCancel;

    public ExitConfirmWindow() : base("ExitQuestion") => Fill(
        Paragraph("exitText", Large),
        Choice(mButtonExit = Button(Red, "Exit"), mButtonCancel = Button(Green, "Cancel")));
}
