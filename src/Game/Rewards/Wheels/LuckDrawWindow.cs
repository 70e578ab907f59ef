using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>Shows the jackpot wheel. A draw costs a ticket, a video or coins.</summary>
public sealed partial class LuckDrawWindow : LuckWindow, IPurchaseWindow, IHidesCoins
{
    readonly VideoOffer video = new(Manager.Placement, LuckEventManager.AdName);
    float shownJackpot;

    static LuckDrawManager Manager => LuckDrawManager.Instance;

    protected override Node DrawButtons => mButtons;
    protected override IEnumerable<Node> ExitButtons => [mButtonDetail, mButtonPack, mGold];

    protected override void OnCreated()
    {
        for (var i = 0; i < Manager.Prizes.Count; i++) mTable.Show(i, Manager.Prizes[i].OnPlace);
        mTable.ShowGreat(0, "shop/coins-3", "BigWinner");
        DrawsForCoins(mButtonGold, LuckEventManager.Price, Manager.DrawForCoins);
        DrawsForVideo(mButtonAds, video, Manager.DrawForVideo);
        mButtonTurn.OnTap(() =>
        {
            if (Manager.DrawForTicket() is { } drawn) StartSpin(drawn); else SimpleInfoTipWindow.Tell("JackpotNoTicketTip");
        });
        mButtonDetail.OnTap(static () => PanelHelper.ShowPanel<LuckDrawDetailWindow>());
    }

    protected override void OnShown()
    {
        Manager.CountShowing();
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

    void RefreshTicketText() => mTextTicketNum.Caption.Say("Left", Manager.GetTicketNum());

    protected override void Refresh()
    {
        RefreshTicketText();
        if (IsPlaying) return;
        mButtonAds.Active &= Manager.CanWatchAd();           // one video per visit
        mProgress.Show(Manager.Progress, Manager.GetStageTarget(), tickets: 1);
        mButtonPack.Active = !CollectActivityManager.Instance.IsValid;       // packs contain no tickets during that event
    }

    void IPurchaseWindow.OnPurchased() => Refresh();

    protected override IEnumerator<Wait> Play(int place)
    {
        RefreshTicketText();                                       // the ticket of this draw is gone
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
