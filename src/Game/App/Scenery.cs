using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>Quiet hills on both sides of the stage, in windows that are too wide for it.</summary>
public sealed class Scenery : Node
{
    const float Proportion = 16 / 9f;

    readonly Picture mHills = new("scene/hills");

    public Scenery() => Add(mHills);

    protected override Vector2 MeasureContent(Vector2 room)
    {
        mHills.Width = MathF.Max(room.X, room.Y * Proportion);     // they cover every window
        mHills.Height = mHills.Width / Proportion;
        return base.MeasureContent(room);
    }
}
