using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>The level is lost, and that is settled. Once more, with other boosters, or back to the map.</summary>
public abstract partial class RetryWindow : LevelWindow, IPurchaseWindow
{
    protected abstract VideoOffer Video { get; }

    protected static LevelInfo Level => GamePlay.mLevelInfo ?? new();
    protected static GameStatus Status => GamePlay.mGameStatus;

    protected override void OnCreated()
    {
        Attach(new HoldsBanner());
        Attach(Video).Rewarded += () => RetryWithPrize(fromMovesOffer: false);
        mButtonReplay.OnTap(OnTryAgainClicked);
        mButtonAds.Clicked += OnAdsClicked;
        mPropList.Missed += OpenBuyBooster;
    }

    /// <summary>Offers boosters; those that are bought are chosen at once.</summary>
    void OpenBuyBooster(PrizeKind kind) => PanelHelper.ShowPanel<BuyPropWindow>(window => window.ShowForProp(kind, mPropList.Toggle));

    protected override void OnShown()
    {
        mPropList.Reset();
        ShowGoals(GamePlay.Instance?.mTargetList ?? []);
        Refresh();
    }

    protected abstract void ShowGoals(IEnumerable<LevelTarget> goals);

    protected override void Refresh()
    {
        mTextSelect.Active = BoosterSlots.AreOpen;
        mPropList.Refresh();
        Video.Offer(mButtonAds);
    }

    void IPurchaseWindow.OnPurchased() => Refresh();

    // ---- once more

    void OnTryAgainClicked()
    {
        if (CanPlay()) TryAgain();
    }

    protected virtual void TryAgain() => RetryLevel();

    /// <summary>No, if the player has no life: then lives are offered, and this window waits.</summary>
    static bool CanPlay()
    {
        if (PlayerDataManager.Instance.HasLife) return true;
        PanelHelper.ShowPanel<BuyLiveWindow>();
        return false;
    }

    protected virtual void OnAdsClicked()
    {
        PlayClick();
        if (CanPlay()) Video.Watch();
    }

    /// <summary>With what is chosen. The life went with the level that was lost.</summary>
    protected void RetryLevel()
    {
        StartBoosters.Take(mPropList.Chosen);
        StartAgain();
    }

    /// <summary>The offer of moves brings these, whatever is drawn.</summary>
    protected void RetryWithPrize(bool fromMovesOffer)
    {
        StartBoosters.Take(mPropList.Chosen);
        var prize = LevelPreviewWindow.PickAdBoosterPrize();
        StartBoosters.AddPrize(fromMovesOffer ? StartBoosters.ExtraMoves : prize);
        StartAgain();
    }

    /// <summary>The board changes while it is still dark.</summary>
    void StartAgain()
    {
        if (Active) Close();
        LevelExits.StartInPlace();
    }

    // ---- or not

    protected override void OnClose()
    {
        PlayClick();
        LevelAnalytics.SendLoss("level_exit", Level);
        IsBlocked = true;
        LevelExits.ToMap();
    }
}
