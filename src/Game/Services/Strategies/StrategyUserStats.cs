namespace Cubegrove.Game.Services;

/// <summary>Statistics about the player. Each change is saved.</summary>
public sealed class StrategyUserStats
{
    /// <summary>Number of consecutive days with at least one start.</summary>
    public readonly Saved<int> SeriesOpenNum = new("zvq_KeySeriesOpenNum_FeatureAndStrategyManager");
    /// <summary>Number of all days with at least one start.</summary>
    public readonly Saved<int> TotalOpenNum = new("zvq_KeyTotalOpenNum_FeatureAndStrategyManager");
    /// <summary>Number of levels won today, and of all levels won.</summary>
    public readonly Saved<int> PassLvToday = new("zvq_KeyPassLv_Today_FeatureAndStrategyManager");
    public readonly Saved<int> PassLvTotalNum = new("zvq_KeyPassLv_TotalNum_FeatureAndStrategyManager");
    /// <summary>Minutes played today, and in total.</summary>
    public readonly Saved<int> TodayPlayTime = new("zvq_KeyToday_PlayTime_FeatureAndStrategyManager");
    public readonly Saved<int> TotalPlayTime = new("zvq_KeyTotal_PlayTime_FeatureAndStrategyManager");
    /// <summary>Number of interstitials and of videos watched.</summary>
    public readonly Saved<int> ChaPingTotalNum = new("zvq_KeyChaPing_TotalNum_FeatureAndStrategyManager");
    public readonly Saved<int> VideoTotalNum = new("zvq_KeyVideo_TotalNum_FeatureAndStrategyManager");
    public readonly Saved<int> PayCount = new("zvq_KeyPayCount_FeatureAndStrategyManager");
    public readonly Saved<int> GetGoldTotalNum = new("zvq_KeyGetGold_TotalNum_FeatureAndStrategyManager");
    public readonly Saved<int> UseGoldTotalNum = new("zvq_KeyUseGold_TotalNum_FeatureAndStrategyManager");
    /// <summary>Number of consecutive levels won, and lost.</summary>
    public readonly Saved<int> SeriesWinNum = new("zvq_KeySeriesWinNum_FeatureAndStrategyManager");
    public readonly Saved<int> SeriesFailNum = new("zvq_KeySeriesFailNum_FeatureAndStrategyManager");
    /// <summary>Number of log-ins, counted by earlier versions only.</summary>
    public readonly Saved<int> LogInTotalNum = new("zvq_KeyLogIn_TotalNum_FeatureAndStrategyManager");

    public double DaysSinceInstall => (Clock.Now - AppOpenCountManager.Instance.GetFirstRunTime()).TotalDays;

    /// <summary>The player's A/B test group: 2 is group B. Always 2 in the editor, and while calls to the phone are switched off.</summary>
    public static int AbTestGroup =>
        !NativeSdkBridge.HostCallsEnabled || RunningGame.Current.IsInsideEditor ? 2 : GameConfigTypeManager.Instance.GetConfigType();

    /// <summary>100 for each level of a winning streak, or −100 for each level of a losing streak.</summary>
    public int FlowValue => SeriesWinNum > 0 ? SeriesWinNum * 100 : SeriesFailNum * -100;

    /// <summary>Returns the player's value of a statistic, or null if it can't be measured.</summary>
    public double? Measure(FeatureType feature) => feature switch
    {
        FeatureType.total_day_num => DaysSinceInstall,
        FeatureType.series_open_num => SeriesOpenNum,
        FeatureType.total_open_num => TotalOpenNum,
        FeatureType.logIn_num_on_average => PerDay(LogInTotalNum),
        FeatureType.passLv_num_on_average => PerDay(PassLvTotalNum),
        FeatureType.play_time_on_average => PerDay(TotalPlayTime),
        FeatureType.current_progress => PlayerFacts.CurrentLevelIndex,
        FeatureType.current_gold_num => PlayerFacts.Gold,
        FeatureType.chaPing_num_on_average => PerDay(ChaPingTotalNum),
        FeatureType.video_num_on_average => PerDay(VideoTotalNum),
        FeatureType.pay_count => PayCount,
        FeatureType.pay_cash_num => PlayerFacts.PaidTotal,
        FeatureType.get_gold_on_average => PerDay(GetGoldTotalNum),
        FeatureType.use_gold_on_average => PerDay(UseGoldTotalNum),
        FeatureType.series_win_num => SeriesWinNum,
        FeatureType.play_time_today => TodayPlayTime,
        FeatureType.series_fail_num => SeriesFailNum,
        FeatureType.test_a_b => AbTestGroup,
        _ => null,
    };

    double PerDay(int total) => (double)total / Math.Max(1, TotalOpenNum);
}

/// <summary>Statistics that the remote rules can ask for. The rules refer to them by number.</summary>
public enum FeatureType
{
    none, device_type, total_day_num, series_open_num, total_open_num, logIn_num_on_average, passLv_num_on_average, play_time_on_average,
    current_progress, current_gold_num, chaPing_num_on_average, video_num_on_average, pay_count, pay_cash_num, get_gold_on_average,
    use_gold_on_average, series_win_num, play_time_today, series_fail_num, test_a_b,
}
