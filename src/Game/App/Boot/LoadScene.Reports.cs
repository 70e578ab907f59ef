using System.Globalization;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>Sends reports about the start of the game to analytics and crash reporting. Some are only sent at the first start.</summary>
partial class LoadScene
{
    readonly Saved<bool> hasEntered = new("1_loadsuc_enter_lv"), hasReportedGroup = new("key_ab_test_adjust");

    void ReportSuccess(int level)
    {
        TrackOnce(hasEntered, "1_loadsuc_enter_lv");
        NativeSdkBridge.SetLevel(level + 1);
        if (PlayerDataManager.Instance.inventory.IsAdsRemoved()) NativeSdkBridge.HideHomeInterstitial();
        var activeDays = FeatureAndStrategyManager.Instance.mUserInfo.TotalOpenNum.ToString();
        var openCount = AppOpenCountManager.Instance.GetOpenCount().ToString(CultureInfo.InvariantCulture);
        ServiceSdkManager.Instance.SetCrashKey("CrashKey_ActiveDay", activeDays);
        ServiceSdkManager.Instance.SetCrashKey("CrashKey_OpenCount", openCount);
    }

    void ReportAbGroup()
    {
        var group = GameConfigTypeManager.Instance.GetGroupName();
        AnalyticsSdkBridge.UserSet(new() { ["ab_test_value"] = group });
        TrackOnce(hasReportedGroup, $"1_random_to_{group}_act");
    }

    static void ReportCountry()
    {
        if (NativeSdkBridge.GetCountry() is { Length: > 0 } country) AnalyticsSdkBridge.UserSet(new() { ["country"] = country });
    }

    static void ReportFirstLoginVersion()
    {
        if (NativeSdkBridge.GetAppVersionCode() is not 0 and var version)
            AnalyticsSdkBridge.UserSetOnce(new() { ["first_login_version"] = version.ToString(CultureInfo.InvariantCulture) });
    }

    static void TrackOnce(Saved<bool> isSent, string name)
    {
        if (isSent) return;
        isSent.Value = true;
        AdjustEventTable.TrackEvent(name);
    }
}
