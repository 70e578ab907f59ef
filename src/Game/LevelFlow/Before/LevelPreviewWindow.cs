using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Preview of a level before it starts. Shows the goals and lets the player choose boosters.</summary>
public sealed partial class LevelPreviewWindow : LevelWindow
{
    /// <summary>Zero-based index of the level that introduces the boosters. The player gets one of each that is missing.</summary>
    const int FirstBoosterLevel = 6;
    /// <summary>Distance by which boosters and play button move in from below.</summary>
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
        mPropList.Missed += OpenBuyBooster;
        mPropList.Tapped += static () => Guide?.GuideNext();
        mLuckDrawWidget.Closed += Refresh;
        mPushLevelWidget.SetPlayAction(OnPlayClicked);
    }

    static GuideWindow_PropUnlock? Guide => PanelHelper.GetPanel<GuideWindow_PropUnlock>();

    /// <summary>Boosters that the player can choose.</summary>
    public Node Boosters => mPropList;

    /// <summary>Darkens everything but the boosters while a guide explains them.</summary>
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
        mLevelPreviewDoubleWidget.SetLevel(level.kind == LevelKind.normal && TakesStreakBombs ? level.difficulty : null);
        var isFirst = level.index == FirstBoosterLevel && level.IsCurrent;
        if (isFirst) GrantLevelSixPreProps();
        ShowLevel(level, mTextTitle);
        ShowGoalsOrPushLevel();
        mPropList.Reset();
        mLuckDrawWidget.Refresh();
        mWinningStreak.Refresh();
        if (isFirst) PanelHelper.ShowPanel<GuideWindow_PropUnlock>();
    }

    /// <summary>
    /// Shows the goals of the level, or the bombs for levels won in a row. The level itself shows the goals again when it begins.
    /// </summary>
    void ShowGoalsOrPushLevel()
    {
        var hasCrowns = TakesStreakBombs && PushLevelManager.IsUnlocked;
        (mPushLevelWidget.Active, goals.Active) = (hasCrowns, !hasCrowns);
        mTextGoals.Say(hasCrowns ? "MysteriousTreasure" : "Goals");
        if (hasCrowns) mPushLevelWidget.Show(level.difficulty); else mTargetGroup.Show(LevelGoals.Read(level));
    }

    /// <summary>True for the next level on the map and for rounds of the clearance event.</summary>
    bool TakesStreakBombs => level.IsCurrent || level.isClearanceCopy;

    static void GrantLevelSixPreProps()
    {
        ReadOnlySpan<PrizeKind> boosters = [PrizeKind.prop_RandomPosRocket, PrizeKind.prop_RandomPosBomb, PrizeKind.prop_RandomPosBall];
        foreach (var booster in boosters)
            PlayerDataManager.Instance.inventory.FillUp(booster, 1);
    }

    /// <summary>Updates the numbers of boosters, also after the player has won or bought some. The selection stays.</summary>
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
        mPropList.Toggle(bought);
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
        StartBoosters.Take(mPropList.Chosen);
        Begin();
    }

    void StartLevelAfterVideo()
    {
        PanelHelper.GetPanel<FreeBoosterBeforeWindow>()?.Close();
        StartBoosters.Take(mPropList.Chosen);
        StartBoosters.AddPrize(PickAdBoosterPrize());
        Begin();
    }

    void Begin()
    {
        if (TakesStreakBombs) StartBoosters.AddStreakBombs();
        GamePlay.mLevelInfo = level;
        var status = GamePlay.mGameStatus;
        if (level.kind == LevelKind.normal) status.mapShownLevel = status.mapTargetLevel = level.index;
        IsBlocked = true;
        LevelManager.Instance.SwitchScene(SceneId.level_Main, SceneId.level_GamePlay);
    }

    /// <summary>
    /// Draws the prize for a video: 0 is a rocket, 1 a bomb, 2 a colour ball, 3 extra moves. The first draw always gives extra
    /// moves.
    /// </summary>
    public static int PickAdBoosterPrize()
    {
        var store = RunningGame.Current.Store;
        if (store.Get("key_FirstAdsPrize", 0) != 0) return Dice.Game.Below(350) / 100;
        store.Set("key_FirstAdsPrize", 1);
        return 3;
    }
}
