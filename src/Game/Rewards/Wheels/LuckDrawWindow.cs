using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>Shows the jackpot wheel. The player pays for a draw with a ticket or coins, or by watching a video.</summary>
public sealed partial class LuckDrawWindow : LuckWindow, IPurchaseWindow, IHidesCoins
{
    readonly VideoOffer video = new(Manager.Placement, LuckEventManager.AdName);
    float shownJackpot;

    static LuckDrawManager Manager => LuckDrawManager.Instance;

    protected override Node SpinButtons => mButtons;
    protected override IEnumerable<Node> NavigationButtons => [mButtonDetail, mButtonPack, mGold];

    protected override void OnCreated()
    {
        foreach (var (place, prize) in Manager.Prizes.Index()) mTable.Show(place, prize.ToPrize());
        mTable.ShowGreat(0, "shop/coins-3", "BigWinner");
        SetUpCoinButton(mButtonGold, LuckEventManager.Price, Manager.DrawForCoins);
        SetUpVideoButton(mButtonAds, video, Manager.DrawForVideo);
        mButtonTurn.OnTap(() =>
        {
            if (Manager.DrawForTicket() is { } drawn) StartSpin(drawn); else SimpleInfoTipWindow.Tell("JackpotNoTicketTip");
        });
        mButtonDetail.OnTap(static () => PanelHelper.ShowPanel<LuckDrawDetailWindow>());
    }

    protected override void OnShown()
    {
        Manager.AddShowing();
        video.Offer(mButtonAds, Manager.CanWatchAd());
        mButtonGold.Active = !mButtonAds.Active;
        ShowJackpot(Manager.Jackpot);
        Refresh();
    }

    void ShowJackpot(float coins)
    {
        shownJackpot = coins;
        mTextGoldNum.Show((int)coins);
    }

    void RefreshTicketText() => mTextTicketNum.Caption.Localise("Left", Manager.GetTicketNum());

    protected override void Refresh()
    {
        RefreshTicketText();
        if (IsPlaying) return;
        mButtonAds.Active &= Manager.CanWatchAd();           // once hidden, the button stays hidden until the window is opened again
        mProgress.Active = Manager.Progress > 0;             // nothing in the game counts steps yet
        mProgress.Show(Manager.Progress, Manager.GetStageTarget(), tickets: 1);
        mButtonPack.Active = !CollectActivityManager.Instance.IsValid;       // packs contain no tickets during that event
    }

    void IPurchaseWindow.OnPurchased() => Refresh();

    protected override IEnumerator<Wait> Play(int place)
    {
        RefreshTicketText();                                 // without the ticket that was used for this draw
        return mTable.SpinTo(place);
    }

    protected override void Celebrate(int place) => mTable.Celebrate(place);

    protected override void OnPrizeSeen()
    {
        base.OnPrizeSeen();
        AnimateJackpot();
    }

    /// <summary>Counts to the new size of the jackpot, after it has grown or was won.</summary>
    void AnimateJackpot()
    {
        if (Manager.Jackpot == (int)shownJackpot) return;
        AudioManager.Instance.PlaySound("sound_gold_collect");
        Tween.To(mTextGoldNum, 1, float.Lerp, () => shownJackpot, ShowJackpot, Manager.Jackpot);
        mTextGoldNum.ShakeScale(1, .12f);
    }
}

/// <summary>Shows the progress towards the next tickets.</summary>
public sealed partial class LuckDrawProgressWidget : Element
{
    public void Show(int progress, int target, int tickets)
    {
        mProgress.Show(progress, target);
        mTextPrizeNum.Caption.Show($"×{tickets}");
    }
}
