using System.Numerics;
namespace Cubegrove.Engine.Ui;

/// <summary>A press of a finger or the mouse until its release, with the node that it can tap and the one that it can drag.</summary>
sealed class Press
{
    /// <summary>Distance in UI units after which a press becomes a drag.</summary>
    const float DragDistance = 8;

    readonly Screen screen;
    readonly Finger finger;
    readonly IDraggable? draggable;
    ITappable? tappable;
    bool isDragging;

    public bool BeganOnUi => finger.Pressed != null;

    public Press(Screen screen, Vector2 point)
    {
        this.screen = screen;
        var pressed = screen.NodeAt(point);
        finger = new() { Start = point, Position = point, Pressed = pressed };
        (tappable, draggable) = (pressed?.Nearest<ITappable>(), pressed?.Nearest<IDraggable>());
    }

    public void Begin(bool severalFingers)
    {
        if (severalFingers) return;
        // a press outside of a text field ends its editing
        if (screen.Keys.Focus is InputField { StaysOpen: false } field && field != tappable)
            Notify(field, (_, _) => screen.Keys.Focus = null);
        Notify(draggable, (draggable, finger) => tappable = draggable.OnCaught(finger) ? null : tappable);
        Notify(tappable, static (tappable, finger) => tappable.OnDown(finger));
    }

    public void Move(Vector2 point, bool severalFingers)
    {
        if (isDragging)
        {
            (finger.Moved, finger.Position) = (point - finger.Position, point);
            Notify(draggable, static (draggable, finger) => draggable.OnDrag(finger));
        }
        else if (draggable != null && Vector2.Distance(finger.Start, point) > DragDistance) BeginDrag(point, severalFingers);
    }

    /// <summary>Starts a drag. If the press could also tap another node, such as a button in a list, that is cancelled.</summary>
    void BeginDrag(Vector2 point, bool severalFingers)
    {
        isDragging = true;
        (finger.Start, finger.Position, finger.Moved) = (point, point, default);
        if (NodeOf(tappable) != NodeOf(draggable)) ReleaseTappable();
        if (!severalFingers) Notify(draggable, static (draggable, finger) => draggable.OnDragBegin(finger));
    }

    public void End(Vector2 point, bool severalFingers)
    {
        finger.Position = point;
        var pressed = tappable;
        ReleaseTappable();                                   // first restores the size of a button, so that a tap on its edge counts
        if (!severalFingers && pressed != null && screen.NodeAt(point)?.Nearest<ITappable>() == pressed)
            Notify(pressed, static (pressed, finger) => pressed.OnClick(finger));
        EndDrag();
    }

    public void Cancel()
    {
        ReleaseTappable();
        EndDrag();
    }

    void EndDrag()
    {
        if (isDragging) Notify(draggable, static (draggable, finger) => draggable.OnDragEnd(finger));
    }

    void ReleaseTappable()
    {
        Notify(tappable, static (tappable, finger) => tappable.OnUp(finger));
        tappable = null;
    }

    static Node? NodeOf(object? listener) => listener is Behaviour behaviour ? behaviour.Node : listener as Node;

    void Notify<T>(T? listener, Action<T, Finger> notify) where T : class
    {
        if (listener is not Component { Shown: true }) return;
        try { notify(listener, finger); }
        catch (Exception error) { RunningGame.Current.Report($"A touch of {listener.GetType().Name}", error); }
    }
}
