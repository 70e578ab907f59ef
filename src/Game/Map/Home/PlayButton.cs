using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Map;

/// <summary>The large button into the next level, which an event may have, too.</summary>
static class PlayButton
{
    const float SaysAfter = .3f;

    public static TextButton New()
    {
        var button = Button(Green, size: Huge);
        (button.Width, button.Caption.Lines) = (330, 1);
        return button;
    }

    /// <summary>The way has gone on: it jumps for joy, and says where it leads now.</summary>
    public static void GoOn(this TextButton button, Action sayNext)
    {
        button.ScaleTo(1.12f, .12f).Then(() => button.ScaleTo(1, .25f).Ease(Ease.OutBack));
        button.After(SaysAfter, () =>
        {
            var sky = Sky();
            button.Add(sky.With(new Effect("play-burst")));
            sky.Destroy(after: 2);
            PlayClick();
            ShakeManager.Instance.Shake(ShakeKind.small, ShakeManager.Pause);
            sayNext();
        });
    }
}
