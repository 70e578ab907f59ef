namespace Cubegrove.Game.Shop;

partial class PiggyBankWindow
{
    readonly Showcase mStage = Showcase(Blue, "piggy/bank-3");
    readonly Badge mCountDown = Badge(Violet, icon: "ui/clock").At(TopLeft, over: 12);
    readonly Button mButtonDetail = RoundButton(Blue, "ui/info").At(TopRight, over: 4);
    readonly Text mTextCurGold = Golden(Huge);
    readonly PiggyBankBar mProgress = new();
    readonly Text mTextDesc = Paragraph();
    readonly PiggyBankLvUpElement[] mPiggyBankLvUp = Many<PiggyBankLvUpElement>(6);
    readonly TextButton mButtonBuy = Button(Green, size: Huge), mButtonContinue = Button(Green, "Continue", size: Huge);

    public PiggyBankWindow() : base("PiggyBankTitle") => Fill(
        mStage.With(mCountDown, mButtonDetail, new Picture("ui/badge-red") { Width = 220 }.With(Row(new Picture("ui/coin") { Width = 50 }, mTextCurGold).Gap(Small)).At(Bottom, over: 12)),
        mProgress,
        mTextDesc,
        Row(mPiggyBankLvUp).Gap(Small).Wide(),
        Buttons(mButtonBuy, mButtonContinue));
}
