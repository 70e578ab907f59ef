using System.Numerics;
namespace Cubegrove.Engine.Ui;

/// <summary>
/// A node without layout, for things that fly or lie on a board: its children are where their Position says, relative to its
/// centre. All nodes below it are drawn in the order of their layer, order and depth, not in that of the tree.
/// </summary>
public class Space : Node
{
    readonly List<Sheet> sheets = [];

    /// <summary>Size of a pixel of the picture files, in units of this Space.</summary>
    internal float PixelSize { get; }

    public Space(float pixelSize)
    {
        PixelSize = pixelSize;
        (Floats, Wide, Tall) = (true, true, true);
    }

    internal override Matrix3x2 Inside => Matrix3x2.CreateTranslation(Box.Size / 2);

    internal void AddSheet(Sheet sheet) => sheets.Add(sheet);
    internal void RemoveSheet(Sheet sheet) => sheets.Remove(sheet);

    protected override Vector2 MeasureContent(Vector2 room)
    {
        foreach (var sheet in sheets) sheet.LayOut();
        return Vector2.Zero;
    }

    protected override void ArrangeContent(Rect room) { }

    protected override void DrawChildren(DrawList list)
    {
        var first = list.Count;
        var previous = list.EnterSpace(Inside, PixelSize);
        base.DrawChildren(list);
        list.LeaveSpace(first, previous);
    }

    /// <summary>
    /// Searches the children. Their layers are only compared with each other, as in drawing, so that a window in front of this
    /// Space receives the tap.
    /// </summary>
    internal override void FindTouchedChild(Vector2 point, ref Touched touched)
    {
        if (!Matrix3x2.Invert(Inside, out var inverse)) return;
        var inside = default(Touched);
        base.FindTouchedChild(Vector2.Transform(point, inverse), ref inside);
        if (inside.Node != null) touched.Offer(inside.Node);
    }
}
