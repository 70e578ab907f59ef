using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Window from which a level is started. Shows the goals and lets the player select boosters.</summary>
public sealed partial class LevelPreviewWindow : LevelWindow
{
    /// <summary>Distance by which the boosters and the play button move up when the window opens.</summary>
    const float BottomDistance = 120;

    readonly VideoOffer video = new(VideoPlacement.level_preview_prop, "tryagain")
    {
        Offered = "2_open_levelframe_imp", Tapped = "2_levelframe_video_ad_click", Watched = "2_levelframe_video_ad_imp",
    };
    LevelInfo level = new();

    protected override void OnCreated()
    {
        Attach(video).Rewarded += StartLevelAfterVideo;
        mButtonPlay.Clicked += OnPlayClicked;
        mPropList.MissingTapped += OpenBuyBooster;
        mPropList.Tapped += static () => Guide?.GuideNext();
        mPushLevelWidget.SetPlayAction(OnPlayClicked);
    }

    static GuideWindow_PropUnlock? Guide => PanelHelper.GetPanel<GuideWindow_PropUnlock>();

    /// <summary>Part of the window with the boosters.</summary>
    public Node Boosters => mPropList;

    /// <summary>Sets the brightness of everything except the boosters, from 0 to 1. Used by the guide that explains them.</summary>
    public void Dim(float light) => (mUI.Light, mPropList.Light) = (light, 1 / light);

    protected override void OnShown()
    {
        mNoviceStar.RefreshVisibility();
        (mBottomGroup.Position.Y, mBottomGroup.Alpha) = (-BottomDistance, 0);
        mBottomGroup.MoveYTo(0, .3f).Ease(Ease.OutBackBy(1.56f));
        mBottomGroup.FadeTo(1, .3f).Ease(Ease.Linear);
        mActivityEntryWidget.RefreshVisibility();
    }

    protected override void OnHidden() => Guide?.Active = false;

    protected override void OnClose()
    {
        Guide?.Active = false;
        base.OnClose();
        mNoviceStar.RiseAway();
        mActivityEntryWidget.HideEntries();
        mBottomGroup.MoveYTo(-BottomDistance, .3f).Ease(Ease.InBackBy(1.56f));
        mBottomGroup.FadeTo(0, .3f).Ease(Ease.Linear);
    }

    /// <summary>Shows a level. Called each time the window is opened.</summary>
    public void SetLevel(LevelInfo level)
    {
        this.level = level;
        mLevelPreviewDoubleWidget.SetLevel(level.CountsForEvents ? level.difficulty : null);
        var isFirst = level.index == BoosterSlots.FirstLevel && level.IsCurrent;
        if (isFirst) GrantLevelSixPreProps();
        ShowLevel(level, mTextTitle);
        ShowGoalsOrPushLevel();
        mPropList.Reset();
        mLuckDrawWidget.Refresh();
        mWinningStreak.Refresh();
        if (isFirst) PanelHelper.ShowPanel<GuideWindow_PropUnlock>();
    }

    /// <summary>
    /// Shows the goals of the level, or in their place the free bombs of a winning streak. The player also sees the goals when the level
    /// begins.
    /// </summary>
    void ShowGoalsOrPushLevel()
    {
        var hasCrowns = level.CountsForEvents && PushLevelManager.IsUnlocked;
        (mPushLevelWidget.Active, goals.Active) = (hasCrowns, !hasCrowns);
        mTextGoals.Localise(hasCrowns ? "MysteriousTreasure" : "Goals");
        if (hasCrowns) mPushLevelWidget.Show(level.difficulty); else mTargetGroup.Show(LevelGoals.Read(level));
    }

    /// <summary>Gives the player one booster of each kind that is missing. Called before level 7, which has the index 6.</summary>
    static void GrantLevelSixPreProps()
    {
        foreach (var booster in BoosterSlots.Kinds) PlayerDataManager.Instance.inventory.FillUp(booster, 1);
    }

    /// <summary>Updates the numbers of boosters and keeps the selection.</summary>
    protected override void Refresh() => mPropList.Refresh();

    void OpenBuyBooster(PrizeKind kind)
    {
        Active = false;
        PanelHelper.ShowPanel<BuyPropWindow>(window => window.ShowForProp(kind, ReturnFromBuyWindow));
    }

    /// <summary>Selects the boosters that were just bought.</summary>
    void ReturnFromBuyWindow(PrizeKind bought)
    {
        Active = true;
        mPropList.Select(bought);
    }

    // ---- starting the level

    void OnPlayClicked()
    {
        PlayClick();
        Guide?.Active = false;
        if (!PlayerDataManager.Instance.HasLife) PanelHelper.ShowPanel<BuyLiveWindow>();
        else if (!video.IsReady) StartChosenLevel();
        else
        {
            video.ReportOffered();
            PanelHelper.ShowPanel<FreeBoosterBeforeWindow>(window => window.SetCallbacks(video.Watch, StartChosenLevel));
        }
    }

    void StartChosenLevel()
    {
        StartBoosters.Set(mPropList.Chosen);
        Begin();
    }

    void StartLevelAfterVideo()
    {
        PanelHelper.GetPanel<FreeBoosterBeforeWindow>()?.Close();
        StartBoosters.Set(mPropList.Chosen);
        StartBoosters.AddPrize(PickAdBoosterPrize());
        Begin();
    }

    void Begin()
    {
        if (level.CountsForEvents) StartBoosters.AddStreakBombs();
        GamePlay.mLevelInfo = level;
        if (level is { kind: LevelKind.normal, isClearanceCopy: false }) GamePlay.mGameStatus.PutAvatarAt(level.index);
        IsBlocked = true;
        LevelManager.Instance.SwitchScene(SceneId.level_Main, SceneId.level_GamePlay);
    }

    /// <summary>
    /// Draws the prize for a video: 0 for a rocket, 1 for a bomb, 2 for a colour ball, 3 for extra moves. The first draw of a player always
    /// gives extra moves.
    /// </summary>
    public static int PickAdBoosterPrize()
    {
        var store = RunningGame.Current.Store;
        if (store.Get("key_FirstAdsPrize", 0) != 0) return Dice.Game.Below(350) / 100;
        store.Set("key_FirstAdsPrize", 1);
        return StartBoosters.ExtraMovesPrize;
    }
}
