using static Cubegrove.Game.Services.Tally;
namespace Cubegrove.Game.Services;

/// <summary>
/// All trackers, in the order in which they report at the start of the game. Some of their events have no row in
/// content/config/AdjustEvents.tsv yet, and aren't sent until they have one.
/// </summary>
partial class Trackers
{
    static bool HasWeekPassed(DateTime start) => Clock.Now - start > TimeSpan.FromDays(7);
    static bool HasDayPassed(DateTime start) => Clock.Now - start > TimeSpan.FromDays(1);
    static bool HasDateChanged(DateTime start) => Clock.Now.Date != start.Date;
    static bool IsInDays5To7() => AppOpenCountManager.Instance.IsInDays5To7();

    readonly Tracker[] table =
    [
        // ---- coins

        new("zvq_KeyStartTime_GoldGetInSevenDay", HasWeekPassed)
        {
            Tallies =
            [
                new("zvq_KeyGoldNum_GoldGetInSevenDay", PlayerAction.GoldGained,
                    Reached(100, static coins => $"1_within7days_collect_{coins}coins_act")),
            ],
            Sent = new("zvq_KeyMessageHasSend_GoldGetInSevenDay"),
        },
        new("zvq_KeyStartTime_GoldPayInSevenDay", HasWeekPassed)
        {
            Tallies =
            [
                new("zvq_KeyGoldNum_GoldPayInSevenDay", PlayerAction.GoldSpent,
                    Reached(100, static coins => $"1_within7days_use_{coins}coins_act")),
            ],
            Sent = new("zvq_KeyMessageHasSend_GoldPayInSevenDay"),
        },
        new()
        {
            Tallies =
            [
                new("zvq_KeyGoldNum_GoldGetAtDay_5_To_7", PlayerAction.GoldGained,
                    Reached(100, static coins => $"1_day5to7_collect_{coins}coins_act")),
            ],
            Sent = new("zvq_KeyMessageHasSend_GoldGetAtDay_5_To_7"),
            IsOpen = IsInDays5To7,
        },
        new()
        {
            Tallies =
            [
                new("zvq_KeyGoldNum_GoldPayAtDay_5_To_7", PlayerAction.GoldSpent,
                    Reached(100, static coins => $"1_day5to7_use_{coins}coins_act")),
            ],
            Sent = new("zvq_KeyMessageHasSend_GoldPayAtDay_5_To_7"),
            IsOpen = IsInDays5To7,
        },

        // ---- money

        new("zvq_KeyStartTime_CashNumInSevenDay", HasWeekPassed)
        {
            Tallies =
            [
                new("zvq_KeyCashNum_CashNumInSevenDay", PlayerAction.Paid,
                    Reached(10, static dollars => $"1_within7days_pay{dollars}_iap"),
                    static _ => "1_within7days_all_iap"),
            ],
            Sent = new("zvq_KeyMessageHasSend_CashNumInSevenDay"),
        },
        new()
        {
            Tallies =
            [
                new("zvq_KeyCashNum_TotalCashNumManager", PlayerAction.Paid,
                    Reached(
                        [10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 200, 500, 1000],
                        static dollars => $"1_all_pay{dollars}_iap")),
            ],
            Sent = new("zvq_KeyMessageHasSend_TotalCashNumManager"),
        },

        // ---- interstitials, reported at the end of a day

        new("zvq_KeyStartTime_ChaPingNumManager", HasDayPassed)
        {
            Tallies = [new("zvq_KeyChaPingNum_ChaPingNumManager", PlayerAction.Interstitial)],
            Ended = static counts => AdjustEventTable.TrackEvent($"2_{NameRange(counts[0])}_inter_ad_imp"),
        },

        // ---- the player's coins at the first start of a day

        new("zvq_KeyLastTime_GoldNumWhileAppOpen", HasDateChanged)
        {
            Begun = static () => TrackEvent(Reached(200, static coins => $"2_reserve_{coins}coins_act")(PlayerFacts.Gold)),
        },

        new("zvq_KeyStartTime_ChaPingStatisticsManager", HasDayPassed)
        {
            Tallies = [new("zvq_KeyChaPingNum_ChaPingStatisticsManager", PlayerAction.Interstitial)],
            Ended = static counts => TrackEvent(counts[0] > 0 ? $"1_oneday_inter{Math.Min(counts[0], 10)}_act" : null),
        },

        // ---- videos

        new("zvq_KeyStartTime_VideoStatisticsManager", HasDayPassed)
        {
            Tallies =
            [
                new("zvq_KeyTotalVideoNum_VideoStatisticsManager", PlayerAction.Video)
                {
                    IsPermanent = true, UserProperty = "total_ad_times",
                },
                new("zvq_KeyVideoNum_VideoStatisticsManager", PlayerAction.Video) { UserProperty = "today_ad_times" },
            ],
            Ended = static counts => ReportVideos(total: counts[0], today: counts[1]),
        },
        new("veko_KeyLastResetTime_VideoStatistics_Immediately_Manager", HasDateChanged)
        {
            Tallies =
            [
                new("veko_KeyCount_VideoStatistics_Immediately_Manager", PlayerAction.Video,
                    static count => count < 5 ? null : $"1_watch_videox{Math.Min(count, 9)}_more_act"),
                new("veko_KeyCount_VideoStatistics_Immediately_Manager_facebook", PlayerAction.FacebookVideo,
                    static count => count is 5 or 8 or 10 ? $"1_watch_facebook_videox{count}_act" : null),
                new("veko_KeyCount_VideoStatistics_Immediately_Manager_admob", PlayerAction.AdmobVideo,
                    static count => count is 5 or 8 or 10 ? $"1_watch_admob_videox{count}_act" : null),
            ],
        },
        new("rundo_KeyLastResetTime_CashUserVideoManager", HasDateChanged)
        {
            Tallies =
            [
                new("rundo_KeyCount_CashUserVideoManager", PlayerAction.Video,
                    static count => PlayerFacts.IsNonPayer || count > 10 ? null : $"1_watch_videox{count}_payplayer_act"),
                new("rundo_KeyAppOpenCount_CashUserVideoManager", PlayerAction.AppStart,
                    static count => PlayerFacts.IsNonPayer || count > 1 ? null : "1_stargame_payplayer_act"),
            ],
        },
    ];

    /// <summary>Returns the range of a number of interstitials, as it is named in events.</summary>
    static string NameRange(int interstitials) =>
        interstitials switch { 0 => "0ts", <= 3 => "3ts", <= 5 => "5ts", <= 7 => "7ts", <= 10 => "10ts", _ => "10tsmore" };

    static void TrackEvent(string? name)
    {
        if (name != null) AdjustEventTable.TrackEvent(name);
    }

    static void ReportVideos(int total, int today)
    {
        TrackEvent(today > 0 ? $"1_oneday_video{Math.Min(today, 10)}_act" : null);
        var days = FeatureAndStrategyManager.Instance.mUserInfo.TotalOpenNum.Value;
        if (days > 0) AnalyticsSdkBridge.UserSet(new() { ["perday_ad_times"] = MathF.Round((float)total / days * 100) / 100 });
    }
}
