using System.Security.Cryptography;
namespace Cubegrove.Game.Services;

/// <summary>What the host can do, each by its own name.</summary>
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

    /// <summary>Whether somebody who has won nothing yet may go straight into the first level.</summary>
    public static bool AllowsDirectFirstLevel() => true;
    /// <summary>Offers say that they also remove the adverts.</summary>
    public static bool ShowRemoveAdsMark() => true;

    public static string GetIapJson() => CallStaticString("getIapJson");
    /// <summary>The context describes the player at this moment, for the host's own reports.</summary>
    public static void BuyCoins(string sku, string context) => CallStatic("BuyCoins", sku, context);
    public static void TrackBuyVerified(float price) => CallStatic("TrackEvent_BuyVerified", PlayerFacts.CurrentLevelIndex + 1, price);

    public static string GetPackageName() => RunningGame.Current.IsInsideEditor ? AppIdentity.DevelopmentPackage : CallStaticString("GetPackageName");
    /// <summary>Two small letters.</summary>
    public static string GetCountry() => CallStaticString("getCountry").ToLowerInvariant();
    public static int GetAppVersionCode() => CallStaticInt("GetAppVersionCode");
    public static string GetNetworkInfo() => CallStaticString("GetPlayerNetWorkInformation");
    public static string GetCampaignInfo() => CallStaticString("GetPlayerCampaignInformation");

    /// <summary>The player's id for all servers. Once made, it never changes.</summary>
    public static string GetUserUniqueId()
    {
        var store = RunningGame.Current.Store;
        var saved = store.Get(UniqueIdKey, "");
        if (saved.Length >= ShortestUniqueId) return saved;

        var id = CallStaticString("getUniqueId") is { Length: > 0 } given ? given : RandomNumberGenerator.GetHexString(32, lowercase: true);
        store.Set(UniqueIdKey, id);
        return id;
    }

    /// <summary>2 is group B, anything else group A.</summary>
    public static int GetAbTestConfigType() => CallStaticInt("GetAbTestConfigType");
    public static void SetAbTestConfigType(int type) => CallStatic("SetAbTestConfigType", type);
    public static void SetAbTestGameMode(string mode) => CallStatic("SetAbTestGameMode", mode);
    public static void SetLevel(int levelNumber) => CallStatic("SetLevel", levelNumber);

    /// <summary>By id; <see cref="AdjustEventTable"/> knows them.</summary>
    public static void SendAdjustEvent(string id) => CallStatic("SetAdjustEvent", id);
    public static void SetAdjustEea(bool isInside) => CallStatic("SetAdjustEEA", isInside ? 1 : 0);

    public static void SetConsent(bool accepted)
    {
        Device.Ads.SetConsent(accepted);
        CallStatic("SetPolicyResult", accepted ? 1 : 0);
    }

    /// <summary>A value of the remote configuration; empty until that is there.</summary>
    public static string GetOnlineParam(string key) => ServiceSdkManager.Instance.GetRemoteString(key);

    public static void LogLevelStart(int level, int kind) => ServiceSdkManager.Instance.LogLevelUp(level);

    /// <summary>Won is 1, lost is 0. Whoever quits (2) is not counted.</summary>
    public static void LogLevelUp(int level, int outcome)
    {
        if (outcome == 1) ServiceSdkManager.Instance.LogLevelUpWin(level);
        else if (outcome == 0) ServiceSdkManager.Instance.LogLevelUpFail(level);
    }
}
