using System.Globalization;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Takes what the phone has to say. Its messages have a name and one text each.</summary>
public sealed partial class GameInterfaceManager
{
    public static GameInterfaceManager Instance => RunningGame.Get<GameInterfaceManager>();

    /// <summary>Whether a player who has won nothing yet goes straight into the first level.</summary>
    public bool EntersFirstLevel { get; private set; } = true;

    /// <summary>A text that can't be read spoils its own message, not the next one.</summary>
    public void Receive(string message, string text)
    {
        try { Take(message, text); }
        catch (Exception error) { Log.Error($"{message}:{error.Message}"); }
    }

    void Take(string message, string text)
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

            // the player's account, and what older servers keep of it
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

            // sent all the same, and nobody wants to know
            case "BuyCoinsOk_IOS_CallBack" or "UpdateRankScore" or "UpdateProgress" or "ShowSplashAd": break;
            default: Log.Error($"Nobody takes the message {message}."); break;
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
        if (text.Split('|') is [var item, var currency, var price, var transaction]) ServiceSdkManager.Instance.LogPurchase(item, currency, NumberOr0(price), transaction);
    }

    /// <summary>"platform|source|format|unit|currency|value"</summary>
    static void TrackAdRevenue(string text)
    {
        if (text.Split('|') is [var platform, var source, var format, var unit, var currency, var value])
            ServiceSdkManager.Instance.LogAdImpression(platform, source, format, unit, currency, NumberOr0(value));
    }

    static double NumberOr0(string text) => double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
