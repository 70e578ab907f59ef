using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Map;

/// <summary>
/// Builds the large play button of the home screen, and animates it after a win. Also used by the clearance event.
/// </summary>
static class PlayButton
{
    const float CaptionDelay = .3f;

    public static TextButton New()
    {
        var button = Button(Green, size: Huge);
        (button.Width, button.Caption.Lines) = (330, 1);
        return button;
    }

    /// <summary>Animates the button after a win. Calls <paramref name="updateCaption"/> when the caption should change.</summary>
    public static void AnimateProgress(this TextButton button, Action updateCaption)
    {
        button.ScaleTo(1.12f, .12f).Then(() => button.ScaleTo(1, .25f).Ease(Ease.OutBack));
        button.After(CaptionDelay, () =>
        {
            var overlay = Overlay();
            button.Add(overlay.With(new Effect("play-burst")));
            overlay.Destroy(after: 2);
            PlayClick();
            ShakeManager.Instance.Shake();
            updateCaption();
        });
    }
}
