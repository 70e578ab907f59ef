using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Board;

/// <summary>Starts a level: sets up the board and then opens several windows, each when the previous one closes.</summary>
partial class GamePlay
{
    /// <summary>True from the start of a level until the player can make the first move.</summary>
    bool isBeginning;
    /// <summary>True if the level was started without leaving the scene.</summary>
    bool startsInPlace;

    /// <param name="restart">True if the player tries again or goes on to the next level without leaving the scene.</param>
    public void StartLevel(bool restart)
    {
        if (mLevelInfo is not { } level) return;
        startsInPlace = restart;
        ReportDifficultyStrategy(level);
        FeatureAndStrategyManager.Instance.RefreshUserCategories();
        status.difficultyStrategy = FeatureAndStrategyManager.Instance.GetDifficultyId();
        FeatureAndStrategyManager.Instance.ApplyReduceInterval();
        if (!LoadLevelFile(level.GetLevelFileName()))
        {
            RefuseLevel();
            return;
        }
        isBeginning = true;
        ShowReserveRows();
        ShowDisplay();
        GamePlayLoaded.Instance?.PlayLevelMusic();
        BGImageSize.Instance?.ApplyLevelBackground();
        ReportStart(level, restart);
        if (LevelFilePaths.IsEditorMode && status.screenshotMode) return;
        OfferPackFirst(level);
    }

    /// <summary>Tells the player that the level is damaged and returns to the map. This doesn't count as a loss.</summary>
    static void RefuseLevel()
    {
        var message = LocalizationManager.Instance.GetText("LevelDamaged")?.text ?? "";
        PanelHelper.ShowPanel<InfoTipWindow>(window =>
            window.Setup(InfoTipButtonMode.one_button, LevelExits.ToMap, null, "", message, "Confirm", "Cancel"));
    }

    void ShowDisplay()
    {
        if (IsTimed)
        {
            PanelHelper.ShowPanel<TimeLimitedLevelGamingWindow>();
            PanelHelper.DestroyPanel<GameWindow>();
            return;
        }
        PanelHelper.ShowPanel<GameWindow>(static display => display.BeginLevel());
        TimeLimitedLevelGamingWindow.Instance?.Destroy();
        Run(ShowBannerAfterLoading());
    }

    static IEnumerator<Wait> ShowBannerAfterLoading()
    {
        yield return Wait.Until(static () => !LoadingWindow.mIsLoading);
        yield return Wait.Seconds(.1f);
        if (NativeSdkBridge.BannerAllowed) NativeSdkBridge.ShowBanner();
    }

    // ---- sequence of windows

    void OfferPackFirst(LevelInfo level)
    {
        if (IsCurrentLevel && level.difficulty != LevelDifficulty.normal)
            IOffersPack.Offer<IOffersBeforeLevel>(ShowLevelStartWindow);
        else ShowLevelStartWindow();
    }

    void ShowLevelStartWindow()
    {
        switch (mLevelInfo)
        {
            case { kind: LevelKind.time_limited_level }:
                EndReserveRows();
                ShowLevelGuide();
                break;
            case { kind: LevelKind.gold_level }:
                BeginStartIntro();
                break;
            default:
                PanelHelper.ShowPanel<MissionTargetWindow>(window =>
                {
                    window.mFadeIn = startsInPlace;
                    window.SetOnClosed(BeginStartIntro);
                });
                break;
        }
    }

    public void BeginStartIntro() => Run(StartIntro());

    IEnumerator<Wait> StartIntro()
    {
        yield return Wait.For(ScrollReserveRowsAway());
        if (status.startBoosters.Count > 0 || status.startedFromVideo)
            PanelHelper.ShowPanel<StartPropWindow>(window => window.SetOnClosed(ShowLevelGuide));
        else ShowLevelGuide();
        React(CharacterReaction.say_hello);
    }
}
