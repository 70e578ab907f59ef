using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>
/// Block of the map: a section of the full width with one of the ten shapes. The shapes repeat, and every second repetition is
/// mirrored. Level points are numbered through all blocks; the first points have no level.
/// </summary>
/// <param name="Number">Zero-based, from the bottom of the map.</param>
/// <param name="mEntity_Index">Index of the shape in <see cref="Way"/>.</param>
/// <param name="mStartIndex">Number of the block's first point.</param>
/// <param name="Bottom">Height of the lower edge, in map units from the bottom of the map.</param>
public sealed record MapElement(int Number, int mEntity_Index, int mStartIndex, float Bottom)
{
    /// <summary>Largest number of blocks; far more than the levels need.</summary>
    const int Most = 500;

    public MapWay Way { get; init; } = MapWay.Main;
    public MapShape Shape => Way.Shapes[mEntity_Index];
    public float Height => Shape.Height;
    public float Top => Bottom + Height;
    public bool IsMirrored => Number / Way.Shapes.Count % 2 == 1;
    public MapRegion Region => Way.Region ?? MapRegion.Of(Number);
    public uint Ground => Colour.Lit(Region.Ground, MapRegion.LightOn(Number));

    /// <summary>Border to the block below: none, a river, or the border of another region.</summary>
    public MapSeam Seam => Way.Region != null ? MapSeam.None
        : MapRegion.BeginsAt(Number) ? MapSeam.Border
        : HasRiver ? MapSeam.River
        : MapSeam.None;

    /// <summary>The tenth and shortest shape has no room for a river.</summary>
    bool HasRiver => Region.River != "" && Number % 5 is 2 or 4 && mEntity_Index != 9;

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

    /// <summary>Returns the position of one of the block's points, in map units from the middle of the map's lower edge.</summary>
    public Vector2 PlaceOf(int point) => Mirror(Shape.Points[point]) + new Vector2(0, Bottom);

    public Vector2 Mirror(Vector2 place) => IsMirrored ? place with { X = -place.X } : place;

    /// <summary>Creates the blocks from the bottom up to the first one that begins after the given number of points.</summary>
    public static List<MapElement> CreateBlocks(int points)
    {
        var blocks = new List<MapElement> { new(0, 0, 0, 0) };
        while (blocks[^1].mStartIndex < points && blocks.Count < Most) blocks.Add(blocks[^1].Next);
        return blocks;
    }
}

/// <summary>Border between a block and the one below it.</summary>
public enum MapSeam { None, River, Border }
