using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Lets a window offer a reward for watching a video. The reward is given once per video, and only while the window is open.
/// Also reports to analytics when the offer is shown, tapped and watched.
/// </summary>
public sealed class VideoOffer(VideoPlacement placement, string adName) : Behaviour
{
    bool isOffered, isWatching;

    /// <summary>Raised when the video has ended. The listener gives the whole reward at once, and shows it afterwards.</summary>
    public event Action? Rewarded;

    /// <summary>
    /// Attribution events, if the offer has any: its button appeared, the button was tapped, the video was watched to the end.
    /// </summary>
    public string? Offered { get; init; }
    /// <inheritdoc cref="Offered"/>
    public string? Tapped { get; init; }
    /// <inheritdoc cref="Offered"/>
    public string? Watched { get; init; }

    /// <summary>If true, <see cref="AdsPlayManager"/> doesn't limit this offer, because the window has its own limits.</summary>
    public bool HasOwnLimit { get; init; }

    /// <summary>True if the player may watch a video here now, and one is loaded.</summary>
    public bool IsReady => HasOwnLimit
        ? CampaignConfigManager.Instance.IsAdLevelReached() && NativeSdkBridge.IsVideoReady(adName)
        : IsReadyFor(placement, adName);

    /// <summary>The same check without an offer, for buttons that open the window with the offer.</summary>
    public static bool IsReadyFor(VideoPlacement placement, string adName) =>
        AdsPlayManager.Instance.CanPlayAd(placement) && NativeSdkBridge.IsVideoReady(adName);

    /// <summary>Shows the button if the window wants that and a video is ready. Reports each time the button appears.</summary>
    public void Offer(Node button, bool isWanted = true)
    {
        var wasOffered = isOffered;
        button.Active = isOffered = isWanted && IsReady;
        if (isOffered && !wasOffered) ReportOffered();
    }

    /// <summary>Reports that a video is offered, for windows that show the button themselves.</summary>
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
        // an offer whose video was skipped must not get the reward of this one
        foreach (var offer in RunningGame.Current.Screen.All<VideoOffer>()) offer.isWatching = offer == this;
        GameInterfaceManager.Instance.SetPendingPlacement(placement);
        GameInterfaceManager.Instance.PlayRewardedVideo(adName);
    }

    /// <summary>Called when a video was watched to its end.</summary>
    internal void Reward(VideoPlacement watched)
    {
        if (!isWatching || watched != placement) return;
        isWatching = false;
        Report(Watched);
        Rewarded?.Invoke();
    }

    protected override void OnHidden() => isOffered = isWatching = false;
}
