using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Base of the windows after a lost level. The player can select boosters and try again, or return to the map.</summary>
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
        mPropList.MissingTapped += OpenBuyBooster;
    }

    /// <summary>Opens the window that sells boosters. Bought boosters are selected.</summary>
    void OpenBuyBooster(PrizeKind kind) => PanelHelper.ShowPanel<BuyPropWindow>(window => window.ShowForProp(kind, mPropList.Select));

    protected override void OnShown()
    {
        mPropList.Reset();
        ShowGoals(GamePlay.Instance?.mTargetList ?? []);
        Refresh();
    }

    protected abstract void ShowGoals(IEnumerable<LevelTarget> goals);

    protected override void Refresh()
    {
        mTextSelect.Active = BoosterSlots.AreUnlocked;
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
        StartBoosters.Set(mPropList.Chosen);
        StartAgain();
    }

    /// <summary>Starts the level again with a prize for a watched video, in addition to the selected boosters.</summary>
    /// <param name="fromMovesOffer">True if the video was watched for extra moves. Otherwise the prize is drawn.</param>
    protected void RetryWithPrize(bool fromMovesOffer)
    {
        StartBoosters.Set(mPropList.Chosen);
        var prize = LevelPreviewWindow.PickAdBoosterPrize();       // drawn in any case, so that it counts as the player's first draw
        StartBoosters.AddPrize(fromMovesOffer ? StartBoosters.ExtraMovesPrize : prize);
        StartAgain();
    }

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
