using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>Finds places for things on a block: never on the road or on each other's toes. The same block always looks the same.</summary>
sealed class Scatter
{
    /// <summary>A thing that has found its place.</summary>
    public readonly record struct Placed(string Drawing, Vector2 Place, float Size, bool IsMirrored);

    const int Tries = 30;
    /// <summary>Half of the road's width, with its shoulders.</summary>
    const float Road = 48;
    /// <summary>Trees may reach over the sides, but their middles stay inside, in the wind, too: what is turned shows whole or not at all.</summary>
    const float Side = 8;

    readonly List<(Vector2 Middle, Vector2 Half, bool IsWood)> taken = [];
    readonly List<Vector2> road = [];
    Dice dice = new(0);
    float height, reach;
    int block;

    /// <summary>All that stands on the block.</summary>
    public List<Placed> Things { get; } = [];

    /// <param name="reach">From the middle to both sides.</param>
    public void Begin(MapElement block, float reach)
    {
        (dice, height, this.reach, this.block) = (new((ulong)block.Number), block.Height, reach, block.Number);
        taken.Clear();
        road.Clear();
        Things.Clear();
        foreach (var piece in block.Shape.Road) road.Add(block.Mirror(piece.Place));
        // what stands at the upper edge reaches over the next block's road
        var next = block.Next;
        foreach (var piece in next.Shape.Road)
            if (piece.Place.Y < 250) road.Add(next.Mirror(piece.Place) + new Vector2(0, height));
    }

    /// <summary>Keeps a place free: nothing else will stand there.</summary>
    public void KeepFree(Vector2 middle, Vector2 half) => taken.Add((middle, half, false));

    /// <summary>One after the other, so that the same ones stand far apart; each block goes on where the last one ended.</summary>
    public T Deal<T>(T[] all, int number) => all[(block * 4 + number) % all.Length];

    public string OneOf(string[] names) => names[dice.Below(names.Length)];
    public float Between(float from, float to) => dice.Between(from, to);

    /// <summary>Where the road leaves the most room. Gives the middle of the ground on which it stands, or nothing if there is no room.</summary>
    public Vector2? Place(MapGroup group)
    {
        var isMirrored = dice.Below(2) == 0;
        var (middle, half) = group.Extent;
        if (isMirrored) middle.X = -middle.X;
        var (best, most) = (default(Vector2?), 0f);
        for (var i = 0; i < Tries; i++)
        {
            var at = new Vector2(dice.Between(half.X - reach, reach - half.X), dice.Between(half.Y, height));
            if (RoomOnRoad(at, half) is var room && room > most && !IsTaken(at, half, 1, isWood: false)) (best, most) = (at, room);
        }
        if (best is not { } found) return null;
        taken.Add((found, half, false));
        foreach (var part in group.Parts)
            Things.Add(new(part.Drawing, found - middle + (isMirrored ? part.Place with { X = -part.Place.X } : part.Place), part.Size, isMirrored));
        return found - new Vector2(0, half.Y / 2);
    }

    /// <summary>One of many around a place; smaller or larger than drawn.</summary>
    /// <param name="apart">How much of their sizes has to lie between them: a wood may be dense.</param>
    public void PlaceNear(Vector2 middle, Vector2 around, string drawing, float apart, bool isWood)
    {
        var size = dice.Between(.72f, isWood ? 1.22f : 1.05f);
        var (above, half) = MapThing.Extent(drawing, size);
        for (var i = 0; i < Tries / 3; i++)
        {
            var place = middle + new Vector2(dice.Between(-around.X, around.X), dice.Between(-around.Y, around.Y));
            if (MathF.Abs(place.X) > reach - (isWood ? Side : half.X) || place.Y < 0 || place.Y > height) continue;
            if (RoomOnRoad(place + above, half) <= 0 || IsTaken(place + above, half, apart, isWood)) continue;
            taken.Add((place + above, half, isWood));
            Things.Add(new(drawing, place, size, dice.Below(2) == 0));
            return;
        }
    }

    /// <summary>How far it keeps from the road; below 0 it lies on it.</summary>
    float RoomOnRoad(Vector2 at, Vector2 half)
    {
        var nearest = float.MaxValue;
        foreach (var piece in road) nearest = MathF.Min(nearest, Vector2.DistanceSquared(piece, Vector2.Clamp(piece, at - half, at + half)));
        return MathF.Sqrt(nearest) - Road;
    }

    /// <summary>Only trees may stand before trees.</summary>
    bool IsTaken(Vector2 at, Vector2 half, float apart, bool isWood)
    {
        foreach (var (middle, size, isTree) in taken)
        {
            var far = isWood && isTree ? apart : .92f;
            if (Math.Abs(at.X - middle.X) < (half.X + size.X) * far && Math.Abs(at.Y - middle.Y) < (half.Y + size.Y) * far) return true;
        }
        return false;
    }
}
