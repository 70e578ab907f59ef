using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>The piggy bank: how much is in it, how long it stands there, and which ones come next.</summary>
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

    /// <summary>A bank was opened, and the reward pop-up is gone.</summary>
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
        mTextDesc.Say("PiggyBankTitleDesc_1", level.CanBuyAmount);
        (mButtonBuy.Active, mButtonContinue.Active) = (Bank.CanBuy, !Bank.CanBuy);
        if (level.IsFree || Thief.HasReachedEnd) mButtonBuy.Caption.Say("Free");
        else mButtonBuy.ShowPrice(Products.PiggyBank);
    }

    void OnBuy()
    {
        if (!Bank.CanBuy) return;
        if (Bank.Level.IsFree) Bank.OpenForNothing();
        else if (Thief.HasReachedEnd)
        {
            Bank.OpenForNothing();
            Thief.ResetProgress();
        }
        else GameInterfaceManager.Instance.BuyProduct(Products.PiggyBank);
    }

    /// <summary>While it is explained, the buttons at its edge would look out from behind.</summary>
    void OnDetail()
    {
        (mButtonDetail.Active, mButtonClose.Active) = (false, false);
        PanelHelper.ShowPanel<PiggyBankDetailWindow>(window => window.SetOnClosed(() => (mButtonDetail.Active, mButtonClose.Active) = (true, true)));
    }
}

/// <summary>How coins come into the bank, and how they are lost.</summary>
public sealed class PiggyBankDetailWindow() : TipWindow("PiggyBankDetailTitle", "PiggyBankTitleDesc_2", "OK",
    Row(Picture("ui/star", Huge), Column(Text("Each"), Row(Golden(Huge).Show($"+{PiggyBankManager.CoinsPerStar}"), Picture("ui/coin", Large)).Gap(Small)).Gap(Small)));
