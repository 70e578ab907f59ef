namespace Cubegrove.Game.App;

partial class ExitConfirmWindow
{
    readonly Text mText;
    readonly Button mButtonExit, mButtonCancel;

    public ExitConfirmWindow() : base("ExitQuestion")
    {
        Fill(
            mText = Paragraph(size: Large),
            Choice(mButtonExit = Button(Red, "Exit"), mButtonCancel = Button(Green, "Cancel")));
        AddPip();
    }
}
