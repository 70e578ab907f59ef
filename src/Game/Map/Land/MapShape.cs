using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>
/// One of the ten kinds of blocks of which the map is made: how its road winds, and where the levels lie on it.
/// Places count from the middle of its lower edge, upwards. Every road begins and ends there, so that any block fits on any other.
/// </summary>
public sealed class MapShape
{
    public const float Width = 720, UsualHeight = 1280;

    /// <summary>The levels keep this far from the edges of the block: there a river may run, or the land change.</summary>
    const float FromEdge = 115;
    const float PieceLength = 9;

    /// <summary>In the order in which they follow each other, again and again: 108 levels in all.</summary>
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

    public float Height { get; }
    public Vector2[] Points { get; }
    public RoadPiece[] Road { get; }

    /// <summary>The bends say how far the road swings out to the right, at equal heights.</summary>
    internal MapShape(int points, float height, params ReadOnlySpan<float> bends)
    {
        Height = height;
        var way = Measure(bends);
        var length = way[^1].Length;
        Points = [.. Enumerable.Range(0, points).Select(i => points == 1 ? At(way, length / 2).Place : At(way, FromEdge + i * (length - 2 * FromEdge) / (points - 1)).Place)];
        var pieces = (int)MathF.Round(length / PieceLength);
        Road = [.. Enumerable.Range(0, pieces).Select(i => At(way, (i + .5f) * length / pieces))];
    }

    /// <summary>Fine steps along the road, and how long it is up to each of them.</summary>
    List<(Vector2 Place, float Length)> Measure(ReadOnlySpan<float> bends)
    {
        const int steps = 400;
        var bend = Height / (bends.Length + 1);
        List<Vector2> knots = [Vector2.Zero];
        for (var i = 0; i < bends.Length; i++) knots.Add(new(bends[i], bend * (i + 1)));
        knots.Add(new(0, Height));
        // as if it came back from both ends in a mirror: so it stands upright there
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

/// <summary>A short stretch of road: its middle, and where that and its direction lead a drawing that stands upright at 0, 0.</summary>
public readonly record struct RoadPiece(Vector2 Place, Matrix3x2 Transform);
