namespace Cubegrove.Game.Map;

/// <summary>Something on a page of the home screen that would keep drags for itself: now they may turn the page, too.</summary>
sealed class TurnsPage : Behaviour, IDraggable
{
    /// <summary>Windows over the home screen may hold the same rows: there they only scroll.</summary>
    MainGroupWindow? Home => Node.Nearest<MainGroupWindow>();

    bool IDraggable.OnCaught(Finger finger) => Node.Nearest<Scroll>()?.OnCaught(finger) == true;

    void IDraggable.OnDragBegin(Finger finger)
    {
        if (Home != null) Home.OnPageBeginDrag(finger); else Node.Nearest<Scroll>()?.OnDragBegin(finger);
    }

    void IDraggable.OnDrag(Finger finger)
    {
        if (Home != null) Home.OnPageDrag(finger); else Node.Nearest<Scroll>()?.OnDrag(finger);
    }

    void IDraggable.OnDragEnd(Finger finger)
    {
        if (Home != null) Home.OnPageEndDrag(finger); else Node.Nearest<Scroll>()?.OnDragEnd(finger);
    }
}
