namespace Cubegrove.Game.Services;

/// <summary>Ad service. An ad unit is one placement for adverts and holds one loaded advert at a time.</summary>
public interface IAdSdk
{
    /// <summary>Raised when something happens to an advert, always in a later step than the call that caused it.</summary>
    event Action<AdNotice>? NoticeReceived;

    /// <summary>Starts the service. The callback receives true if the player lives where consent is required (GDPR).</summary>
    void Init(string key, Action<bool> initialised);
    void SetConsent(bool given);

    void Load(AdUnit unit);
    bool IsReady(AdUnit unit);
    /// <summary>Shows the loaded advert over the game, which is paused until the advert is closed.</summary>
    void Show(AdUnit unit);

    /// <summary>Creates a hidden banner at the bottom of the screen, centred on black. The banner loads its adverts by itself.</summary>
    void CreateBanner(AdUnit unit);
    void ShowBanner(AdUnit unit);
    void HideBanner(AdUnit unit);
    /// <summary>Height in points of a banner that is as wide as the screen.</summary>
    float BannerHeight { get; }
    float PixelsPerPoint { get; }

    void ShowDebugger();
}

/// <summary>Formats of adverts. Their names are part of the reports.</summary>
public enum AdFormatName { Interstitial, RewardedVideo, Banner }

public readonly record struct AdUnit(AdFormatName Format, string Id);

public enum AdNoticeKind { Loaded, LoadFailed, Displayed, DisplayFailed, Clicked, RevenuePaid, RewardReceived, Hidden }

/// <summary>Notice about an advert. Network, placement and revenue (in dollars) belong to the advert that was shown.</summary>
public readonly record struct AdNotice(AdNoticeKind Kind, AdUnit Unit, string Network = "", string Placement = "", double Revenue = 0);
