using System.Numerics;
namespace Cubegrove.Engine.Ui;

/// <summary>A finger or the mouse, from its press to its release. Points are units of the stage from the upper left.</summary>
public sealed class Finger
{
    public Vector2 Position { get; internal set; }
    /// <summary>Where it was pressed; for a drag, where that began.</summary>
    public Vector2 Start { get; internal set; }
    /// <summary>How far it has moved since the last time.</summary>
    public Vector2 Moved { get; internal set; }
    /// <summary>The topmost thing where it was pressed, whoever listens.</summary>
    public Node? Pressed { get; internal set; }
}

/// <summary>A node, or a behaviour of one, that can be tapped. Only the nearest is told, from the topmost thing below the finger up the tree.</summary>
public interface ITappable
{
    void OnDown(Finger finger) { }
    /// <summary>The finger left, or has begun to drag something else.</summary>
    void OnUp(Finger finger) { }
    /// <summary>Pressed and released on it, even if it was dragged in between.</summary>
    void OnClick(Finger finger) { }
}

/// <summary>A node, or a behaviour of one, that can be dragged.</summary>
public interface IDraggable
{
    /// <summary>Pressed, and perhaps dragged soon. Yes: it was on its way, and the finger stops it without tapping anything.</summary>
    bool OnCaught(Finger finger) => false;
    void OnDragBegin(Finger finger) { }
    void OnDrag(Finger finger) { }
    void OnDragEnd(Finger finger) { }
}

/// <summary>Something that the mouse wheel moves.</summary>
public interface IWheeled
{
    void OnWheel(float by);
}
