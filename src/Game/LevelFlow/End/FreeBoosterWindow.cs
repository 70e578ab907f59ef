using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>After many losses: more moves in the next try, for a video.</summary>
public sealed partial class FreeBoosterWindow : WindowBase
{
    readonly VideoOffer video = new(VideoPlacement.fail_3_ads, "tryagain") { Tapped = "2_fail3time_ad_click", Watched = "2_fail3time_ad_imp" };
    Action? onReward, onDeclined;

    /// <summary>One of the two is called, once.</summary>
    public void SetCallbacks(Action reward, Action close) => (onReward, onDeclined) = (reward, close);

    protected override void OnCreated()
    {
        Attach(video).Rewarded += () => Answer(onReward);
        mButtonAds.OnTap(video.Watch);
        video.ReportOffered();
    }

    protected override void OnShown() => AdjustEventTable.TrackEvent("2_fail3time_button_imp");

    protected override void OnClose()
    {
        PlayClick();
        Answer(onDeclined);
    }

    void Answer(Action? call)
    {
        (onReward, onDeclined) = (null, null);
        Close();
        call?.Invoke();
    }
}
