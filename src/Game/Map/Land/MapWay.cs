namespace Cubegrove.Game.Map;

/// <summary>Way over a map: the shapes of its blocks, which repeat, and its region.</summary>
/// <param name="Region">Region of the whole way. If null, the way leads through all regions.</param>
public sealed record MapWay(IReadOnlyList<MapShape> Shapes, MapRegion? Region = null)
{
    /// <summary>The way through all levels of the game.</summary>
    public static readonly MapWay Main = new(MapShape.All);

    public MapRegion RegionAt(float height) => Region ?? MapRegion.At(height);
}
