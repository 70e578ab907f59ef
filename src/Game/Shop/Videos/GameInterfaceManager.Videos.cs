using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Plays rewarded videos. When a video ends, the <see cref="VideoOffer"/> that has started it gives the reward.</summary>
partial class GameInterfaceManager
{
    /// <summary>Placement of the current or next video. The phone doesn't send it back at the end of the video.</summary>
    VideoPlacement pendingPlacement = VideoPlacement.autoMax;

    public VideoPlacement GetPendingPlacement() => pendingPlacement;
    public void SetPendingPlacement(VideoPlacement placement) => pendingPlacement = placement;

    /// <summary>Plays a video for the placement that was set by <see cref="SetPendingPlacement"/>.</summary>
    public void PlayRewardedVideo(string adPlacementName)
    {
        AdAnalytics.TrackAdButtonClicked(pendingPlacement);
        if (!NativeSdkBridge.IsVideoReady(adPlacementName))
        {
            PanelHelper.ShowPanel<NoAdsTipWindow>();
            return;
        }
        NativeSdkBridge.ShowVideo(adPlacementName);
        AdAnalytics.TrackAdStarted(pendingPlacement);
    }

    /// <summary>
    /// Called at the end of a video. <paramref name="text"/> is "true" if it was watched to the end, and "false" if it was interrupted.
    /// </summary>
    public void PlayVideoComplete(string text)
    {
        if (text == "true") OnRewardedVideoCompleted();
        else if (text == "false") AdAnalytics.TrackAdEnded(pendingPlacement, completed: false);
    }

    void OnRewardedVideoCompleted()
    {
        var watched = pendingPlacement;
        AdsPlayManager.Instance.CountPlayed(watched);
        foreach (var offer in RunningGame.Current.Screen.All<VideoOffer>().ToArray()) offer.Reward(watched);
        if (watched is VideoPlacement.gift_box_game or VideoPlacement.coin_in_game) InsertScreenPlayManager.Instance.VideoWatched = true;
        AdAnalytics.TrackAdEnded(watched, completed: true);
    }

    /// <summary>Called when a rewarded video was watched to the end.</summary>
    public void ShowVideo_Num_Add(string network) => Managers.Notify<IAdvertListener>(manager => manager.OnVideoWatched(network));

    /// <summary>Called when an interstitial advert was shown.</summary>
    public void ChaPing_Num_Add(string text)
    {
        Managers.Notify<IAdvertListener>(static manager => manager.OnInterstitialShown());
        AdAnalytics.TrackAdEnded(VideoPlacement.insert_screen, completed: true);
    }
}
