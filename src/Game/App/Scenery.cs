using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>Quiet hills on both sides of the stage, in windows that are too wide for it.</summary>
public sealed class Scenery : Node
{
    const float Proportion = 16 / 9f, Shade = 40;
    /// <summary>Its own soft edges stay outside.</summary>
    const float Larger = 1.02f;

    readonly Picture mHills = new("scene/hills"), mShadeLeft = new("scene/shade") { Width = Shade, Scale = new(-1, 1) }, mShadeRight = new("scene/shade") { Width = Shade };

    readonly Picture mDark = new("ui/blank") { Wide = true, Tall = true, Tint = Darkness.Ink };

    public Scenery() => Add(mHills, mShadeLeft, mShadeRight, mDark);

    protected override Vector2 MeasureContent(Vector2 room)
    {
        mHills.Width = MathF.Max(room.X, room.Y * Proportion) * Larger;
        mHills.Height = mHills.Width / Proportion;

        var screen = RunningGame.Current.Screen;
        var beside = (screen.Stage.Width / screen.PixelsPerUnit + Shade) / 2;
        (mShadeLeft.Position.X, mShadeRight.Position.X) = (-beside, beside);
        mShadeLeft.Height = mShadeRight.Height = room.Y;
        mDark.Alpha = Darkness.TakeSum();                    // the stage was laid out before
        return base.MeasureContent(room);
    }
}
