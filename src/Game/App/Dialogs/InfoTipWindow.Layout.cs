namespace Cubegrove.Game.App;

partial class InfoTipWindow
{
    readonly Text mTextDesc;
    readonly TextButton mButtonConfirm, mButtonCancel;

    public InfoTipWindow()
    {
        Fill(
            mTextDesc = Paragraph(size: Large),
            Choice(mButtonConfirm = Button(Green), mButtonCancel = Button(Blue)));
        AddPip();
    }
}
