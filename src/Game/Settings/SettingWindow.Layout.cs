namespace Cubegrove.Game.Settings;

partial class SettingWindow
{
    readonly Portrait mButtonPortrait;
    readonly Text mText_UserName;
    readonly Switch mButtonSound, mButtonMusic, mButtonShake;
    readonly Button mButtonUserName, mButtonContactUs, mButtonLanguage, mButtonRestore, mButtonPrivacy;
    readonly Button mButtonRate, mButtonOrder, mButtonSaveData, mButtonAssist;
    readonly TextButton mButtonFaceBook;
    readonly Text mTextAccount;
    readonly Node mAccount;

    public SettingWindow() : base("Setting") => Fill(
        Plate(Cream,
            mButtonPortrait = Portrait(Large),
            mText_UserName = Heading().Left(),
            mButtonUserName = RoundButton(Blue, "ui/pencil")),
        Grid(3,
            mButtonSound = Switch("Sound", "ui/sound"),
            mButtonMusic = Switch("Music", "ui/music"),
            mButtonShake = Switch("Shake", "ui/vibration")),
        Grid(2,
            mButtonFaceBook = Button(Blue, "Connect", "ui/player"),
            mButtonSaveData = Button(Blue, "SaveData", "ui/save"),
            mButtonContactUs = Button(Blue, "ContactUs", "ui/mail"),
            mButtonLanguage = Button(Blue, "Language", "ui/globe"),
            mButtonRestore = Button(Blue, "RestorePurchase", "ui/restore"),
            mButtonPrivacy = Button(Blue, "PrivacyPolicy", "ui/shield"),
            mButtonRate = Button(Blue, "Rate", "ui/rate"),
            mButtonOrder = Button(Blue, "OrderInquire", "ui/order"),
            mButtonAssist = Button(Grey, icon: "ui/pencil")),
        mAccount = Column(mTextAccount = Golden(), Paragraph("AccountCode")).Gap(Small).Wide());
}
