namespace Cubegrove.Game.App;

/// <summary>Makes any node react to dragging: calls a function when a drag begins, at each movement, and at its end.</summary>
public sealed class DragListener : Behaviour, IDraggable
{
    public Action<Node, Finger>? beginDrag, onDrag, endDrag;

    public static DragListener Get(Node node)
    {
        node.BlocksTaps = true;
        return node.Get<DragListener>() ?? node.Attach(new DragListener());
    }

    void IDraggable.OnDragBegin(Finger finger) => beginDrag?.Invoke(Node, finger);
    void IDraggable.OnDrag(Finger finger) => onDrag?.Invoke(Node, finger);
    void IDraggable.OnDragEnd(Finger finger) => endDrag?.Invoke(Node, finger);
}
