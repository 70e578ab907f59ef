using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>Animations that show and hide panels.</summary>
partial class GameUtils
{
    internal const float Darkness = .8f;
    const float FadeOutSeconds = .2f;

    /// <summary>Shows a panel with a short bounce, while the backdrop darkens the game behind it.</summary>
    public static void ShowPop(Node panel, Node? backdrop, float darkness)
    {
        Show(panel);
        new Sequence(panel)
            .Append(panel.ScaleTo(1.02f, .12f))
            .Append(panel.ScaleTo(.99f, .09f))
            .Append(panel.ScaleTo(1, .06f));
        if (backdrop == null) return;
        backdrop.KillTweens();
        backdrop.Alpha = Look.Darkness.Inherited;
        backdrop.FadeTo(darkness, .3f);
    }

    /// <summary>Moves a node from an offset to its own position, slightly beyond it and back.</summary>
    public static void SlideIn(Node thing, Vector2 from, float delay)
    {
        const float seconds = .5f;
        thing.KillTweens();
        (thing.Position, thing.Alpha) = (from, 0);           // invisible during the delay, because the offset may be within the screen
        thing.MoveTo(default, seconds).Ease(Ease.OutBackBy(.6f)).Delay(delay);
        thing.FadeTo(1, seconds / 5).Delay(delay);
    }

    /// <summary>Lets nodes pop up one after the other.</summary>
    public static void Reveal(params ReadOnlySpan<Node> things)
    {
        var delay = 0f;
        foreach (var thing in things)
        {
            thing.KillTweens();
            thing.Scale = default;
            thing.ScaleTo(1, .4f).Ease(Ease.OutBack).Delay(delay);
            delay += .1f;
        }
    }

    /// <summary>Shows a panel and resets the changes of <see cref="HideFade"/>.</summary>
    internal static void Show(Node panel)
    {
        panel.KillTweens();
        (panel.Active, panel.IgnoresTaps, panel.Scale, panel.Alpha) = (true, false, Vector2.One, 1);
    }

    /// <summary>Fades a panel out and blocks its taps. Hides it after 0.2 seconds and calls <paramref name="then"/>.</summary>
    public static void HideFade(Node panel, Node backdrop, Action then, bool shrinks)
    {
        panel.KillTweens();
        panel.IgnoresTaps = true;
        if (shrinks) panel.ScaleTo(.6f, FadeOutSeconds);
        panel.FadeTo(0, FadeOutSeconds);
        backdrop.KillTweens();
        backdrop.FadeTo(0, FadeOutSeconds);
        panel.Attach(new DelayedHide(FadeOutSeconds, then));
    }
}
