using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.App;

/// <summary>
/// Scene with a progress bar in which the game starts: it starts all services and managers, then opens the map or the first level.
/// </summary>
public sealed partial class LoadScene : GameScene
{
    const float BarSeconds = 3, DotSeconds = .4f, TitleSeconds = 1, FadeOutSeconds = .4f;

    static Scenes Scenes => RunningGame.Current.Scenes;

    protected override void OnStarted()
    {
        OnlineParamDebugManager.Instance.LoadDefaults();
        Run(BootTask());
    }

    IEnumerator<Wait> BootTask()
    {
        yield return Wait.Frame;
        AdMediationWrapper.Instance.Init();
        yield return Wait.Until(() => NativeSdkBridge.AdSdkReadyState >= 1);

        NativeSdkBridge.InitHost();
        NativeSdkBridge.LoadAds();
        ServiceSdkManager.Instance.Init();
        LocalizationManager.Instance.Init();
        Run(AnimateLoadingDots());
        OnlineParamDebugManager.Instance.ApplyOverrides();
        CampaignConfigManager.Instance.LoadFromConfig();

        VersionCheckManager.Instance.Check();
        if (VersionCheckManager.Instance.IsUpdateShown()) yield return Wait.For(Show<VersionUpdateWindow>());
        RunningGame.Current.Screen.Add(new SavingNotice());
        if (SavingNotice.IsOpen) yield return Wait.Until(static () => !SavingNotice.IsOpen);
        if (AppOpenCountManager.Instance.GetOpenCount() == 0)
        {
            yield return Wait.Seconds(TitleSeconds);         // shows the game's title before the question
            yield return Wait.For(Show<PrivacyWindow>());
        }
        yield return Wait.Frame;

        AnalyticsSdkBridge.MarkReady();
        Managers.Start();
        PendingWin.Instance.Grant();
        CloudData.Instance.AddUserOnce();
        PassTimeManager.Instance.Load();                     // here and not on the map, since new players win a level before they see it
        Enter(ShouldEnterFirstLevel() ? SceneId.level_GamePlay : SceneId.level_Main);
        ReportAbGroup();
        ReportCountry();
        ReportFirstLoginVersion();
    }

    /// <summary>Shows a window and waits until the player has closed it. A window that can't be closed stops the start here.</summary>
    static IEnumerator<Wait> Show<T>() where T : WindowBase, new()
    {
        PanelHelper.ShowPanel<T>();
        yield return Wait.Until(() => PanelHelper.GetPanel<T>() is not { Active: true });
    }

    /// <summary>Players who have not won a level yet start in the first one, without seeing the map.</summary>
    static bool ShouldEnterFirstLevel() =>
        GameInterfaceManager.Instance.EntersFirstLevel
        && NativeSdkBridge.AllowsDirectFirstLevel()
        && ProgressManager.Instance.currentLevelIndex == 0;

    void Enter(SceneId scene)
    {
        var level = ProgressManager.Instance.currentLevelIndex;
        GamePlay.mGameStatus.PutAvatarAt(level);
        ReportSuccess(level);
        if (scene == SceneId.level_GamePlay) GamePlay.mLevelInfo = ProgressManager.Instance.GetLevelInfo(0);

        ServiceSdkManager.Instance.SetCrashKey("CrashKey_EnterScene", $"{scene}");
        LevelManager.Instance.targetScene = scene;
        Scenes.Prepare((int)scene);
        mProgressFG.PartTo(1, BarSeconds).Ease(Ease.Linear).Then(() =>
        {
            NativeSdkBridge.RefreshBannerState();
            Scenes.OpenInFront((int)scene);
            Order = WindowBase.TopOrder;                     // this scene fades out in front of the new one
            FadeTo(0, FadeOutSeconds).Then(static () => Scenes.Close((int)SceneId.level_Init));
        });
    }

    IEnumerator<Wait> AnimateLoadingDots()
    {
        if (LocalizationManager.Instance.GetText("Loading2")?.text is not { } text) yield break;
        // a fixed width, so that the text does not move when the number of dots changes
        (mTextLoading.Width, mTextLoading.Anchor.X) = (mTextLoading.Show(text + "...").PreferredWidth, 0);
        for (var dots = 0; ; dots = (dots + 1) % 4)
        {
            mTextLoading.Show(text + new string('.', dots));
            yield return Wait.Seconds(DotSeconds);
        }
    }
}
