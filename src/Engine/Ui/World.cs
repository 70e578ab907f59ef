using System.Numerics;
namespace Cubegrove.Engine.Ui;

/// <summary>A space that is looked at through a camera; it has units of its own.</summary>
public class World : Space
{
    public Camera Camera { get; } = new();

    public World(float pixel) : base(pixel) => Add(Camera);

    /// <summary>Units of the stage for one of the world.</summary>
    public float UnitsPerStep => Box.Height * Camera.Viewport.Height / (2 * Camera.Size);

    internal override Matrix3x2 Inside
    {
        get
        {
            var view = Camera.Viewport;
            var middle = Box.Size * new Vector2(view.X + view.Width / 2, 1 - view.Y - view.Height / 2);
            var looksAt = Camera.Position with { Y = -Camera.Position.Y };
            return Matrix3x2.CreateTranslation(-looksAt) * Matrix3x2.CreateScale(UnitsPerStep) * Matrix3x2.CreateTranslation(middle);
        }
    }
}

/// <summary>What a world is seen through. Its position is what it looks at; it moves and shakes like any node.</summary>
public sealed class Camera : Node
{
    /// <summary>Half of the height that is seen.</summary>
    public float Size = 6.4f;
    /// <summary>The part of the stage that it fills, from the lower left; all of it is 1 wide and 1 high.</summary>
    public Rect Viewport = new(0, 0, 1, 1);
}
