namespace Cubegrove.Game.Events;

partial class GoldLevelEntryWindow
{
    readonly Showcase mShowcase = Showcase(Blue, "ui/chest-large");
    readonly Bar mProgress = Bar();
    readonly Text mTextDesc = Paragraph(size: Large);
    readonly Button mButtonPlay = Button(Green, "Play", size: Huge), mButtonContinue = Button(Green, "Continue", size: Large);

    public GoldLevelEntryWindow() : base("LevelChest") => Fill(mShowcase, mProgress, mTextDesc, Buttons(mButtonPlay, mButtonContinue));
}
