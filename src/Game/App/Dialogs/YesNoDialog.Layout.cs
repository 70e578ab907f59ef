namespace Cubegrove.Game.App;

partial class YesNoDialog
{
    readonly Text mText;
    readonly Button mButtonYes, mButtonNo;

    public YesNoDialog()
    {
        Fill(
            mText = Paragraph(size: Large),
            Choice(mButtonYes = Button(Green, "Yes"), mButtonNo = Button(Red, "No")));
        AddPip();
    }
}
