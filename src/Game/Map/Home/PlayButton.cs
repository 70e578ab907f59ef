using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Map;

/// <summary>
/// Builds the large play button, and animates it when the next level changes. Also used by events with levels of their own.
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

    /// <summary>Animates the button after progress, and calls <paramref name="updateCaption"/> meanwhile to change the caption.</summary>
    public static void AnimateProgress(this TextButton button, Action updateCaption)
    {
        button.ScaleTo(1.12f, .12f).Then(() => button.ScaleTo(1, .25f).Ease(Ease.OutBack));
        button.After(CaptionDelay, () =>
        {
            var sky = Sky();
            button.Add(sky.With(new Effect("play-burst")));
            sky.Destroy(after: 2);
            PlayClick();
            ShakeManager.Instance.Shake(ShakeKind.small, ShakeManager.Pause);
            updateCaption();
        });
    }
}
