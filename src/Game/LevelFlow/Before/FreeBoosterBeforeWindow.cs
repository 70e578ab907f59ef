using Cubegrove.Game.Services;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Before a level: a booster for a video. The preview beneath plays it, and closes this window with itself.</summary>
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
