namespace Cubegrove.Game.Services;

/// <summary>
/// Decides whether an interstitial is shown when a level is won, lost or paused.
/// Limits are the player's level, a number per day and the time since the last one.
/// </summary>
public sealed class InsertScreenPlayManager : IScheduled, IBoardListener, IAdvertListener
{
    readonly Saved<bool> hasTriggered = new("_KeyShowIs_InsertScreenPlayManager");
    readonly Saved<int> successCount = new("_Key_Success_Count_InsertScreenPlayManager");
    readonly Saved<int> failCount = new("_Key_Fail_Count_InsertScreenPlayManager");
    readonly Saved<int> pauseCount = new("_Key_Pause_Count_InsertScreenPlayManager");
    readonly NewDay newDay = new("_KeyCountResetTime_InsertScreenPlayManager");

    DateTime lastInterstitialTime = Clock.Now;
    /// <summary>Number of occasions for an interstitial since the last one.</summary>
    int triggerCounter;

    public static InsertScreenPlayManager Instance => RunningGame.Get<InsertScreenPlayManager>();

    /// <summary>True once the game has requested a first interstitial. From then on the shop offers to remove adverts.</summary>
    public bool HasTriggeredInterstitial => hasTriggered;

    /// <summary>True if the player has watched a video in this level. No interstitial is shown then.</summary>
    public bool VideoWatched { get; set; }

    void IBoardListener.OnLevelLoaded() => VideoWatched = false;

    static GlboalConfigData Policy(params ReadOnlySpan<string> path) =>
        OnlineConfigStore.Instance.GetValue(ConfigTableId.ads_interstitial, path);

    static int UnlockLevel => CampaignConfigManager.Instance.GetCurrentCampaign()?.GetInterstitialLevel() ?? Policy("level").AsInt();

    public void TryCount(InterstitialTrigger trigger)
    {
        var (count, most, show) = trigger switch
        {
            InterstitialTrigger.victory => (successCount, Policy("success", "max"), (Action)NativeSdkBridge.ShowVictoryInterstitial),
            InterstitialTrigger.fail => (failCount, Policy("fail", "max"), NativeSdkBridge.ShowFailInterstitial),
            _ => (pauseCount, Policy("pause", "max"), NativeSdkBridge.ShowPauseInterstitial),
        };
        if (PlayerFacts.CurrentLevelIndex < UnlockLevel || count >= most.AsInt()) return;
        triggerCounter++;
        if (VideoWatched || !IsDue()) return;
        hasTriggered.Value = true;
        show();
        count.Value++;
    }

    /// <summary>Returns whether enough occasions or enough seconds have passed since the last interstitial.</summary>
    bool IsDue() =>
        triggerCounter >= Policy("times_control").AsInt()
        || (Clock.Now - lastInterstitialTime).TotalSeconds > Policy("interstitial_cd").AsFloat();

    void IAdvertListener.OnInterstitialShown() => (triggerCounter, lastInterstitialTime) = (0, Clock.Now);

    /// <summary>Describes the limits, for the debugging window.</summary>
    public static string GetDebugText() =>
        $"胜利{Policy("success", "max").AsInt()} 失败{Policy("fail", "max").AsInt()} 暂停{Policy("pause", "max").AsInt()} "
        + $"插屏间隔秒{Policy("interstitial_cd").AsInt()}  "
        + $"视频间隔秒{Policy("after_video_cd").AsInt()} 关控{UnlockLevel} 间隔次数{Policy("times_control").AsInt()}  \r\n\r\n";

    void IScheduled.ResetDaily()
    {
        if (newDay.Begins()) (successCount.Value, failCount.Value, pauseCount.Value) = (0, 0, 0);
    }
}

public enum InterstitialTrigger { pause, victory, fail }
