namespace Cubegrove.Game.Shop;

/// <summary>Coins that gather while the player wins, to be bought out. Does not gather yet.</summary>
[Draft]
public sealed partial class PiggyBankWindow : WindowBase
{
    const int Fullest = 5;

    protected override void OnCreated() => mButtonContinue.Clicked += OnClose;

    public void Show(int gold, int canBuy, int full)
    {
        mStage.Hero.Image = $"piggy/bank-{Math.Clamp(gold * Fullest / full, gold > 0 ? 1 : 0, Fullest)}";
        mTextCurGold.Show(gold);
        mProgress.Show(gold, canBuy, full);
        mTextDesc.Say("PiggyBankTitleDesc_1", canBuy);
        mCountDown.Caption.ShowTimeLeft(199_800);
        mButtonBuy.Caption.Show("USD 4.99");
        (mButtonBuy.Active, mButtonContinue.Active) = (gold >= canBuy, gold < canBuy);
        for (var i = 0; i < mPiggyBankLvUp.Length; i++) mPiggyBankLvUp[i].Show(i, isCurrent: i == 2);
    }
}
