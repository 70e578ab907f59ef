using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>
/// Shape of a map block: its height, the course of the road, and the positions of the levels on the road. Positions are relative to the
/// middle of the lower edge. Every road begins and ends in the middle of the block, so that all shapes fit together.
/// </summary>
public sealed class MapShape
{
    public const float Width = 720, UsualHeight = 1280;

    /// <summary>Length of road without levels at both ends of a block. Rivers and the borders of regions need this room.</summary>
    const float FreeEnd = 115;
    const float PieceLength = 9;

    /// <summary>Shapes in the order in which they repeat on the map. Together they have 108 levels.</summary>
    public static readonly IReadOnlyList<MapShape> All =
    [
        new(13, UsualHeight, -215, 22, 215, -108),
        new(11, UsualHeight, 205, 41, -184),
        new(13, UsualHeight, 144, -205, -82, 205),
        new(9, UsualHeight, -148, 50, 115),
        new(13, UsualHeight, 215, 0, -215, 129),
        new(12, UsualHeight, -80, 200, 20, -200),
        new(12, UsualHeight, 215, -129, -215),
        new(15, UsualHeight, -185, 205, -205, 185),
        new(9, UsualHeight, 148, -33, -132),
        new(1, 164),
    ];
    public static readonly float HeightOfAll = All.Sum(static shape => shape.Height);

    public float Height { get; }
    public Vector2[] Points { get; }
    public RoadPiece[] Road { get; }

    /// <param name="points">Number of levels.</param>
    /// <param name="bends">Horizontal positions of the bends in the road, from bottom to top. The bends are evenly spaced.</param>
    internal MapShape(int points, float height, params ReadOnlySpan<float> bends)
    {
        Height = height;
        var way = Measure(bends);
        var length = way[^1].Length;
        Points = [.. Enumerable.Range(0, points).Select(i => At(way, LengthAt(i)).Place)];
        var pieces = (int)MathF.Round(length / PieceLength);
        Road = [.. Enumerable.Range(0, pieces).Select(i => At(way, (i + .5f) * length / pieces))];

        float LengthAt(int point) => points == 1 ? length / 2 : FreeEnd + point * (length - 2 * FreeEnd) / (points - 1);
    }

    /// <summary>Returns many places along the road, each with the length of the road between its beginning and this place.</summary>
    List<(Vector2 Place, float Length)> Measure(ReadOnlySpan<float> bends)
    {
        const int steps = 400;
        var bend = Height / (bends.Length + 1);
        List<Vector2> knots = [Vector2.Zero];
        for (var i = 0; i < bends.Length; i++) knots.Add(new(bends[i], bend * (i + 1)));
        knots.Add(new(0, Height));
        // mirrored knots beyond both ends make the road vertical at the edges of the block
        Vector2[] curve = [knots[1] with { Y = -knots[1].Y }, .. knots, knots[^2] with { Y = 2 * Height - knots[^2].Y }];

        List<(Vector2 Place, float Length)> way = [(Vector2.Zero, 0)];
        for (var i = 1; i <= steps; i++)
        {
            var next = Curve.At(curve, (1 + (curve.Length - 3f) * i / steps) / (curve.Length - 1));
            way.Add((next, way[^1].Length + Vector2.Distance(way[^1].Place, next)));
        }
        return way;
    }

    static RoadPiece At(List<(Vector2 Place, float Length)> way, float length)
    {
        var next = way.FindIndex(step => step.Length >= length);
        var (to, from) = (way[next], way[next - 1]);
        var along = to.Place - from.Place;
        var place = Vector2.Lerp(from.Place, to.Place, (length - from.Length) / (to.Length - from.Length));
        return new(place, Matrix3x2.CreateRotation(MathF.Atan2(along.X, along.Y)) * Matrix3x2.CreateTranslation(place.X, -place.Y));
    }
}

/// <summary>Short piece of a road.</summary>
/// <param name="Place">Middle of the piece.</param>
/// <param name="Transform">Moves and rotates the drawing of the piece to its place.</param>
public readonly record struct RoadPiece(Vector2 Place, Matrix3x2 Transform);
