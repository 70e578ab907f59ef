namespace Cubegrove.Game.Map;

/// <summary>
/// Picture of the map region in which a level lies, seen from the ground. Shown behind the board and while scenes change.
/// </summary>
public sealed class Landscape() : Backdrop("scene/meadow")
{
    public void Show(int level)
    {
        var block = MapElement.OfLevel(level);
        (Image, Tint) = (block.Region.View, MapRegion.LightOn(block.Number));
    }
}
