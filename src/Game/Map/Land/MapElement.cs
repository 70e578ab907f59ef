using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>
/// A block of the map: which shape it has, and which points it carries. Points count through all blocks; the first ones carry no level.
/// Every second round of shapes is seen in a mirror.
/// </summary>
public sealed record MapElement(int Number, int mEntity_Index, int mStartIndex, float Bottom)
{
    /// <summary>More than there are levels for.</summary>
    const int Most = 500;

    public MapWay Way { get; init; } = MapWay.Main;
    public MapShape Shape => Way.Shapes[mEntity_Index];
    public float Height => Shape.Height;
    public float Top => Bottom + Height;
    public bool IsMirrored => Number / Way.Shapes.Count % 2 == 1;
    public MapRegion Region => Way.Region ?? MapRegion.Of(Number);
    public uint Ground => Colour.Lit(Region.Ground, MapRegion.LightOn(Number));

    /// <summary>What its lower edge looks like. Next to the shortest block there is no room for a river.</summary>
    public MapSeam Seam => Way.Region != null ? MapSeam.None : MapRegion.BeginsAt(Number) ? MapSeam.Border : Region.River != "" && Number % 5 is 2 or 4 && mEntity_Index != 9 ? MapSeam.River : MapSeam.None;

    /// <summary>The one above it.</summary>
    public MapElement Next => this with { Number = Number + 1, mEntity_Index = (mEntity_Index + 1) % Way.Shapes.Count, mStartIndex = mStartIndex + Shape.Points.Length, Bottom = Top };

    /// <summary>On which a level lies.</summary>
    public static MapElement OfLevel(int level)
    {
        var block = new MapElement(0, 0, 0, 0);
        while (block.Next is var next && next.mStartIndex <= level + LevelMap.ID_Offset) block = next;
        return block;
    }

    /// <summary>As the map counts: from the middle of its lower end, upwards.</summary>
    public Vector2 PlaceOf(int point) => Mirror(Shape.Points[point]) + new Vector2(0, Bottom);

    public Vector2 Mirror(Vector2 place) => IsMirrored ? place with { X = -place.X } : place;

    /// <summary>From the lowest one up to the first that has none of so many points any more.</summary>
    public static List<MapElement> Lay(int points)
    {
        var blocks = new List<MapElement> { new(0, 0, 0, 0) };
        while (blocks[^1].mStartIndex < points && blocks.Count < Most) blocks.Add(blocks[^1].Next);
        return blocks;
    }
}

/// <summary>How a block lies on the one below it.</summary>
public enum MapSeam { None, River, Border }
