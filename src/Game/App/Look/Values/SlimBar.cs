namespace Cubegrove.Game.App.Look;

/// <summary>Slim progress bar below a small picture. Hidden at 0, where it would look like a label without text.</summary>
public sealed class SlimBar : Picture
{
    const float TotalWidth = 76, Rim = 6;

    readonly Picture fill = new("ui/slim-bar-fill") { Width = 0, Tall = true, Anchor = default };
    float shown;

    public SlimBar() : base("ui/slim-bar")
    {
        (Width, Height, Active) = (TotalWidth, 16, false);
        Add(fill);
    }

    /// <summary>Shows a value from 0 to 1; larger values count as 1. Increases are animated, decreases are not.</summary>
    public void Show(float part)
    {
        part = Math.Min(part, 1);
        Active = part > 0;
        if (part == shown) return;
        var (width, grows) = (part * (TotalWidth - Rim), part > shown);
        shown = part;
        fill.KillTweens();
        if (grows) Tween.To(fill, .2f, float.Lerp, () => fill.Width, wide => fill.Width = wide, width).Ease(Ease.OutSine);
        else fill.Width = width;
    }
}
