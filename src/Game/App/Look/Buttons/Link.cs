namespace Cubegrove.Game.App.Look;

/// <summary>Underlined text that opens something when tapped.</summary>
public sealed class Link : Button
{
    const float Line = 2;

    /// <param name="paint">Colour of the background, or null for cream.</param>
    public Link(string say, Paint? paint) : base("ui/blank")
    {
        var underline = new Picture("ui/blank") { Wide = true, Height = Line, Tint = paint == null ? Cream.Ink : 0xffffff };
        Add(Column(paint == null ? Text(say) : Label(paint, say), underline).Gap(Small));
    }

    protected override void DrawSelf(DrawList list) { }      // the button itself is invisible
}
