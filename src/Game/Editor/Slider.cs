namespace Cubegrove.Game.Editor;

/// <summary>Slider for a value from 0 to 1.</summary>
public sealed class Slider : Picture, ITappable, IDraggable
{
    readonly Picture knob = new("ui/knob") { Height = 44, Floats = true, Anchor = new(0, .5f) };

    public event Action<float>? Changed;

    public Slider() : base("ui/slim-bar")
    {
        (Wide, Height) = (true, 30);
        Add(knob);
    }

    public override bool ReceivesPointer => true;

    /// <summary>Moves the knob. Raises Changed, even if the value stays the same.</summary>
    public float Value
    {
        set
        {
            knob.Anchor.X = value;
            Changed?.Invoke(value);
        }
    }

    void ITappable.OnDown(Finger finger) => Follow(finger);
    void IDraggable.OnDrag(Finger finger) => Follow(finger);

    void Follow(Finger finger) => Value = Math.Clamp((finger.Position.X - OnStage.X) / Box.Width + .5f, 0, 1);
}
