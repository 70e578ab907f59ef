namespace Cubegrove.Game.Map;

/// <summary>
/// Attached to the lists on the pages of the home screen. Passes drags on a list to the home screen, which turns the page or scrolls the
/// list, depending on the direction.
/// </summary>
sealed class PageDragForwarder : Behaviour, IDraggable
{
    /// <summary>Home screen that contains the list, or null if the page is shown alone, as in tests.</summary>
    MainGroupWindow? Home => Node.Nearest<MainGroupWindow>();
    Scroll List => (Scroll)Node;

    bool IDraggable.StopGliding() => List.StopGliding();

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
