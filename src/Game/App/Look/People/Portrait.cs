namespace Cubegrove.Game.App.Look;

/// <summary>Picture of a player in a frame.</summary>
public sealed class Portrait : Button
{
    readonly Picture frame = new("portrait/frame") { Floats = true, Wide = true, Tall = true };

    public Portrait(Size size) : base("portrait/0")
    {
        Width = size switch { Huge => 140, Large => 100, _ => 64 };
        Add(frame);
    }

    /// <summary>Shows one of the nine characters, 0 to 8.</summary>
    public void Show(int character, bool golden = false) =>
        (Image, frame.Image) = ($"portrait/{character}", golden ? "portrait/frame-gold" : "portrait/frame");
}
