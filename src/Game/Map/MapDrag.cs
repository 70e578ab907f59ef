using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>Handles drags on the map: a vertical drag scrolls the map, a horizontal one turns the pages of the home screen.</summary>
sealed class MapDrag(Scroll map) : Behaviour, IDraggable
{
    /// <summary>
    /// Length of a drag, in units, from which its direction counts. A shorter drag is passed on to both the map and the pages.
    /// </summary>
    const float Threshold = 4;

    Vector2 moved;
    bool? scrollsMap;

    static MainGroupWindow? Pages => MainGroupWindow.Instance;

    bool IDraggable.StopGliding() => map.StopGliding();

    void IDraggable.OnDragBegin(Finger finger)
    {
        (moved, scrollsMap) = (default, Pages == null ? true : null);
        map.OnDragBegin(finger);
        Pages?.OnPageBeginDrag(finger);
    }

    void IDraggable.OnDrag(Finger finger)
    {
        moved += finger.Moved;
        if (scrollsMap == null && moved.Length() > Threshold) scrollsMap = MathF.Abs(moved.Y) > MathF.Abs(moved.X);
        if (scrollsMap != false) map.OnDrag(finger);
        if (scrollsMap != true) Pages?.OnPageDrag(finger);
    }

    void IDraggable.OnDragEnd(Finger finger)
    {
        map.OnDragEnd(finger);
        Pages?.OnPageEndDrag(finger);
    }
}
