namespace Cubegrove.Game.Services;

/// <summary>The service that finds adverts and shows them. An ad unit is one place for them: it holds one advert at a time.</summary>
public interface IAdSdk
{
    /// <summary>What became of an advert, told in a later step than the call that caused it.</summary>
    event Action<AdNotice>? Told;

    /// <summary>The answer says whether the player lives where consent is asked for (GDPR).</summary>
    void Init(string key, Action<bool> initialised);
    void SetConsent(bool given);

    void Load(AdUnit unit);
    bool IsReady(AdUnit unit);
    /// <summary>The advert covers the game, which stands still until it is closed.</summary>
    void Show(AdUnit unit);

    /// <summary>Makes a banner for the bottom of the screen, in the middle and on black. It is hidden and loads by itself.</summary>
    void CreateBanner(AdUnit unit);
    void ShowBanner(AdUnit unit);
    void HideBanner(AdUnit unit);
    /// <summary>For the full width of the screen, in points.</summary>
    float BannerHeight { get; }
    float PixelsPerPoint { get; }

    void ShowDebugger();
}

/// <summary>Reports carry these names.</summary>
public enum AdFormatName { Interstitial, RewardedVideo, Banner }

public readonly record struct AdUnit(AdFormatName Format, string Id);

public enum AdNoticeKind { Loaded, LoadFailed, Displayed, DisplayFailed, Clicked, RevenuePaid, RewardReceived, Hidden }

/// <summary>Network, placement and revenue (in dollars) are those of the advert that was shown.</summary>
public readonly record struct AdNotice(AdNoticeKind Kind, AdUnit Unit, string Network = "", string Placement = "", double Revenue = 0);
