namespace Cubegrove.Game.App.Look;

/// <summary>How far something is, below its small picture. While nothing is done there is none: it would look like a label without its text.</summary>
public sealed class SlimBar : Picture
{
    const float Across = 76, Rim = 6;

    readonly Picture fill = new("ui/slim-bar-fill") { Width = 0, Tall = true, Anchor = default };
    float shown;

    public SlimBar() : base("ui/slim-bar")
    {
        (Width, Height, Active) = (Across, 16, false);
        Add(fill);
    }

    /// <summary>It grows before one's eyes; what begins anew is empty at once, and more than all is all.</summary>
    public void Show(float part)
    {
        part = Math.Min(part, 1);
        Active = part > 0;
        if (part == shown) return;
        var (width, grows) = (part * (Across - Rim), part > shown);
        shown = part;
        fill.KillTweens();
        if (grows) Tween.To(fill, .2f, float.Lerp, () => fill.Width, wide => fill.Width = wide, width).Ease(Ease.OutSine);
        else fill.Width = width;
    }
}
