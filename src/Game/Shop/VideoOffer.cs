using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// What a window gives for a video: once for each video, and only while the window is open. While a video runs, no second one starts;
/// one that was broken off can be watched again.
/// </summary>
public sealed class VideoOffer(VideoPlacement placement, string adName) : Behaviour
{
    bool isWatching;

    public event Action? Rewarded;

    /// <summary>The player may be offered one here, and one is there.</summary>
    public bool IsReady => AdsPlayManager.Instance.CanPlayAd(placement) && NativeSdkBridge.IsVideoReady(adName);

    public void Watch()
    {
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
        Rewarded?.Invoke();
    }

    protected override void OnHidden() => isWatching = false;
}
