using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Services;

/// <summary>
/// Controls the ad service: keeps one interstitial (full-screen advert), one video and one banner loaded, and handles their notices.
/// Other classes decide when an advert is shown.
/// </summary>
public sealed class AdMediationWrapper
{
    readonly IAdSdk sdk = RunningGame.Provided<IHostDevice>().Ads;
    readonly AdAccount account = AdAccount.Load();
    readonly LoadedAd interstitial, rewarded;
    readonly AdUnit banner;
    bool isInitialized, isBannerLoaded, isRewardDue;

    public AdMediationWrapper()
    {
        interstitial = new(sdk, new(AdFormatName.Interstitial, account.InterstitialUnit));
        rewarded = new(sdk, new(AdFormatName.RewardedVideo, account.RewardedUnit));
        banner = new(AdFormatName.Banner, account.BannerUnit);
    }

    public static AdMediationWrapper Instance => RunningGame.Get<AdMediationWrapper>();

    public void Init() => sdk.Init(account.SdkKey, OnSdkInitialized);

    void OnSdkInitialized(bool isInsideEea)
    {
        NativeSdkBridge.SetAdjustEea(isInsideEea);
        NativeSdkBridge.AdSdkReadyState = 1;
        isInitialized = true;
    }

    /// <summary>Starts the first loads. The banner stays hidden.</summary>
    public void SetupAdFormats()
    {
        sdk.NoticeReceived += OnNoticeReceived;
        interstitial.Load();
        rewarded.Load();
        sdk.CreateBanner(banner);
    }

    void OnNoticeReceived(AdNotice notice)
    {
        if (notice.Kind == AdNoticeKind.RevenuePaid) OnAdRevenuePaid(notice);
        switch (notice.Unit.Format)
        {
            case AdFormatName.Interstitial:
                interstitial.OnNotice(notice.Kind);
                if (notice.Kind == AdNoticeKind.Displayed) GameInterfaceManager.Instance.ChaPing_Num_Add("");
                break;
            case AdFormatName.RewardedVideo:
                rewarded.OnNotice(notice.Kind);
                if (notice.Kind == AdNoticeKind.RewardReceived) OnReward();
                break;
            case AdFormatName.Banner when notice.Kind is AdNoticeKind.Loaded or AdNoticeKind.LoadFailed:
                isBannerLoaded = notice.Kind == AdNoticeKind.Loaded;
                break;
        }
    }

    /// <summary>Grants one reward for each video shown, even if the service reports the reward several times.</summary>
    void OnReward()
    {
        if (!isRewardDue) return;
        isRewardDue = false;
        GameInterfaceManager.Instance.ShowVideo_Num_Add("");
        GameInterfaceManager.Instance.PlayVideoComplete("true");
    }

    void OnAdRevenuePaid(AdNotice notice)
    {
        NativeSdkBridge.ReportAdRevenue(notice.Revenue, notice.Network, notice.Unit.Id, notice.Placement);
        ServiceSdkManager.Instance.LogAdImpression(
            account.Platform, notice.Network, $"{notice.Unit.Format}", notice.Placement, "USD", notice.Revenue);
    }

    /// <summary>Shows an interstitial if one is loaded. The trigger isn't used, because all interstitials are alike.</summary>
    public void ShowInterstitial(string trigger)
    {
        if (!isInitialized) return;
        if (!interstitial.IsReady)
        {
            interstitial.Load();
            return;
        }
        interstitial.Show();
        AdAnalytics.TrackAdStarted(VideoPlacement.insert_screen);
    }

    /// <summary>Returns whether a video is loaded. All placements share the same video.</summary>
    public bool IsRewardedReady(string placement) => isInitialized && rewarded.IsReady;

    public void ShowRewarded(string placement)
    {
        if (!IsRewardedReady(placement)) return;
        isRewardDue = true;
        rewarded.Show();
    }

    public bool IsBannerReady() => isInitialized && isBannerLoaded;

    public void ShowBanner()
    {
        if (isInitialized) sdk.ShowBanner(banner);
    }

    public void HideBanner()
    {
        if (isInitialized) sdk.HideBanner(banner);
    }

    /// <summary>Height of the banner in pixels, plus one half, so that cutting off the fraction rounds to the nearest pixel.</summary>
    public float GetBannerHeightPixels() => sdk.BannerHeight * sdk.PixelsPerPoint + .5f;
}
