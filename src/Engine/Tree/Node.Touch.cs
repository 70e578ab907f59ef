using System.Numerics;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Engine.Tree;

/// <summary>Touch: finds the node that receives a tap. A node either receives it or lets it pass to those behind.</summary>
partial class Node
{
    /// <summary>True if nodes behind this one can't be tapped through it, even if it does not react to taps itself.</summary>
    public bool BlocksTaps;
    /// <summary>True to let all taps pass through this node and its children, for example while they fade out.</summary>
    public bool IgnoresTaps;

    /// <summary>True if the node receives taps on its area, so that the nodes behind it don't.</summary>
    public virtual bool ReceivesPointer => BlocksTaps;

    /// <summary>
    /// Searches this node and its children for the frontmost node that receives a tap at a point, which is given in the
    /// parent's coordinates.
    /// </summary>
    internal void FindTouched(Vector2 point, ref Touched touched)
    {
        if (!Active || !IsVisible || IgnoresTaps || !Matrix3x2.Invert(Transform, out var inverse)) return;
        var ofParent = touched.DrawingOrder;
        touched.DrawingOrder = (Layer ?? ofParent.Layer, Order ?? ofParent.Order);
        point = Vector2.Transform(point, inverse);
        if (ReceivesPointer && new Rect(Vector2.Zero, Box.Size).Contains(point)) touched.Offer(this);
        FindTouchedChild(point, ref touched);
        touched.DrawingOrder = ofParent;
    }

    internal virtual void FindTouchedChild(Vector2 point, ref Touched touched)
    {
        foreach (var child in Children) child.FindTouched(point, ref touched);
    }
}

/// <summary>State of the search for the touched node.</summary>
struct Touched
{
    (int Layer, int Order) frontmost;

    /// <summary>Layer and order of the nodes that are searched now.</summary>
    public (int Layer, int Order) DrawingOrder;

    /// <summary>The frontmost node found so far.</summary>
    public Node? Node { get; private set; }

    /// <summary>Replaces the found node if this one is in front of it. Of equal nodes the later one is in front.</summary>
    public void Offer(Node node)
    {
        if (Node == null || DrawingOrder.CompareTo(frontmost) >= 0) (Node, frontmost) = (node, DrawingOrder);
    }
}
