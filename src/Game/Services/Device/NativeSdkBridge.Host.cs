using System.Security.Cryptography;
namespace Cubegrove.Game.Services;

/// <summary>Functions of the phone, such as opening the store or starting a purchase.</summary>
partial class NativeSdkBridge
{
    const string UniqueIdKey = "UserUniqueID";
    const int ShortestUniqueId = 6;

    public static void InitHost() => CallStatic("InitSDK");

    public static void LoadAds()
    {
        AdMediationWrapper.Instance.SetupAdFormats();
        CallStatic("LoadAds");
    }

    public static void ExitApp() => CallStatic("on_Exit");
    /// <summary>The game's page in the store.</summary>
    public static void OpenRate() => CallStatic("on_Rate");
    public static void SendMail() => CallStatic("onSendMail");

    public static bool CanVibrate() => Device.CanVibrate;
    public static void Vibrate(int kind) => Device.Vibrate(kind);

    /// <summary>Returns whether a new player starts directly in the first level instead of on the map.</summary>
    public static bool AllowsDirectFirstLevel() => true;
    /// <summary>Returns whether shop offers mention that they also remove adverts.</summary>
    public static bool ShowRemoveAdsMark() => true;

    public static string GetIapJson() => CallStaticString("getIapJson");
    /// <summary>Starts a purchase. The context describes the player at this moment, for the phone's own reports.</summary>
    public static void BuyCoins(string sku, string context) => CallStatic("BuyCoins", sku, context);
    public static void TrackBuyVerified(float price) => CallStatic("TrackEvent_BuyVerified", PlayerFacts.CurrentLevelIndex + 1, price);

    public static string GetPackageName() =>
        RunningGame.Current.IsInsideEditor ? AppIdentity.DevelopmentPackage : CallStaticString("GetPackageName");

    /// <summary>Country code of two lower-case letters.</summary>
    public static string GetCountry() => CallStaticString("getCountry").ToLowerInvariant();
    public static int GetAppVersionCode() => CallStaticInt("GetAppVersionCode");
    public static string GetNetworkInfo() => CallStaticString("GetPlayerNetWorkInformation");
    public static string GetCampaignInfo() => CallStaticString("GetPlayerCampaignInformation");

    /// <summary>Returns the player's id on all servers. It is created at the first call and never changes.</summary>
    public static string GetUserUniqueId()
    {
        var store = RunningGame.Current.Store;
        var saved = store.Get(UniqueIdKey, "");
        if (saved.Length >= ShortestUniqueId) return saved;

        var id = CallStaticString("getUniqueId") is { Length: > 0 } given ? given : RandomNumberGenerator.GetHexString(32, lowercase: true);
        store.Set(UniqueIdKey, id);
        return id;
    }

    /// <summary>The player's A/B test group: 2 is group B, anything else is group A.</summary>
    public static int GetAbTestConfigType() => CallStaticInt("GetAbTestConfigType");
    public static void SetAbTestConfigType(int type) => CallStatic("SetAbTestConfigType", type);
    public static void SetAbTestGameMode(string mode) => CallStatic("SetAbTestGameMode", mode);
    public static void SetLevel(int levelNumber) => CallStatic("SetLevel", levelNumber);

    /// <summary>Sends an event to the attribution service. <see cref="AdjustEventTable"/> lists the ids.</summary>
    public static void SendAdjustEvent(string id) => CallStatic("SetAdjustEvent", id);
    public static void SetAdjustEea(bool isInside) => CallStatic("SetAdjustEEA", isInside ? 1 : 0);

    public static void SetConsent(bool accepted)
    {
        Device.Ads.SetConsent(accepted);
        CallStatic("SetPolicyResult", accepted ? 1 : 0);
    }

    /// <summary>Returns a value of the remote configuration, or an empty string until the configuration is available.</summary>
    public static string GetOnlineParam(string key) => ServiceSdkManager.Instance.GetRemoteString(key);

    public static void LogLevelStart(int level, int kind) => ServiceSdkManager.Instance.LogLevelUp(level);

    /// <summary>Reports the end of a level: outcome 1 is won, 0 is lost, 2 is given up and not reported.</summary>
    public static void LogLevelUp(int level, int outcome)
    {
        if (outcome == 1) ServiceSdkManager.Instance.LogLevelUpWin(level);
        else if (outcome == 0) ServiceSdkManager.Instance.LogLevelUpFail(level);
    }
}
