using System.Numerics;
namespace Cubegrove.Engine.Ui;

/// <summary>A finger or the mouse button, from press to release. Points are in units of the stage, from the upper left.</summary>
public sealed class Finger
{
    public Vector2 Position { get; internal set; }
    /// <summary>Position of the press; during a drag, the position where the drag began.</summary>
    public Vector2 Start { get; internal set; }
    /// <summary>Movement since the previous event.</summary>
    public Vector2 Moved { get; internal set; }
    /// <summary>The node that received the press, or null. It need not react to it.</summary>
    public Node? PressedNode { get; internal set; }
}

/// <summary>
/// A node or behaviour that can be tapped. Only one is notified: the node that received the press, or else the nearest one
/// above it in the tree.
/// </summary>
public interface ITappable
{
    /// <summary>False if a double click counts as one click, as on most buttons.</summary>
    bool CountsEveryClick => true;
    void OnDown(Finger finger) { }
    /// <summary>Called when the finger is released or begins to drag another node.</summary>
    void OnUp(Finger finger) { }
    /// <summary>Called when the finger was pressed and released on this node, even if it has left the node in between.</summary>
    void OnClick(Finger finger) { }
}

/// <summary>A node or behaviour that can be dragged.</summary>
public interface IDraggable
{
    /// <summary>
    /// Called on each press: stops a node that is still gliding after a drag. Returns true if it was gliding; the press then isn't a
    /// tap.
    /// </summary>
    bool StopGliding() => false;
    /// <summary>Not called if several fingers are pressed when the drag begins.</summary>
    void OnDragBegin(Finger finger) { }
    void OnDrag(Finger finger) { }
    void OnDragEnd(Finger finger) { }
}

/// <summary>A node or behaviour that reacts to the mouse wheel.</summary>
public interface IScrollable
{
    /// <param name="distance">Distance in UI units; positive to see what is further down.</param>
    void OnWheel(float distance);
}
