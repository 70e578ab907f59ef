namespace Cubegrove.Game.App.Look;

/// <summary>An underlined word that leads elsewhere.</summary>
public sealed class Link : Button
{
    const float Line = 2;

    public Link(string say) : base("ui/blank") =>
        Add(Column(Text(say), new Picture("ui/blank") { Wide = true, Height = Line, Tint = Cream.Ink }).Gap(Small));

    protected override void DrawSelf(DrawList list) { }      // only the finger knows how large it is
}
