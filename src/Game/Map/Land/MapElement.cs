using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>
/// Block of the map. The map consists of blocks above each other, which have ten different shapes. The shapes repeat, and every second
/// repetition is mirrored. Each block has some points for levels, which are numbered from the lower end of the map.
/// </summary>
/// <param name="Number">Zero-based position among the blocks, counted from the lower end of the map.</param>
/// <param name="mEntity_Index">Index of the shape in <see cref="Way"/>.</param>
/// <param name="mStartIndex">Number of the block's first point.</param>
/// <param name="Bottom">Distance between the lower end of the map and the lower edge of the block, in map units.</param>
public sealed record MapElement(int Number, int mEntity_Index, int mStartIndex, float Bottom)
{
    /// <summary>Limit for the number of blocks, far more than the levels need.</summary>
    const int MaxBlocks = 500;

    public MapWay Way { get; init; } = MapWay.Main;
    public MapShape Shape => Way.Shapes[mEntity_Index];
    public float Height => Shape.Height;
    public float Top => Bottom + Height;
    public bool IsMirrored => Number / Way.Shapes.Count % 2 == 1;
    public MapRegion Region => Way.Region ?? MapRegion.Of(Number);
    public uint Ground => Colour.Lit(Region.Ground, MapRegion.LightOn(Number));

    /// <summary>What separates this block from the one below it.</summary>
    public MapSeam Seam => Way.Region != null ? MapSeam.None
        : MapRegion.BeginsAt(Number) ? MapSeam.Border
        : HasRiver ? MapSeam.River
        : MapSeam.None;

    bool HasRiver => Region.River != "" && Number % 5 is 2 or 4 && mEntity_Index != 9;         // the tenth shape is too short for a river

    /// <summary>Block above this one.</summary>
    public MapElement Next => this with
    {
        Number = Number + 1,
        mEntity_Index = (mEntity_Index + 1) % Way.Shapes.Count,
        mStartIndex = mStartIndex + Shape.Points.Length,
        Bottom = Top,
    };

    /// <summary>Returns the block on which a level lies.</summary>
    public static MapElement OfLevel(int level)
    {
        var block = new MapElement(0, 0, 0, 0);
        while (block.Next is var next && next.mStartIndex <= level + LevelMap.ID_Offset) block = next;
        return block;
    }

    /// <summary>Returns the position of one of the block's points, in map units from the middle of the map's lower end.</summary>
    public Vector2 PlaceOf(int point) => Mirror(Shape.Points[point]) + new Vector2(0, Bottom);

    public Vector2 Mirror(Vector2 place) => IsMirrored ? place with { X = -place.X } : place;

    /// <summary>Creates the blocks from the bottom up to the first one that begins after the given number of points.</summary>
    public static List<MapElement> CreateBlocks(int points)
    {
        var blocks = new List<MapElement> { new(0, 0, 0, 0) };
        while (blocks[^1].mStartIndex < points && blocks.Count < MaxBlocks) blocks.Add(blocks[^1].Next);
        return blocks;
    }
}

/// <summary>What separates two blocks: nothing, a river, or the border between two regions.</summary>
public enum MapSeam { None, River, Border }
