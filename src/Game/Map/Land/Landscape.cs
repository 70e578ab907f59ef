namespace Cubegrove.Game.Map;

/// <summary>The country in which a level lies, as it is seen by who stands there: behind the board, and between two levels.</summary>
public sealed class Landscape() : Backdrop("scene/meadow")
{
    public void Show(int level)
    {
        var block = MapElement.OfLevel(level);
        (Image, Tint) = (block.Region.View, MapRegion.LightOn(block.Number));
    }
}
