using Cubegrove.Game.Board;
using Cubegrove.Game.Map;
using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Starts a level: loads the board, and then opens a sequence of windows before the first move.</summary>
partial class LevelFlowManager
{
    /// <summary>True from the start of a level until the player can make the first move.</summary>
    bool isBeginning;

    public void StartLevel(bool restart)
    {
        if (GamePlay.mLevelInfo is not { } level) return;
        MapUpkeep.RenewEvents();
        LevelAnalytics.SendDifficultyStrategy(level);
        FeatureAndStrategyManager.Instance.RefreshUserCategories();
        Status.difficultyStrategy = FeatureAndStrategyManager.Instance.GetDifficultyId();
        FeatureAndStrategyManager.Instance.ApplyReduceInterval();
        if (!Board.LoadLevelFile(level.GetLevelFileName()))
        {
            RefuseLevel();
            return;
        }
        isBeginning = true;
        Board.ShowReserveRows();
        ShowDisplay();
        GamePlayLoaded.Instance?.PlayLevelMusic();
        BGImageSize.Instance?.ApplyLevelBackground();
        LevelAnalytics.SendStart(level, restart);
        if (LevelFilePaths.IsEditorMode && Status.screenshotMode) return;
        OfferPackFirst(level, () => ShowGoals(restart));
    }

    /// <summary>Tells the player that the level is damaged and returns to the map. This doesn't count as a loss.</summary>
    static void RefuseLevel()
    {
        var message = LocalizationManager.Instance.GetText("LevelDamaged")?.text ?? "";
        PanelHelper.ShowPanel<InfoTipWindow>(window =>
            window.Setup(InfoTipButtonMode.one_button, LevelExits.ToMap, null, "", message, "Confirm", "Cancel"));
    }

    static void ShowDisplay()
    {
        if (GamePlay.IsTimed)
        {
            NativeSdkBridge.HideBanner();                    // the level before may have shown it, but here it would cover the board
            PanelHelper.ShowPanel<TimeLimitedLevelGamingWindow>();
            PanelHelper.DestroyPanel<GameWindow>();
            return;
        }
        PanelHelper.ShowPanel<GameWindow>(static display => display.BeginLevel());
        TimeLimitedLevelGamingWindow.Instance?.Destroy();
        Board.Run(ShowBannerAfterLoading());
    }

    static IEnumerator<Wait> ShowBannerAfterLoading()
    {
        yield return Wait.Until(static () => !LoadingWindow.mIsLoading);
        yield return Wait.Seconds(.1f);
        if (NativeSdkBridge.BannerAllowed) NativeSdkBridge.ShowBanner();
    }

    // ---- sequence of windows

    static void OfferPackFirst(LevelInfo level, Action next)
    {
        if (level is { IsCurrent: true, difficulty: not LevelDifficulty.normal }) IPackOffer.Offer<IPackOfferBeforeLevel>(next);
        else next();
    }

    void ShowGoals(bool restart)
    {
        switch (GamePlay.mLevelInfo)
        {
            case { kind: LevelKind.time_limited_level }:
                Board.EndReserveRows();
                ShowLevelGuide();
                break;
            case { kind: LevelKind.gold_level }:
                BeginStartIntro();
                break;
            default:
                PanelHelper.ShowPanel<MissionTargetWindow>(window =>
                {
                    window.mFadeIn = restart;
                    window.SetOnClosed(BeginStartIntro);
                });
                break;
        }
    }

    public void BeginStartIntro() => Board.Run(StartIntro());

    IEnumerator<Wait> StartIntro()
    {
        yield return Wait.For(Board.ScrollReserveRowsAway());
        if (Status.startBoosters.Count > 0 || Status.startedFromVideo)
            PanelHelper.ShowPanel<StartPropWindow>(window => window.SetOnClosed(ShowLevelGuide));
        else ShowLevelGuide();
        React(CharacterReaction.say_hello);
    }
}
