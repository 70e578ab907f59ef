using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>
/// Finds random places for things on a block, away from the road and from each other. A block gets the same places each time it is shown.
/// </summary>
sealed class Scatter
{
    /// <summary>Drawing with the place that was found for it.</summary>
    public readonly record struct Placed(string Drawing, Vector2 Place, float Size, bool IsMirrored);

    const int Tries = 30;
    /// <summary>Distance that things keep from the middle of the road.</summary>
    const float RoadDistance = 48;
    /// <summary>
    /// Smallest distance between the middle of a tree and the side of the landscape. A swaying tree is drawn as a whole or not at all,
    /// depending on its middle, which must therefore stay inside.
    /// </summary>
    const float SideDistance = 8;

    readonly List<(Vector2 Middle, Vector2 Half, bool IsWood)> taken = [];
    readonly List<Vector2> road = [];
    Dice dice = new(0);
    float height, reach;
    int block;

    /// <summary>All things that were placed on the block.</summary>
    public List<Placed> Things { get; } = [];

    /// <summary>Starts a block without any things.</summary>
    /// <param name="reach">Distance from the middle to the left and right side of the landscape, in map units.</param>
    public void Begin(MapElement block, float reach)
    {
        (dice, height, this.reach, this.block) = (new((ulong)block.Number), block.Height, reach, block.Number);
        taken.Clear();
        road.Clear();
        Things.Clear();
        foreach (var piece in block.Shape.Road) road.Add(block.Mirror(piece.Place));
        // things at the upper edge may cover the road of the next block
        var next = block.Next;
        foreach (var piece in next.Shape.Road)
            if (piece.Place.Y < 250) road.Add(next.Mirror(piece.Place) + new Vector2(0, height));
    }

    /// <summary>Reserves an area in which nothing will be placed.</summary>
    public void KeepFree(Vector2 middle, Vector2 half) => taken.Add((middle, half, false));

    /// <summary>
    /// Returns the entries of a list in turn, so that equal things are far apart. Each block starts with another entry.
    /// </summary>
    public T Deal<T>(T[] all, int number) => all[(block * 4 + number) % all.Length];

    public string OneOf(string[] names) => names[dice.Below(names.Length)];
    public float Between(float from, float to) => dice.Between(from, to);

    /// <summary>
    /// Places a scene as far away from the road as possible. Returns the middle of the ground on which it stands, or null if there
    /// is no room.
    /// </summary>
    public Vector2? Place(MapGroup group)
    {
        var isMirrored = dice.Below(2) == 0;
        var (middle, half) = group.Extent;
        if (isMirrored) middle.X = -middle.X;
        var (best, most) = (default(Vector2?), 0f);
        for (var i = 0; i < Tries; i++)
        {
            var at = new Vector2(dice.Between(half.X - reach, reach - half.X), dice.Between(half.Y, height));
            var distance = DistanceToRoad(at, half);
            if (distance > most && !IsTaken(at, half, apart: 1, isWood: false)) (best, most) = (at, distance);
        }
        if (best is not { } found) return null;
        taken.Add((found, half, false));
        foreach (var part in group.Parts)
        {
            var offset = isMirrored ? part.Place with { X = -part.Place.X } : part.Place;
            Things.Add(new(part.Drawing, found - middle + offset, part.Size, isMirrored));
        }
        return found - new Vector2(0, half.Y / 2);
    }

    /// <summary>Places a drawing with a random size near a point, if there is room.</summary>
    /// <param name="around">Largest distance from the point.</param>
    /// <param name="apart">Smallest distance between two trees, relative to their sizes.</param>
    public void PlaceNear(Vector2 middle, Vector2 around, string drawing, float apart, bool isWood)
    {
        var size = dice.Between(.72f, isWood ? 1.22f : 1.05f);
        var (offset, half) = MapThing.Extent(drawing, size);
        for (var i = 0; i < Tries / 3; i++)
        {
            var place = middle + new Vector2(dice.Between(-around.X, around.X), dice.Between(-around.Y, around.Y));
            if (MathF.Abs(place.X) > reach - (isWood ? SideDistance : half.X) || place.Y < 0 || place.Y > height) continue;
            if (DistanceToRoad(place + offset, half) <= 0 || IsTaken(place + offset, half, apart, isWood)) continue;
            taken.Add((place + offset, half, isWood));
            Things.Add(new(drawing, place, size, dice.Below(2) == 0));
            return;
        }
    }

    /// <summary>Returns how much farther an area is from the road than it must be. Zero or less if it is too near.</summary>
    float DistanceToRoad(Vector2 at, Vector2 half)
    {
        var nearest = float.MaxValue;
        foreach (var piece in road)
        {
            var closest = Vector2.Clamp(piece, at - half, at + half);
            nearest = MathF.Min(nearest, Vector2.DistanceSquared(piece, closest));
        }
        return MathF.Sqrt(nearest) - RoadDistance;
    }

    /// <summary>True if another thing is too near. Trees may overlap each other.</summary>
    bool IsTaken(Vector2 at, Vector2 half, float apart, bool isWood)
    {
        foreach (var (middle, size, isTree) in taken)
        {
            var factor = isWood && isTree ? apart : .92f;
            var (distanceX, distanceY) = (Math.Abs(at.X - middle.X), Math.Abs(at.Y - middle.Y));
            if (distanceX < (half.X + size.X) * factor && distanceY < (half.Y + size.Y) * factor) return true;
        }
        return false;
    }
}
