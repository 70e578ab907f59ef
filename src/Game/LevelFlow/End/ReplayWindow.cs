using Cubegrove.Game.Board;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Shown after the player has quit a level. Offers to start the level again.</summary>
public sealed class ReplayWindow() : RetryWindow("")
{
    protected override VideoOffer Video { get; } =
        new(VideoPlacement.replay_prop, "tryagain") { Offered = "2_playagain_video_button_imp", Watched = "2_playagain_video_ad_imp" };

    protected override void OnShown()
    {
        AdjustEventTable.TrackMoment("replay_shown");
        base.OnShown();
        ShowLevel(Level, mTextTitle);
    }

    protected override void ShowGoals(IEnumerable<LevelTarget> goals) => mTargets.Show(goals);

    /// <summary>Reports the tap to analytics, even if the player has no life left and the video isn't played.</summary>
    protected override void OnAdsClicked()
    {
        AdjustEventTable.TrackEvent("2_playagain_video_ad_click");
        base.OnAdsClicked();
    }
}
