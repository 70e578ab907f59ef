namespace Cubegrove.Game.Services;

/// <summary>Records the time since the installation, the number of starts and the number of days on which the player has played.</summary>
public sealed class AppOpenCountManager
{
    const double Day = 86400;

    readonly Saved<DateTime> firstRunTime = new("zvq_KeyFirstRunTime_AppOpenCountManager");
    readonly Saved<bool> isNewPlayer = new("zvq_KeyIsNewPlayer_AppOpenCountManager_20230928");
    readonly Saved<int> openCount = new("zvq_KeyAppOpenCount_AppOpenCountManager");
    readonly Saved<int> distinctDays = new("zvq_KeyOpenCount_Deduplication_AppOpenCountManager");
    readonly NewDay newDay = new("zvq_KeyLastOpenTime_AppOpenCountManager");

    public static AppOpenCountManager Instance => RunningGame.Get<AppOpenCountManager>();

    /// <summary>Called once at each start.</summary>
    public void RecordAppOpen()
    {
        var now = Clock.Now;
        if (!RunningGame.Current.Store.Has("zvq_KeyFirstRunTime_AppOpenCountManager"))
        {
            firstRunTime.Value = now;
            isNewPlayer.Value = true;
        }
        openCount.Value++;
        AnalyticsSdkBridge.UserSetOnce(new() { ["first_login_time"] = GameUtils.ToUnixSeconds(firstRunTime) });
        AnalyticsSdkBridge.UserSet(new() { ["last_login_time"] = GameUtils.ToUnixSeconds(now) });
        AnalyticsSdkBridge.UserSet(new() { ["tatal_play_times"] = openCount.Value });

        if (!newDay.Begins()) return;
        distinctDays.Value++;
        if (IsWithinFirstWeek() && distinctDays <= 7) AdjustEventTable.TrackEvent($"1_stargame_{distinctDays.Value}day_ret");
    }

    public bool IsNewPlayer() => isNewPlayer;
    public DateTime GetFirstRunTime() => firstRunTime;
    public int GetOpenCount() => openCount;
    public bool IsFirstOpen() => openCount == 1;

    public bool IsWithinFirstDay() => Age <= Day;
    public bool IsWithinFirstWeek() => Age <= 7 * Day;
    public bool IsInDays5To7() => Age is >= 4 * Day and < 7 * Day;
    public bool IsInDay6() => Age is >= 5 * Day and < 6 * Day;
    public bool IsInDay7() => Age is >= 6 * Day and < 7 * Day;

    /// <summary>True on the calendar day after the first start, except at exactly midnight.</summary>
    public bool IsSecondCalendarDay()
    {
        var sinceMidnight = Clock.Now - firstRunTime.Value.Date;
        return sinceMidnight > TimeSpan.FromDays(1) && sinceMidnight < TimeSpan.FromDays(2);
    }

    /// <summary>Seconds since the first start.</summary>
    double Age => (Clock.Now - firstRunTime).TotalSeconds;
}
