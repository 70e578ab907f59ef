using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>The road of a rewarded video: a window says what for, the video runs, and that window's reward is due.</summary>
partial class GameInterfaceManager
{
    VideoPlacement pendingPlacement = VideoPlacement.autoMax;

    public VideoPlacement GetPendingPlacement() => pendingPlacement;
    public void SetPendingPlacement(VideoPlacement placement) => pendingPlacement = placement;

    /// <summary>The window has set what the video is for.</summary>
    public void PlayRewardedVideo(string adPlacementName)
    {
        if (AdMediationWrapper.Instance.IsVideoRunning) return;
        AdAnalytics.TrackAdButtonClicked(pendingPlacement);
        if (!NativeSdkBridge.IsVideoReady(adPlacementName)) 
        {
            PanelHelper.ShowPanel<NoAdsTipWindow>();
            return;
        }
        NativeSdkBridge.ShowVideo(adPlacementName);
        AdAnalytics.TrackAdStarted(pendingPlacement);
    }

    /// <summary>"true" for a video that was watched to its end, "false" for one that was broken off.</summary>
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

    /// <summary>A video was watched.</summary>
    public void ShowVideo_Num_Add(string network) => Managers.Tell<IFollowsAdverts>(manager => manager.OnVideoWatched(network));

    /// <summary>An interstitial was shown.</summary>
    public void ChaPing_Num_Add(string text)
    {
        Managers.Tell<IFollowsAdverts>(static manager => manager.OnInterstitialShown());
        AdAnalytics.TrackAdEnded(VideoPlacement.insert_screen, completed: true);
    }
}
