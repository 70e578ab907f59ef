namespace Cubegrove.Game.App.Look;

/// <summary>Switch with an icon above and a caption below. A tap does not change it: the window has to set <see cref="On"/>.</summary>
public sealed class Switch : Button
{
    const float Over = 3;

    readonly Picture track = Picture("ui/switch-on"), knob = Picture("ui/knob").At(Right, Over);

    public Switch(string say, string icon) : base("ui/plate-cream") =>
        Add(Column(Picture(icon), track.With(knob), Text(say, Small).Wide()).Gap(Small).Wide());

    public bool On
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            track.Image = value ? "ui/switch-on" : "ui/switch-off";
            Tween.To(this, Shown ? .1f : 0, float.Lerp, () => knob.Anchor.X, Slide, value ? 1 : 0);
        }
    } = true;

    void Slide(float side) => (knob.Anchor.X, knob.Position.X) = (side, (2 * side - 1) * Over);
}
