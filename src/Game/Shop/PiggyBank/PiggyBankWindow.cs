using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Shows the coins in the piggy bank, the time left, and the next stages, and lets the player open the bank.</summary>
public sealed partial class PiggyBankWindow : WindowBase
{
    static PiggyBankManager Bank => PiggyBankManager.Instance;
    static CatchThiefManager Thief => CatchThiefManager.Instance;

    protected override void OnCreated()
    {
        mButtonBuy.Attach(new Breathing());
        mButtonContinue.Clicked += OnClose;
        mButtonDetail.OnTap(OnDetail);
        mButtonBuy.OnTap(OnBuy);
    }

    protected override void OnShown()
    {
        AdjustEventTable.TrackOnce("first_open_piggy_bank_ui", "1_open_piggybank_act");
        Refresh();
        mPiggyBankLvUp.Refresh(animated: false);
        GameUtils.SlideIn(mPiggyBankLvUp, from: new(0, -80), delay: .3f);
    }

    /// <summary>Shows the next bank. Called when the reward pop-up of an opened bank was closed.</summary>
    public void ShowNext()
    {
        if (!Shown) return;
        Refresh();
        mPiggyBankLvUp.Refresh(animated: true);
    }

    protected override void Refresh()
    {
        var level = Bank.Level;
        mStage.Hero.Image = Bank.Picture;
        mTextCurGold.Show(Bank.Progress);
        mProgress.Show(Bank.Progress, level.CanBuyAmount, level.FullAmount);
        mTextDesc.Localise("PiggyBankTitleDesc_1", level.CanBuyAmount);
        (mButtonBuy.Active, mButtonContinue.Active) = (Bank.CanBuy, !Bank.CanBuy);
        if (level.IsFree || Thief.HasReachedEnd) mButtonBuy.Caption.Localise("Free");
        else mButtonBuy.ShowPrice(Products.PiggyBank);
    }

    void OnBuy()
    {
        if (!Bank.CanBuy) return;
        if (Bank.Level.IsFree) Bank.OpenForFree();
        else if (Thief.HasReachedEnd)
        {
            Bank.OpenForFree();
            Thief.ResetProgress();
        }
        else GameInterfaceManager.Instance.BuyProduct(Products.PiggyBank);
    }

    /// <summary>Hides this window's buttons while the explanation is open, because they would be visible at its edge.</summary>
    void OnDetail()
    {
        ShowButtons(false);
        PanelHelper.ShowPanel<PiggyBankDetailWindow>(window => window.SetOnClosed(() => ShowButtons(true)));
    }

    void ShowButtons(bool isOn) => (mButtonDetail.Active, mButtonClose.Active) = (isOn, isOn);
}

/// <summary>Explains how coins get into the piggy bank, and how they are lost.</summary>
public sealed class PiggyBankDetailWindow() : TipWindow("PiggyBankDetailTitle", "PiggyBankTitleDesc_2", "OK",
    Row(
        Picture("ui/star", Huge),
        Column(
            Text("Each"),
            Row(Golden(Huge).Show($"+{PiggyBankManager.CoinsPerStar}"), Picture("ui/coin", Large)).Gap(Small)).Gap(Small)));
