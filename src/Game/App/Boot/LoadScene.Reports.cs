using System.Globalization;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>What the services are told at each start, and what only once.</summary>
partial class LoadScene
{
    readonly Saved<bool> hasEntered = new("1_loadsuc_enter_lv"), groupIsKnown = new("key_ab_test_adjust");

    void ReportSuccess(int level)
    {
        Once(hasEntered, "1_loadsuc_enter_lv");
        NativeSdkBridge.SetLevel(level + 1);
        if (PlayerDataManager.Instance.inventory.IsAdsRemoved()) NativeSdkBridge.HideHomeInterstitial();
        ServiceSdkManager.Instance.SetCrashKey("CrashKey_ActiveDay", FeatureAndStrategyManager.Instance.mUserInfo.TotalOpenNum.ToString());
        ServiceSdkManager.Instance.SetCrashKey("CrashKey_OpenCount", AppOpenCountManager.Instance.GetOpenCount().ToString(CultureInfo.InvariantCulture));
    }

    void ReportAbGroup()
    {
        var group = GameConfigTypeManager.Instance.GetGroupName();
        AnalyticsSdkBridge.UserSet(new() { ["ab_test_value"] = group });
        Once(groupIsKnown, $"1_random_to_{group}_act");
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

    static void Once(Saved<bool> done, string what)
    {
        if (done) return;
        done.Value = true;
        AdjustEventTable.TrackEvent(what);
    }
}
