using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Between choosing a level and playing it: what to collect, and which boosters to take along.</summary>
public sealed partial class LevelPreviewWindow : LevelWindow
{
    /// <summary>Counted from 0: here the player meets the boosters, and gets one of each that is missing.</summary>
    const int FirstBoosterLevel = 6;
    /// <summary>Boosters and play button come from below.</summary>
    const float BottomWay = 120;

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

    /// <summary>The boosters that the player may take into the level.</summary>
    public Node Boosters => mPropList;

    /// <summary>For the guide: leaves so much light on all but these.</summary>
    public void Dim(float light) => (mUI.Light, mPropList.Light) = (light, 1 / light);

    protected override void OnShown()
    {
        mNoviceStar.RefreshVisibility();
        (mBottomGroup.Position.Y, mBottomGroup.Alpha) = (-BottomWay, 0);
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
        mBottomGroup.MoveYTo(-BottomWay, .3f).Ease(Ease.InBackBy(1.56f));
        mBottomGroup.FadeTo(0, .3f).Ease(Ease.Linear);
    }

    /// <summary>Called by whoever opens the window, at every showing.</summary>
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

    /// <summary>Where crowns bring their bombs, they stand in the place of the goals, which the level itself shows first.</summary>
    void ShowGoalsOrPushLevel()
    {
        var hasCrowns = TakesStreakBombs && PushLevelManager.IsUnlocked;
        (mPushLevelWidget.Active, goals.Active) = (hasCrowns, !hasCrowns);
        mTextGoals.Say(hasCrowns ? "MysteriousTreasure" : "Goals");
        if (hasCrowns) mPushLevelWidget.Show(level.difficulty); else mTargetGroup.Show(LevelGoals.Read(level));
    }

    bool TakesStreakBombs => level.IsCurrent || level.isClearanceCopy;

    static void GrantLevelSixPreProps()
    {
        foreach (var booster in (ReadOnlySpan<PrizeKind>)[PrizeKind.prop_RandomPosRocket, PrizeKind.prop_RandomPosBomb, PrizeKind.prop_RandomPosBall])
            PlayerDataManager.Instance.inventory.FillUp(booster, 1);
    }

    /// <summary>Also after something was won or bought over the window. The choice stays.</summary>
    protected override void Refresh() => mPropList.Refresh();

    void OpenBuyBooster(PrizeKind kind)
    {
        Active = false;
        PanelHelper.ShowPanel<BuyPropWindow>(window => window.ShowForProp(kind, ReturnFromBuyWindow));
    }

    /// <summary>Chooses the boosters that were just bought.</summary>
    void ReturnFromBuyWindow(PrizeKind bought)
    {
        Active = true;
        mPropList.Toggle(bought);
    }

    // ---- into the level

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

    /// <summary>0 a rocket, 1 a bomb, 2 a colour ball, 3 extra moves: these always come first.</summary>
    public static int PickAdBoosterPrize()
    {
        var store = RunningGame.Current.Store;
        if (store.Get("key_FirstAdsPrize", 0) != 0) return Dice.Game.Below(350) / 100;
        store.Set("key_FirstAdsPrize", 1);
        return 3;
    }
}
