namespace Cubegrove.Game.Map;

/// <summary>A list on a page of the home screen would keep drags for itself: now they may turn the page, too.</summary>
sealed class TurnsPage : Behaviour, IDraggable
{
    /// <summary>The home screen around the page; none where the page is shown alone.</summary>
    MainGroupWindow? Home => Node.Nearest<MainGroupWindow>();
    Scroll List => (Scroll)Node;

    bool IDraggable.OnCaught(Finger finger) => List.OnCaught(finger);

    void IDraggable.OnDragBegin(Finger finger)
    {
        if (Home != null) Home.OnPageBeginDrag(finger); else List.OnDragBegin(finger);
    }

    void IDraggable.OnDrag(Finger finger)
    {
        if (Home != null) Home.OnPageDrag(finger); else List.OnDrag(finger);
    }

    void IDraggable.OnDragEnd(Finger finger)
    {
        if (Home != null) Home.OnPageEndDrag(finger); else List.OnDragEnd(finger);
    }
}
