using System.Numerics;
namespace Cubegrove.Engine.Ui;

/// <summary>A touch from press to release, with the node that it can tap and the node that it can drag.</summary>
sealed class Press
{
    /// <summary>Distance in units after which a touch becomes a drag.</summary>
    const float DragDistance = 8;

    readonly Screen screen;
    readonly Finger finger;
    readonly IDraggable? dragged;
    ITappable? tapped;
    bool drags;

    public bool BeganOnUi => finger.Pressed != null;

    public Press(Screen screen, Vector2 point)
    {
        this.screen = screen;
        var pressed = screen.NodeAt(point);
        finger = new() { Start = point, Position = point, Pressed = pressed };
        (tapped, dragged) = (pressed?.Nearest<ITappable>(), pressed?.Nearest<IDraggable>());
    }

    public void Begin(bool severalFingers)
    {
        if (severalFingers) return;
        // a press outside of a text field ends its editing
        if (screen.Keys.Focus is InputField { StaysOpen: false } field && field != tapped)
            Tell(field, (_, _) => screen.Keys.Focus = null);
        Tell(dragged, (dragged, finger) => tapped = dragged.OnCaught(finger) ? null : tapped);
        Tell(tapped, static (tapped, finger) => tapped.OnDown(finger));
    }

    public void Move(Vector2 point, bool severalFingers)
    {
        if (drags)
        {
            (finger.Moved, finger.Position) = (point - finger.Position, point);
            Tell(dragged, static (dragged, finger) => dragged.OnDrag(finger));
        }
        else if (dragged != null && Vector2.Distance(finger.Start, point) > DragDistance) BeginDrag(point, severalFingers);
    }

    /// <summary>Starts the drag at this point. Another node that was pressed is released and will not be clicked.</summary>
    void BeginDrag(Vector2 point, bool severalFingers)
    {
        drags = true;
        (finger.Start, finger.Position, finger.Moved) = (point, point, default);
        if (NodeOf(tapped) != NodeOf(dragged)) LetGo();
        if (!severalFingers) Tell(dragged, static (dragged, finger) => dragged.OnDragBegin(finger));
    }

    public void End(Vector2 point, bool severalFingers)
    {
        finger.Position = point;
        var pressed = tapped;
        LetGo();                                             // restores the button's full size first, so that a tap on its edge counts
        if (!severalFingers && pressed != null && screen.NodeAt(point)?.Nearest<ITappable>() == pressed)
            Tell(pressed, static (pressed, finger) => pressed.OnClick(finger));
        EndDrag();
    }

    public void Cancel()
    {
        LetGo();
        EndDrag();
    }

    void EndDrag()
    {
        if (drags) Tell(dragged, static (dragged, finger) => dragged.OnDragEnd(finger));
    }

    void LetGo()
    {
        Tell(tapped, static (tapped, finger) => tapped.OnUp(finger));
        tapped = null;
    }

    static Node? NodeOf(object? listener) => listener is Behaviour behaviour ? behaviour.Node : listener as Node;

    void Tell<T>(T? listener, Action<T, Finger> tell) where T : class
    {
        if (listener is not Component { Shown: true }) return;
        try { tell(listener, finger); }
        catch (Exception error) { RunningGame.Current.Report($"A touch of {listener.GetType().Name}", error); }
    }
}
