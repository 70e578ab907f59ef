using System.Numerics;
namespace Cubegrove.Engine.Ui;

/// <summary>A Space with its own units that is seen through a camera.</summary>
public class World : Space
{
    public Camera Camera { get; } = new();

    public World(float pixelSize) : base(pixelSize) => Add(Camera);

    /// <summary>Length of a unit of this world on the stage, in UI units.</summary>
    public float StageUnitsPerUnit => Box.Height * Camera.Viewport.Height / (2 * Camera.Size);

    internal override Matrix3x2 Inside
    {
        get
        {
            var view = Camera.Viewport;
            var middle = Box.Size * new Vector2(view.X + view.Width / 2, 1 - view.Y - view.Height / 2);
            var looksAt = Camera.Position with { Y = -Camera.Position.Y };
            return Matrix3x2.CreateTranslation(-looksAt) * Matrix3x2.CreateScale(StageUnitsPerUnit) * Matrix3x2.CreateTranslation(middle);
        }
    }
}

/// <summary>The camera of a world. Its position is the point it looks at; it can be moved and shaken like any node.</summary>
public sealed class Camera : Node
{
    /// <summary>Half of the visible height, in units of the world.</summary>
    public float Size = 6.4f;
    /// <summary>
    /// Part of the node's rectangle in which the world is shown. Counts from the lower left; 1 is the full width or height.
    /// </summary>
    public Rect Viewport = new(0, 0, 1, 1);
}
