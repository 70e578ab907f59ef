namespace Cubegrove.Game.Services;

/// <summary>Videos, interstitials and the banner.</summary>
partial class NativeSdkBridge
{
    /// <summary>1 once the ad service has started, -1 before. Loading the game waits for it.</summary>
    public static int AdSdkReadyState
    {
        get => Mine.AdSdkReadyState;
        internal set => Mine.AdSdkReadyState = value;
    }

    public static bool IsAdsRemoved() => PlayerFacts.IsAdsRemoved;

    public static bool IsVideoReady(string placement) => AdMediationWrapper.Instance.IsRewardedReady(placement);
    public static void ShowVideo(string placement) => AdMediationWrapper.Instance.ShowRewarded(placement);

    public static void ShowPauseInterstitial() => ShowInterstitial("pause");
    public static void ShowVictoryInterstitial() => ShowInterstitial("success");
    public static void ShowFailInterstitial() => ShowInterstitial("failed");

    static void ShowInterstitial(string trigger)
    {
        if (!IsAdsRemoved()) AdMediationWrapper.Instance.ShowInterstitial(trigger);
    }

    public static void HideHomeInterstitial() => CallStatic("HideHomeShowInterstitial");
    public static void ShowMediationDebugger() => Device.Ads.ShowDebugger();
    public static void ReportAdRevenue(double revenue, string network, string unit, string placement) =>
        CallStatic("SetRevenueForAd", revenue, network, unit, placement);

    /// <summary>True if a banner may be shown. Windows then leave room for it.</summary>
    public static bool BannerAllowed => Mine.BannerAllowed;

    public static void RefreshBannerState()
    {
        var (unlockLevel, level) = (MiscConfigManager.GetBannerUnlockLevel(), PlayerFacts.CurrentLevelIndex);
        var (isReady, isEnabled) = (AdMediationWrapper.Instance.IsBannerReady(), MiscConfigManager.IsBannerEnabled());
        Mine.BannerAllowed = level >= unlockLevel && !IsAdsRemoved() && isReady && isEnabled;
        Log.InEditor($"刷新广告条状态 {IsAdsRemoved()} 关控{unlockLevel} {level >= unlockLevel} {isReady} {isEnabled} ");
    }

    /// <summary>Height of the banner in the units in which the game's layout is measured.</summary>
    public static float BannerHeight => GetBannerPixelHeight() / RunningGame.Current.Screen.PixelsPerUnit;
    public static int GetBannerPixelHeight() => (int)AdMediationWrapper.Instance.GetBannerHeightPixels();

    public static bool IsBannerShown => Mine.IsBannerShown;

    /// <summary>Number of objects that keep the banner hidden, as a negative number; 0 if there are none.</summary>
    public static int BannerHoldCount => -Mine.BannerHolders.Count;

    /// <summary>Hides the banner, and keeps it hidden until the holder releases it. Holding it twice counts once.</summary>
    public static void HoldBanner(object holder)
    {
        Mine.BannerHolders.Add(holder);
        HideBanner();
    }

    /// <summary>Removes a holder. The banner then stays hidden until <see cref="ShowBanner"/> is called.</summary>
    public static void ReleaseBanner(object holder) => Mine.BannerHolders.Remove(holder);
    /// <summary>Removes all holders. Called when a new scene begins.</summary>
    public static void ReleaseBanner() => Mine.BannerHolders.Clear();

    /// <summary>Shows the banner, unless an object keeps it hidden or the player has removed adverts.</summary>
    public static void ShowBanner()
    {
        if (IsAdsRemoved() || BannerHoldCount < 0) return;
        AdMediationWrapper.Instance.ShowBanner();
        Mine.IsBannerShown = AdMediationWrapper.Instance.IsBannerReady();
    }

    public static void HideBanner()
    {
        AdMediationWrapper.Instance.HideBanner();
        Mine.IsBannerShown = false;
    }
}
