using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Offers extra moves in the next attempt for watching a video. Shown after three consecutive losses.</summary>
public sealed partial class FreeBoosterWindow : WindowBase
{
    readonly VideoOffer video = new(VideoPlacement.fail_3_ads, "tryagain")
    {
        Tapped = "2_fail3time_ad_click", Watched = "2_fail3time_ad_imp",
    };
    Action? onReward, onDeclined;

    /// <summary>Sets the callbacks for a watched video and for a declined offer. Only one of them is called, and only once.</summary>
    public void SetCallbacks(Action reward, Action close) => (onReward, onDeclined) = (reward, close);

    protected override void OnCreated()
    {
        Attach(video).Rewarded += () => CloseAndCall(onReward);
        mButtonAds.OnTap(video.Watch);
        video.ReportOffered();
    }

    protected override void OnShown() => AdjustEventTable.TrackEvent("2_fail3time_button_imp");

    protected override void OnClose()
    {
        PlayClick();
        CloseAndCall(onDeclined);
    }

    void CloseAndCall(Action? call)
    {
        (onReward, onDeclined) = (null, null);
        Close();
        call?.Invoke();
    }
}
