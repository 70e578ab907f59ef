namespace Cubegrove.Game.App.Look;

/// <summary>An underlined word that leads elsewhere.</summary>
public sealed class Link : Button
{
    const float Line = 2;

    /// <param name="paint">Without one it stands on cream.</param>
    public Link(string say, Paint? paint) : base("ui/blank") =>
        Add(Column(paint == null ? Text(say) : Label(paint, say), new Picture("ui/blank") { Wide = true, Height = Line, Tint = paint == null ? Cream.Ink : 0xffffff }).Gap(Small));

    protected override void DrawSelf(DrawList list) { }      // only the finger knows how large it is
}
