using System.Numerics;
namespace Cubegrove.Engine.Ui;

/// <summary>A press of a finger or the mouse until its release, with the node that it can tap and the one that it can drag.</summary>
sealed class Press
{
    /// <summary>Distance in UI units after which a press becomes a drag.</summary>
    const float DragDistance = 8;
    /// <summary>Longest time between the two presses of a double click, in steps, and their largest distance.</summary>
    const int DoubleClick = 24;
    const float Fingertip = 30;

    readonly Screen screen;
    readonly Finger finger;
    readonly long step = Clock.StepNumber;
    readonly ITappable? target;
    readonly IDraggable? draggable;
    ITappable? tappable;
    bool isDragging;

    public bool BeganOnUi => finger.PressedNode != null;
    /// <summary>True while another press can follow this one as the second of a double click.</summary>
    public bool CanBeDoubled => Clock.StepNumber - step < DoubleClick;

    public Press(Screen screen, Vector2 point)
    {
        this.screen = screen;
        var pressed = screen.NodeAt(point);
        finger = new() { Start = point, Position = point, PressedNode = pressed };
        (target, draggable) = (pressed?.Nearest<ITappable>(), pressed?.Nearest<IDraggable>());
        tappable = target;
    }

    /// <summary>
    /// Returns true if this is the second click of a double click. It has to be ignored: it would hit what the first one has opened or
    /// uncovered, before the player has seen that, or undo the first one. Where no node receives taps, as on the board, every click counts.
    /// </summary>
    public bool IsSecondClickAfter(Press? click) =>
        click != null && Vector2.Distance(finger.Start, click.finger.Position) < Fingertip
        && (target != click.target || target is { CountsEveryClick: false });

    public void Begin(bool severalFingers)
    {
        if (severalFingers) return;
        // a press outside of a text field ends its editing
        if (screen.Keys.Focus is InputField { StaysOpen: false } field && field != tappable)
            CallIfShown(field, (_, _) => screen.Keys.Focus = null);
        CallIfShown(draggable, (draggable, _) => tappable = draggable.StopGliding() ? null : tappable);
        CallIfShown(tappable, static (tappable, finger) => tappable.OnDown(finger));
    }

    public void Move(Vector2 point, bool severalFingers)
    {
        if (isDragging)
        {
            (finger.Moved, finger.Position) = (point - finger.Position, point);
            CallIfShown(draggable, static (draggable, finger) => draggable.OnDrag(finger));
        }
        else if (draggable != null && Vector2.Distance(finger.Start, point) > DragDistance) BeginDrag(point, severalFingers);
    }

    /// <summary>
    /// Starts a drag. A tap on another node, such as a button in the dragged list, is cancelled. While several fingers are pressed,
    /// the dragged node isn't told that the drag begins, only how the finger moves.
    /// </summary>
    void BeginDrag(Vector2 point, bool severalFingers)
    {
        isDragging = true;
        (finger.Start, finger.Position, finger.Moved) = (point, point, default);
        if (NodeOf(tappable) != NodeOf(draggable)) ReleaseTappable();
        if (!severalFingers) CallIfShown(draggable, static (draggable, finger) => draggable.OnDragBegin(finger));
    }

    /// <summary>Returns true if this was a tap on a node.</summary>
    public bool End(Vector2 point, bool severalFingers)
    {
        finger.Position = point;
        var pressed = tappable;
        ReleaseTappable();                                   // first restores the size of a button, so that a tap on its edge counts
        var isTap = !severalFingers && pressed != null && screen.NodeAt(point)?.Nearest<ITappable>() == pressed;
        if (isTap) CallIfShown(pressed, static (pressed, finger) => pressed.OnClick(finger));
        EndDrag();
        return isTap;
    }

    public void Cancel()
    {
        ReleaseTappable();
        EndDrag();
    }

    void EndDrag()
    {
        if (isDragging) Call(draggable, static (draggable, finger) => draggable.OnDragEnd(finger));
    }

    void ReleaseTappable()
    {
        Call(tappable, static (tappable, finger) => tappable.OnUp(finger));
        tappable = null;
    }

    static Node? NodeOf(object? listener) => listener is Behaviour behaviour ? behaviour.Node : listener as Node;

    void CallIfShown<T>(T? listener, Action<T, Finger> call) where T : class
    {
        if (listener is Component { Shown: true }) Call(listener, call);
    }

    /// <summary>
    /// Calls a function for a node or behaviour, unless it is null or destroyed. Errors are reported. Hidden ones must also hear of the
    /// release: in a window that closes during a press, the button would otherwise still be small when the window opens again.
    /// </summary>
    void Call<T>(T? listener, Action<T, Finger> call) where T : class
    {
        if (listener is not Component { Destroyed: false }) return;
        try { call(listener, finger); }
        catch (Exception error) { RunningGame.Current.Report($"A touch of {listener.GetType().Name}", error); }
    }
}
