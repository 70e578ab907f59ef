using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>Position of a part within the node that contains it.</summary>
public enum Corner { TopLeft, Top, TopRight, Left, Middle, Right, BottomLeft, Bottom, BottomRight }

/// <summary>Layout options for parts. Each method returns the part itself, so that calls can be chained.</summary>
public static class LayoutOptions
{
    /// <summary>Makes the part as wide as possible. In a row, it gets the width that the other parts don't need.</summary>
    public static T Wide<T>(this T part) where T : Node { part.Wide = true; return part; }

    /// <summary>Makes the part as high as possible. In a column, it gets the height that the other parts don't need.</summary>
    public static T Tall<T>(this T part) where T : Node { part.Tall = true; return part; }

    /// <summary>Makes the part as wide as possible, with its content at the left.</summary>
    public static T Left<T>(this T part) where T : Node { (part.Wide, part.Anchor.X) = (true, 0); return part; }

    /// <summary>Makes the part half transparent, for hints.</summary>
    public static T Pale<T>(this T part) where T : Node { part.Alpha = .55f; return part; }

    /// <summary>Adds padding, so that the content does not cover the frame of the picture behind it.</summary>
    public static T Inside<T>(this T part) where T : Node { part.Pad = new(26, 22); return part; }

    /// <summary>
    /// Places the part over the others at a corner or edge of their container. It sticks out by <paramref name="over"/> units.
    /// </summary>
    public static T At<T>(this T part, Corner corner, float over = 10) where T : Node
    {
        part.In(corner).Floats = true;
        part.Position = (part.Anchor * 2 - Vector2.One) * new Vector2(over, -over);
        return part;
    }

    /// <summary>Aligns the part to a corner or edge of the space that it gets in the layout. Does not stick out.</summary>
    public static T In<T>(this T part, Corner corner) where T : Node
    {
        part.Anchor = new Vector2((int)corner % 3, (int)corner / 3) / 2;
        return part;
    }

    /// <summary>Sets the distance between the parts of a row or column.</summary>
    public static Flow Gap(this Flow flow, Size size)
    {
        flow.Gap = size switch { Small => 4, Normal => 14, Large => 30, _ => 50 };
        return flow;
    }

    /// <summary>Removes the distance between the parts of a row or column, for parts that form one picture.</summary>
    public static Flow Joined(this Flow flow) { flow.Gap = 0; return flow; }
}
