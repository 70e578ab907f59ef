using System.Numerics;
namespace Cubegrove.Engine.Ui;

/// <summary>
/// A node without layout: its children are placed by their Position, relative to its centre. They are drawn in the order of
/// layer, order and depth, regardless of the tree below this node.
/// </summary>
public class Space : Node
{
    readonly List<Sheet> sheets = [];

    /// <summary>Size of a drawing's pixel in units of this Space.</summary>
    internal float Pixel { get; }

    public Space(float pixel)
    {
        Pixel = pixel;
        (Floats, Wide, Tall) = (true, true, true);
    }

    internal override Matrix3x2 Inside => Matrix3x2.CreateTranslation(Box.Size / 2);

    internal void Enters(Sheet sheet) => sheets.Add(sheet);
    internal void Leaves(Sheet sheet) => sheets.Remove(sheet);

    protected override Vector2 MeasureContent(Vector2 room)
    {
        foreach (var sheet in sheets) sheet.LayOut();
        return Vector2.Zero;
    }

    protected override void ArrangeContent(Rect room) { }

    protected override void DrawChildren(DrawList list)
    {
        var first = list.Count;
        var outside = list.EnterSpace(Inside, Pixel);
        base.DrawChildren(list);
        list.LeaveSpace(first, outside);
    }

    /// <summary>
    /// Searches the children. As in drawing, their layers count only within this Space, so a window over it is touched
    /// first.
    /// </summary>
    internal override void TouchChildren(Vector2 point, ref Touched touched)
    {
        if (!Matrix3x2.Invert(Inside, out var inverse)) return;
        var inside = default(Touched);
        base.TouchChildren(Vector2.Transform(point, inverse), ref inside);
        if (inside.Node != null) touched.Take(inside.Node);
    }
}
