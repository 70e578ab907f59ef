namespace Cubegrove.Game.Map;

/// <summary>Plan of a map: the shapes of its blocks, which repeat, and its region.</summary>
/// <param name="Region">Region of the whole map. If null, the map leads through all regions.</param>
public sealed record MapWay(IReadOnlyList<MapShape> Shapes, MapRegion? Region = null)
{
    /// <summary>Plan of the main map, with all levels of the game.</summary>
    public static readonly MapWay Main = new(MapShape.All);

    public MapRegion RegionAt(float height) => Region ?? MapRegion.At(height);
}
