using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>Drags on the pages: a horizontal drag turns the page, a vertical one scrolls the list on the page.</summary>
partial class MainGroupWindow
{
    /// <summary>Distance that a drag must cover in one direction before it counts as horizontal or vertical.</summary>
    const float AxisThreshold = 10;
    /// <summary>Horizontal distance from which a drag changes the page. After a shorter drag, the page slides back.</summary>
    const float SwitchThreshold = 30;

    Vector2 dragDelta;

    public DragAxis dragAxis { get; private set; }

    MainGroup_SubUI CurrentPage => mSubUI_Base[currentTab - MainTab.shop];

    public void OnPageBeginDrag(Finger finger)
    {
        (dragAxis, dragDelta) = (DragAxis.none, default);
        CurrentPage.Scrolled?.OnDragBegin(finger);
    }

    public void OnPageDrag(Finger finger)
    {
        dragDelta += finger.Moved;
        if (dragAxis == DragAxis.none)
        {
            if (MathF.Abs(dragDelta.X) > AxisThreshold) dragAxis = DragAxis.horizontal;
            if (MathF.Abs(dragDelta.Y) > AxisThreshold && currentTab != MainTab.home) dragAxis = DragAxis.vertical;
        }
        if (dragAxis == DragAxis.vertical) CurrentPage.Scrolled?.OnDrag(finger);
        if (dragAxis != DragAxis.horizontal) return;

        mContent.KillTweens();
        mContent.Position.X += finger.Moved.X;
        UpdatePageVisibility();
        mBottom.Follow(mContent.Position.X / PageWidth);
    }

    public void OnPageEndDrag(Finger finger)
    {
        var page = CurrentPage;
        if (dragAxis == DragAxis.horizontal)
        {
            var tab = currentTab + (dragDelta.X < -SwitchThreshold ? 1 : dragDelta.X > SwitchThreshold ? -1 : 0);
            tab = (MainTab)Math.Clamp((int)tab, (int)MainTab.shop, (int)MainTab.chapter);
            if (tab != currentTab) ChangeTab(tab);
            MoveToPage();
        }
        (dragAxis, dragDelta) = (DragAxis.none, default);
        page.Scrolled?.OnDragEnd(finger);
    }
}
