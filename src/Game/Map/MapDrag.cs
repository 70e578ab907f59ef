using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>A finger on the map pulls the map up and down, or the pages of the home screen sideways: whichever it does first.</summary>
sealed class MapDrag(Scroll map) : Behaviour, IDraggable
{
    /// <summary>A shorter drag isn't decided yet: it may still scroll the map, or turn the page.</summary>
    const float Undecided = 4;

    Vector2 moved;
    bool? pullsMap;

    static MainGroupWindow? Pages => MainGroupWindow.Instance;

    bool IDraggable.OnCaught(Finger finger) => map.OnCaught(finger);

    void IDraggable.OnDragBegin(Finger finger)
    {
        (moved, pullsMap) = (default, Pages == null ? true : null);
        map.OnDragBegin(finger);
        Pages?.OnPageBeginDrag(finger);
    }

    void IDraggable.OnDrag(Finger finger)
    {
        moved += finger.Moved;
        if (pullsMap == null && moved.Length() > Undecided) pullsMap = MathF.Abs(moved.Y) > MathF.Abs(moved.X);
        if (pullsMap != false) map.OnDrag(finger);
        if (pullsMap != true) Pages?.OnPageDrag(finger);
    }

    void IDraggable.OnDragEnd(Finger finger)
    {
        map.OnDragEnd(finger);
        Pages?.OnPageEndDrag(finger);
    }
}
