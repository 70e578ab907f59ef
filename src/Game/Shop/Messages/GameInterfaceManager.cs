using System.Globalization;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Handles the messages that the phone sends to the game. Each message has a name and a text.</summary>
public sealed partial class GameInterfaceManager
{
    public static GameInterfaceManager Instance => RunningGame.Get<GameInterfaceManager>();

    /// <summary>True if a player who hasn't won a level yet starts directly in the first level.</summary>
    public bool EntersFirstLevel { get; private set; } = true;

    /// <summary>Handles one message. If its text is invalid, the error is logged, and later messages aren't affected.</summary>
    public void Receive(string message, string text)
    {
        try { Handle(message, text); }
        catch (Exception error) { Log.Error($"{message}:{error.Message}"); }
    }

    void Handle(string message, string text)
    {
        switch (message)
        {
            // purchases
            case "BuyCoinsOk_CallBack": BuyCoinsOk_CallBack(text); break;
            case "BuyCoinsVerify": BuyCoinsVerify(text); break;
            case "BuyCoinsVerify2": BuyCoinsVerify2(text); break;
            case "BuyCoinsCancel": BuyCoinsCancel(); break;
            case "BuyCoinsError": BuyCoinsError(text); break;
            case "RestoreBuyOk": RestoreBuyOk(); break;
            case "SetCommodityInfo": IapProductCatalog.Instance.SetCommodityInfo(text); break;

            // adverts
            case "PlayVideoComplete": PlayVideoComplete(text); break;
            case "ShowVideo_Num_Add": ShowVideo_Num_Add(text); break;
            case "ChaPing_Num_Add": ChaPing_Num_Add(text); break;

            // the player's account and its data on older servers
            case "UserLogInSuccess": UserLogInSuccess(text); break;
            case "AddUser": AddUser(); break;
            case "RefreshProgress": RefreshProgress(text); break;
            case "UpdateCoins": UpdateCoins(text); break;
            case "UpdatePropsCount": UpdatePropsCount(text); break;
            case "FaceBookPrize_CallBack": PanelHelper.GetPanel<FaceBookPrizeWindow>()?.Claim(); break;
            case "DontEnterFirstLv": EntersFirstLevel = false; break;

            // services
            case "SetCrashCustomKey": SetCrashCustomKey(text); break;
            case "TrackInAppPurchaseEvent": TrackInAppPurchaseEvent(text); break;
            case "TrackAdRevenue": TrackAdRevenue(text); break;
            case "ShowFullScreenAdSuccess": AdjustEventTable.TrackOnce("1_splash_show_act", "1_splash_show_act"); break;

            // known messages that need no handling
            case "BuyCoinsOk_IOS_CallBack" or "UpdateRankScore" or "UpdateProgress" or "ShowSplashAd": break;
            default: Log.Error($"Unknown message: {message}"); break;
        }
    }

    /// <summary>"key|value"</summary>
    static void SetCrashCustomKey(string text)
    {
        if (text.Split('|') is [var key, var value]) ServiceSdkManager.Instance.SetCrashKey(key, value);
    }

    /// <summary>"item|currency|price|transaction"</summary>
    static void TrackInAppPurchaseEvent(string text)
    {
        if (text.Split('|') is [var item, var currency, var price, var transaction])
            ServiceSdkManager.Instance.LogPurchase(item, currency, NumberOr0(price), transaction);
    }

    /// <summary>"platform|source|format|unit|currency|value"</summary>
    static void TrackAdRevenue(string text)
    {
        if (text.Split('|') is [var platform, var source, var format, var unit, var currency, var value])
            ServiceSdkManager.Instance.LogAdImpression(platform, source, format, unit, currency, NumberOr0(value));
    }

    static double NumberOr0(string text) => double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
