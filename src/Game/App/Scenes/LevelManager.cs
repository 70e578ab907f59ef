using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>Switches between scenes, and knows which one the player is in.</summary>
public sealed class LevelManager
{
    public static LevelManager Instance => RunningGame.Get<LevelManager>();

    RunningTask? task;

    public SceneId sourceScene { get; private set; } = SceneId.level_Init;
    /// <summary>Scene in which the player is, or which is being opened.</summary>
    public SceneId targetScene { get; internal set; } = SceneId.level_Init;

    public bool IsBackFromGamePlayToMain() => (sourceScene, targetScene) == (SceneId.level_GamePlay, SceneId.level_Main);

    static Scenes Scenes => RunningGame.Current.Scenes;

    /// <summary>Switches to another scene. Ignored while another switch is under way.</summary>
    public void SwitchScene(SceneId source, SceneId target)
    {
        if (task is { Ended: false }) return;
        LocalizationManager.Instance.ClearListeners();
        PlayerDataManager.Instance.ClearListeners();
        (sourceScene, targetScene) = (source, target);
        Managers.Notify<ISceneListener>(manager => manager.OnSceneSwitch(target));
        ParticleMgr.Instance.ClearAll();
        NativeSdkBridge.HoldBanner(this);
        NativeSdkBridge.RefreshBannerState();
        task = RunningGame.Current.Screen.Run(SwitchSceneTask());
    }

    IEnumerator<Wait> SwitchSceneTask()
    {
        var began = Clock.Now;
        Scenes.OpenInFront((int)SceneId.level_Loading);
        AudioManager.Instance.FadeOutMusic(1);
        yield return Wait.Seconds(1);
        Scenes.Close((int)sourceScene);
        yield return Wait.Seconds(.1f);
        NativeSdkBridge.ReleaseBanner();
        ServiceSdkManager.Instance.SetCrashKey("CrashKey_EnterScene", $"{targetScene}");
        Scenes.OpenInFront((int)targetScene);
        yield return Wait.Seconds(.1f);
        GC.Collect();                                        // while the loading screen hides the delay
        if (targetScene == SceneId.level_GamePlay) PrewarmGamePlayPools();
        LoadingWindow.Instance?.Hide();
        yield return Wait.Seconds(.5f);
        Scenes.Close((int)SceneId.level_Loading);
        Log.InEditor($"加载时间：:{(Clock.Now - began).TotalMilliseconds}");
    }

    /// <summary>Creates the effects of the first blasts in advance, while the level is still hidden.</summary>
    static void PrewarmGamePlayPools()
    {
        const int layer = 2;
        foreach (var (effect, count) in ((string, int)[])[("cube", 60), ("rocket-trail", 12), ("rocket-bomb", 1), ("big-bomb", 1)])
            ParticleMgr.Instance.Prewarm(effect, count, layer);
    }
}
