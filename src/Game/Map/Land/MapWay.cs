namespace Cubegrove.Game.Map;

/// <summary>A way over a map: the blocks of which it is made, again and again, and the region that it leads through.</summary>
/// <param name="Region">Without one it leads through all of them.</param>
public sealed record MapWay(IReadOnlyList<MapShape> Shapes, MapRegion? Region = null)
{
    /// <summary>The way through all levels of the game.</summary>
    public static readonly MapWay Main = new(MapShape.All);

    public MapRegion RegionAt(float height) => Region ?? MapRegion.At(height);
}
