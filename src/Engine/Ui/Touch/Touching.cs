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
    /// <summary>The topmost node at the position of the press, whether it handles the press or not.</summary>
    public Node? Pressed { get; internal set; }
}

/// <summary>
/// A node or behaviour that can be tapped. Only the nearest one is notified, from the topmost node below the finger upwards
/// in the tree.
/// </summary>
public interface ITappable
{
    void OnDown(Finger finger) { }
    /// <summary>Called when the finger is released or begins to drag another node.</summary>
    void OnUp(Finger finger) { }
    /// <summary>Called when the finger was pressed and released on this node, even if it was dragged in between.</summary>
    void OnClick(Finger finger) { }
}

/// <summary>A node or behaviour that can be dragged.</summary>
public interface IDraggable
{
    /// <summary>
    /// Called on the press, before any drag. Returns true if the node was still moving: the press then only stops it and
    /// taps nothing.
    /// </summary>
    bool OnCaught(Finger finger) => false;
    void OnDragBegin(Finger finger) { }
    void OnDrag(Finger finger) { }
    void OnDragEnd(Finger finger) { }
}

/// <summary>A node or behaviour that reacts to the mouse wheel.</summary>
public interface IScrollable
{
    void OnWheel(float by);
}
