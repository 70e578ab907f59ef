using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// What a window gives for a video: once for each video, and only while the window is open. While a video runs, no second one starts;
/// one that was broken off can be watched again. It reports itself.
/// </summary>
public sealed class VideoOffer(VideoPlacement placement, string adName) : Behaviour
{
    bool isOffered, isWatching;

    public event Action? Rewarded;

    /// <summary>Events of the attribution service, for offers that it counts: the button appeared, it was tapped, the video was watched to its end.</summary>
    public string? Offered { get; init; }
    /// <inheritdoc cref="Offered"/>
    public string? Tapped { get; init; }
    /// <inheritdoc cref="Offered"/>
    public string? Watched { get; init; }

    /// <summary>Whoever offers it knows by itself how often that may be, and from which level on.</summary>
    public bool HasOwnLimit { get; init; }

    /// <summary>The player may be offered one here, and one is there.</summary>
    public bool IsReady => HasOwnLimit ? CampaignConfigManager.Instance.IsAdLevelReached() && NativeSdkBridge.IsVideoReady(adName) : IsReadyFor(placement, adName);

    /// <summary>For those that only lead to an offer.</summary>
    public static bool IsReadyFor(VideoPlacement placement, string adName) => AdsPlayManager.Instance.CanPlayAd(placement) && NativeSdkBridge.IsVideoReady(adName);

    /// <summary>Its button is there while the window wants it and a video is ready. Each time it appears counts.</summary>
    public void Offer(Node button, bool isWanted = true)
    {
        var wasOffered = isOffered;
        button.Active = isOffered = isWanted && IsReady;
        if (isOffered && !wasOffered) ReportOffered();
    }

    /// <summary>Reports that a video is offered, for a button that comes in a way of its own.</summary>
    public void ReportOffered()
    {
        Report(Offered);
        AdAnalytics.TrackAdButtonShown(placement);
    }

    static void Report(string? name)
    {
        if (name != null) AdjustEventTable.Track(name);
    }

    public void Watch()
    {
        Report(Tapped);
        if (AdMediationWrapper.Instance.IsVideoRunning) return;
        isWatching = true;
        GameInterfaceManager.Instance.SetPendingPlacement(placement);
        GameInterfaceManager.Instance.PlayRewardedVideo(adName);
    }

    /// <summary>A video was watched to its end.</summary>
    internal void Reward(VideoPlacement watched)
    {
        if (!isWatching || watched != placement) return;
        isWatching = false;
        Report(Watched);
        Rewarded?.Invoke();
    }

    protected override void OnHidden() => isOffered = isWatching = false;
}
