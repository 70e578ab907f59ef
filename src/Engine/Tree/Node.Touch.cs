using System.Numerics;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Engine.Tree;

/// <summary>How it is touched: whether it stops a pointer, or lets it through to what lies below.</summary>
partial class Node
{
    /// <summary>Nothing below it feels a tap, whether it does anything with it or not.</summary>
    public bool TakesTaps;
    /// <summary>It and all in it let every tap through: what is on its way out.</summary>
    public bool IsNumb;

    /// <summary>Stops a pointer: what lies below does not feel it.</summary>
    public virtual bool FeelsPointer => TakesTaps;

    /// <summary>Looks for the topmost node that feels a pointer at a point of the parent's space.</summary>
    internal void Touch(Vector2 point, ref Touched touched)
    {
        if (!Active || !Seen || IsNumb || !Matrix3x2.Invert(Transform, out var inverse)) return;
        var outside = touched.Place;
        touched.Place = (Layer ?? outside.Layer, Order ?? outside.Order);
        point = Vector2.Transform(point, inverse);
        if (FeelsPointer && new Rect(Vector2.Zero, Box.Size).Contains(point)) touched.Take(this);
        TouchChildren(point, ref touched);
        touched.Place = outside;
    }

    internal virtual void TouchChildren(Vector2 point, ref Touched touched)
    {
        foreach (var child in Children) child.Touch(point, ref touched);
    }
}

/// <summary>The topmost touched node so far.</summary>
struct Touched
{
    (int Layer, int Order) found;

    public (int Layer, int Order) Place;
    public Node? Node { get; private set; }

    public void Take(Node node)
    {
        if (Node == null || Place.CompareTo(found) >= 0) (Node, found) = (node, Place);
    }
}
