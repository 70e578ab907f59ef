using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>Scales a part and its content down if it is higher than the available space.</summary>
public sealed class ShrinkToFit : Node
{
    readonly Node part;

    public ShrinkToFit(Node part) => Add(this.part = part);

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var fullSize = part.Measure(room with { Y = float.MaxValue });
        part.Scale = new(fullSize.Y > room.Y ? room.Y / fullSize.Y : 1);
        return fullSize * part.Scale;
    }

    protected override void ArrangeContent(Rect room) => part.Arrange(new(room.Centre - part.Want / 2, part.Want));
}
