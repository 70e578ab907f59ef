namespace Cubegrove.Game.Shop;

partial class PiggyBankWindow
{
    readonly Showcase mStage = Showcase(Blue, "piggy/bank-3");
    readonly Button mButtonDetail = RoundButton(Blue, "ui/info").At(TopRight, over: 4);
    readonly Text mTextCurGold = Golden(Huge);
    readonly PiggyBankBar mProgress = new();
    readonly Text mTextDesc = Paragraph();
    readonly PiggyBankLvUpWidget mPiggyBankLvUp = new();
    readonly TextButton mButtonBuy = Button(Green, size: Huge), mButtonContinue = Button(Green, "Continue", size: Huge);

    public PiggyBankWindow() : base("PiggyBankTitle")
    {
        var countdown = Countdown.New(PiggyBankManager.Instance.GetRemainingSeconds);
        var coins = Row(new Picture("ui/coin") { Width = 50 }, mTextCurGold).Gap(Small);
        var badge = new Picture("ui/badge-red") { Width = 220 }.With(coins);
        Fill(
            mStage.With(countdown.At(TopLeft, over: 12), mButtonDetail, badge.At(Bottom, over: 12)),
            mProgress,
            mTextDesc,
            mPiggyBankLvUp,
            Buttons(mButtonBuy, mButtonContinue));
    }
}
