namespace Cubegrove.Game.App.Look;

/// <summary>On or off, with a symbol above and a caption below.</summary>
public sealed class Switch : Button
{
    readonly Picture track = Picture("ui/switch-on"), knob = Picture("ui/knob");

    public Switch(string say, string icon) : base("ui/plate-cream")
    {
        Add(Column(Picture(icon), track.With(knob), Text(say, Small).Wide()).Gap(Small).Wide());
        On = true;
    }

    public bool On
    {
        get => knob.Anchor.X == 1;
        set
        {
            track.Image = value ? "ui/switch-on" : "ui/switch-off";
            knob.At(value ? Right : Left, over: 3);
        }
    }
}
