using Cubegrove.Game.Board;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>The player has given a level up. It may begin again.</summary>
public sealed class ReplayWindow() : RetryWindow("")
{
    readonly VideoOffer video = new(VideoPlacement.replay_prop, "tryagain");

    protected override VideoOffer Video => video;
    protected override VideoPlacement Placement => VideoPlacement.replay_prop;

    protected override void OnShown()
    {
        AdjustEventTable.TrackMoment("replay_shown");
        base.OnShown();
        ShowLevel(Level, mTextTitle);
    }

    protected override void ShowGoals(IEnumerable<LevelTarget> goals) => mTargets.Show(goals);

    protected override void OnVideoOffered()
    {
        AdjustEventTable.TrackEvent("2_playagain_video_button_imp");
        base.OnVideoOffered();
    }

    protected override void OnAdsClicked()
    {
        AdjustEventTable.TrackEvent("2_playagain_video_ad_click");
        base.OnAdsClicked();
    }

    protected override void OnVideoRewarded()
    {
        AdjustEventTable.TrackEvent("2_playagain_video_ad_imp");
        base.OnVideoRewarded();
    }
}
