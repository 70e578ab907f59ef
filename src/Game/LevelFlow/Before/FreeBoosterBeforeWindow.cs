using Cubegrove.Game.Services;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Offers a free booster for watching a video before a level. The preview below this window plays the video.</summary>
public sealed partial class FreeBoosterBeforeWindow : WindowBase
{
    Action? onWatch, onNoThanks;

    public void SetCallbacks(Action watch, Action noThanks) => (onWatch, onNoThanks) = (watch, noThanks);

    protected override void OnCreated()
    {
        mButtonAds.OnTap(() => onWatch?.Invoke());
        mButtonNoThanks.Clicked += OnClose;
    }

    protected override void OnShown() => AdjustEventTable.TrackMoment("free_booster_shown");

    protected override void OnClose()
    {
        PlayClick();
        Close();
        onNoThanks?.Invoke();
    }
}
