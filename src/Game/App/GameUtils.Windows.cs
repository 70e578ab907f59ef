using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>How panels come and go.</summary>
partial class GameUtils
{
    const float Darkness = .8f, WayOut = .2f;

    /// <summary>The panel gives a little jump while the game behind it darkens.</summary>
    public static void ShowPop(Node panel, Node? backdrop = null)
    {
        Show(panel);
        new Sequence(panel).Append(panel.ScaleTo(1.02f, .12f)).Append(panel.ScaleTo(.99f, .09f)).Append(panel.ScaleTo(1, .06f));
        if (backdrop == null) return;
        backdrop.KillTweens();
        backdrop.Alpha = 0;
        backdrop.FadeTo(Darkness, .3f);
    }

    /// <summary>As it was before it was sent away.</summary>
    internal static void Show(Node panel)
    {
        panel.KillTweens();
        (panel.Active, panel.IsNumb, panel.Scale, panel.Alpha) = (true, false, Vector2.One, 1);
    }

    /// <summary>The panel shrinks away and takes no more taps. The call comes after 0.2 seconds, whatever has happened to the panel by then.</summary>
    public static void HideFade(Node panel, Node? backdrop = null, Action? then = null)
    {
        panel.KillTweens();
        panel.IsNumb = true;
        panel.ScaleTo(.6f, WayOut);
        panel.FadeTo(0, WayOut);
        backdrop?.KillTweens();
        backdrop?.FadeTo(0, WayOut);
        panel.Attach(new Leaving(WayOut, then));
    }
}
