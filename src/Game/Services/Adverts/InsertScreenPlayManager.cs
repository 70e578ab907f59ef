namespace Cubegrove.Game.Services;

/// <summary>
/// Decides whether an interstitial (full-screen advert) is shown when a level is won, lost or paused.
/// Interstitials begin at a certain level, are limited per day, and need some time or some levels between them.
/// </summary>
public sealed class InsertScreenPlayManager : IScheduled, IBoardListener, IAdvertListener
{
    readonly Saved<bool> hasTriggered = new("_KeyShowIs_InsertScreenPlayManager");
    readonly Saved<int> successCount = new("_Key_Success_Count_InsertScreenPlayManager");
    readonly Saved<int> failCount = new("_Key_Fail_Count_InsertScreenPlayManager");
    readonly Saved<int> pauseCount = new("_Key_Pause_Count_InsertScreenPlayManager");
    readonly NewDay newDay = new("_KeyCountResetTime_InsertScreenPlayManager");

    DateTime lastInterstitialTime = Clock.Now;
    /// <summary>
    /// How many levels were won, lost or paused since the last interstitial. Not counted while the first level or the daily limit forbids
    /// one.
    /// </summary>
    int triggerCounter;

    public static InsertScreenPlayManager Instance => RunningGame.Get<InsertScreenPlayManager>();

    /// <summary>True after the first interstitial was requested. From then on, the shop offers to remove adverts.</summary>
    public bool HasTriggeredInterstitial => hasTriggered;

    /// <summary>True if the player has watched a video in this level. No interstitial is shown then.</summary>
    public bool VideoWatched { get; set; }

    void IBoardListener.OnLevelLoaded() => VideoWatched = false;

    static GlboalConfigData Setting(params ReadOnlySpan<string> path) =>
        OnlineConfigStore.Instance.GetValue(ConfigTableId.ads_interstitial, path);

    static int UnlockLevel => CampaignConfigManager.Instance.GetCurrentCampaign()?.GetInterstitialLevel() ?? Setting("level").AsInt();

    /// <summary>Shows an interstitial if the limits allow it. Called whenever a level is won, lost or paused.</summary>
    public void TryCount(InterstitialTrigger trigger)
    {
        var (count, maxPerDay, show) = trigger switch
        {
            InterstitialTrigger.victory => (successCount, Setting("success", "max"), (Action)NativeSdkBridge.ShowVictoryInterstitial),
            InterstitialTrigger.fail => (failCount, Setting("fail", "max"), NativeSdkBridge.ShowFailInterstitial),
            _ => (pauseCount, Setting("pause", "max"), NativeSdkBridge.ShowPauseInterstitial),
        };
        if (PlayerFacts.CurrentLevelIndex < UnlockLevel || count >= maxPerDay.AsInt()) return;
        triggerCounter++;
        if (VideoWatched || !IsDue()) return;
        hasTriggered.Value = true;
        show();
        count.Value++;
    }

    /// <summary>Returns whether enough levels or enough seconds have passed since the last interstitial.</summary>
    bool IsDue() =>
        triggerCounter >= Setting("times_control").AsInt()
        || (Clock.Now - lastInterstitialTime).TotalSeconds > Setting("interstitial_cd").AsFloat();

    void IAdvertListener.OnInterstitialShown() => (triggerCounter, lastInterstitialTime) = (0, Clock.Now);

    /// <summary>Describes the limits, for the debugging window.</summary>
    public static string GetDebugText() =>
        $"胜利{Setting("success", "max").AsInt()} 失败{Setting("fail", "max").AsInt()} 暂停{Setting("pause", "max").AsInt()} "
        + $"插屏间隔秒{Setting("interstitial_cd").AsInt()}  "
        + $"视频间隔秒{Setting("after_video_cd").AsInt()} 关控{UnlockLevel} 间隔次数{Setting("times_control").AsInt()}  \r\n\r\n";

    void IScheduled.ResetDaily()
    {
        if (newDay.Begins()) (successCount.Value, failCount.Value, pauseCount.Value) = (0, 0, 0);
    }
}

public enum InterstitialTrigger { pause, victory, fail }
