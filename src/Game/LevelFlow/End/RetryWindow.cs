using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Base of the windows after a lost level. The player may try again with other boosters, or return to the map.</summary>
public abstract partial class RetryWindow : LevelWindow, IPurchaseWindow
{
    protected abstract VideoOffer Video { get; }

    protected static LevelInfo Level => GamePlay.mLevelInfo ?? new();
    protected static GameStatus Status => GamePlay.mGameStatus;

    protected override void OnCreated()
    {
        Attach(new HidesBanner());
        Attach(Video).Rewarded += () => RetryWithPrize(fromMovesOffer: false);
        mButtonReplay.OnTap(OnTryAgainClicked);
        mButtonAds.Clicked += OnAdsClicked;
        mPropList.Missed += OpenBuyBooster;
    }

    /// <summary>Opens the window that sells boosters, and selects those that were bought.</summary>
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

    // ---- trying again

    void OnTryAgainClicked()
    {
        if (CanPlay()) TryAgain();
    }

    protected virtual void TryAgain() => RetryLevel();

    /// <summary>Returns false if the player has no life, and opens the window that offers lives.</summary>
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

    /// <summary>Starts the level again with the selected boosters. The life was already taken when the level was lost.</summary>
    protected void RetryLevel()
    {
        StartBoosters.Take(mPropList.Chosen);
        StartAgain();
    }

    /// <summary>Starts the level again with an additional prize for a watched video: extra moves, or a prize that is drawn.</summary>
    protected void RetryWithPrize(bool fromMovesOffer)
    {
        StartBoosters.Take(mPropList.Chosen);
        var prize = LevelPreviewWindow.PickAdBoosterPrize();
        StartBoosters.AddPrize(fromMovesOffer ? StartBoosters.ExtraMoves : prize);
        StartAgain();
    }

    /// <summary>Starts the level on the current board while the background is still dark.</summary>
    void StartAgain()
    {
        if (Active) Close();
        LevelExits.StartInPlace();
    }

    // ---- returning to the map

    protected override void OnClose()
    {
        PlayClick();
        LevelAnalytics.SendLoss("level_exit", Level);
        IsBlocked = true;
        LevelExits.ToMap();
    }
}
