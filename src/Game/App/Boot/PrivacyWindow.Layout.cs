namespace Cubegrove.Game.App;

partial class PrivacyWindow
{
    readonly Link mButtonPrivacy, mButtonTerms;
    readonly Button mButtonAccept;

    public PrivacyWindow() : base("PrivacyTitle")
    {
        Fill(
            Picture("ui/privacy", Huge),
            Paragraph("PrivacyDesc"),
            Row(mButtonPrivacy = Link("PrivacyTitle"), mButtonTerms = Link("ButtonTerms")).Gap(Large),
            Buttons(mButtonAccept = Button(Green, "ButtonAccept", size: Large)));
        mUI.Position.Y = -Splash.NameHeight / 3;
        Add(Splash.Title());                                 // in front of the darkness, so that new players see which game asks
    }
}
