using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>Makes a part smaller, with all that is in it, when it is higher than its room.</summary>
public sealed class Fitted : Node
{
    readonly Node part;

    public Fitted(Node part) => Add(this.part = part);

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var whole = part.Measure(room with { Y = float.MaxValue });
        part.Scale = new(whole.Y > room.Y ? room.Y / whole.Y : 1);
        return whole * part.Scale;
    }

    protected override void ArrangeContent(Rect room) => part.Arrange(new(room.Centre - part.Want / 2, part.Want));
}
