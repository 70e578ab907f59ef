using System.Numerics;
namespace Cubegrove.Engine.Ui;

/// <summary>
/// A place without layout: what is in it stands where its Position says, counted from the middle. Its nodes lie over each other
/// by layer, order and depth, wherever they stand in its tree. One unit of a drawing is "pixel" units of this place.
/// </summary>
public class Space : Node
{
    readonly List<Sheet> sheets = [];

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

    /// <summary>As in drawing, its layers and orders count among its own nodes only: a window over it is touched first.</summary>
    internal override void TouchChildren(Vector2 point, ref Touched touched)
    {
        if (!Matrix3x2.Invert(Inside, out var inverse)) return;
        var inside = default(Touched);
        base.TouchChildren(Vector2.Transform(point, inverse), ref inside);
        if (inside.Node != null) touched.Take(inside.Node);
    }
}
