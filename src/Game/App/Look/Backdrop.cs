using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>A picture that covers all of the room behind the others, whatever shape that has.</summary>
public sealed class Backdrop : Picture
{
    public Backdrop(string picture) : base(picture) => Floats = true;

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var drawn = base.MeasureContent(new(float.MaxValue));
        return drawn * MathF.Max(room.X / drawn.X, room.Y / drawn.Y);
    }
}
