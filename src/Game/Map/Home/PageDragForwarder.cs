namespace Cubegrove.Game.Map;

/// <summary>
/// Attached to lists on the pages of the home screen. Passes their drags to the home screen, so that a swipe on a list can turn
/// the page.
/// </summary>
sealed class PageDragForwarder : Behaviour, IDraggable
{
    /// <summary>Home screen that contains the page, or null where the page is shown alone.</summary>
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
