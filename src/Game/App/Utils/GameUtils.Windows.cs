using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>How panels come and go.</summary>
partial class GameUtils
{
    internal const float Darkness = .8f;
    const float WayOut = .2f;

    /// <summary>The panel gives a little jump while the game behind it darkens.</summary>
    public static void ShowPop(Node panel, Node? backdrop = null, float darkness = Darkness)
    {
        Show(panel);
        new Sequence(panel).Append(panel.ScaleTo(1.02f, .12f)).Append(panel.ScaleTo(.99f, .09f)).Append(panel.ScaleTo(1, .06f));
        if (backdrop == null) return;
        backdrop.KillTweens();
        backdrop.Alpha = Look.Darkness.Inherited;
        backdrop.FadeTo(darkness, .3f);
    }

    /// <summary>Comes to its place from there, a little too far first.</summary>
    public static void SlideIn(Node thing, Vector2 from, float delay)
    {
        const float seconds = .5f;
        thing.KillTweens();
        (thing.Position, thing.Alpha) = (from, 0);           // until then it may wait where it can be seen
        thing.MoveTo(default, seconds).Ease(Ease.OutBackBy(.6f)).Delay(delay);
        thing.FadeTo(1, seconds / 5).Delay(delay);
    }

    /// <summary>One thing after the other pops up.</summary>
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

    /// <summary>Sets back what <see cref="HideFade"/> has done to a panel.</summary>
    internal static void Show(Node panel)
    {
        panel.KillTweens();
        (panel.Active, panel.IsNumb, panel.Scale, panel.Alpha) = (true, false, Vector2.One, 1);
    }

    /// <summary>The panel shrinks away, unless it fills the screen, and takes no more taps. The call comes after 0.2 seconds, whatever has happened to the panel by then.</summary>
    public static void HideFade(Node panel, Node? backdrop = null, Action? then = null, bool shrinks = true)
    {
        panel.KillTweens();
        panel.IsNumb = true;
        if (shrinks) panel.ScaleTo(.6f, WayOut);
        panel.FadeTo(0, WayOut);
        backdrop?.KillTweens();
        backdrop?.FadeTo(0, WayOut);
        panel.Attach(new Leaving(WayOut, then));
    }
}
