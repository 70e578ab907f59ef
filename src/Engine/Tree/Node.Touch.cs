using System.Numerics;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Engine.Tree;

/// <summary>Touch: decides whether a node receives the pointer or lets it through to the nodes below.</summary>
partial class Node
{
    /// <summary>True to keep taps from all nodes below, even if this node does nothing with them.</summary>
    public bool BlocksTaps;
    /// <summary>True if this node and its children ignore all taps, for example while they fade out.</summary>
    public bool IgnoresTaps;

    /// <summary>True if the node receives the pointer, so that nodes below it don't.</summary>
    public virtual bool ReceivesPointer => BlocksTaps;

    /// <summary>
    /// Searches this node and its children for the topmost node that receives the pointer. "point" is in the parent's
    /// coordinates.
    /// </summary>
    internal void Touch(Vector2 point, ref Touched touched)
    {
        if (!Active || !IsVisible || IgnoresTaps || !Matrix3x2.Invert(Transform, out var inverse)) return;
        var outside = touched.Place;
        touched.Place = (Layer ?? outside.Layer, Order ?? outside.Order);
        point = Vector2.Transform(point, inverse);
        if (ReceivesPointer && new Rect(Vector2.Zero, Box.Size).Contains(point)) touched.Take(this);
        TouchChildren(point, ref touched);
        touched.Place = outside;
    }

    internal virtual void TouchChildren(Vector2 point, ref Touched touched)
    {
        foreach (var child in Children) child.Touch(point, ref touched);
    }
}

/// <summary>The topmost touched node found so far in a search.</summary>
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
