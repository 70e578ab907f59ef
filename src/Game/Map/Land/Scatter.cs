using System.Numerics;
namespace Cubegrove.Game.Map.Land;

/// <summary>Finds places for things on a block: never on the road or on each other's toes. The same block always looks the same.</summary>
sealed class Scatter
{
    const int Tries = 25;
    /// <summary>Half of the road's width, with its shoulders.</summary>
    const float Road = 48;
    readonly List<(Vector2 Middle, Vector2 Half)> taken = [];
    readonly List<Vector2> road = [];
    Dice dice = new(0);
    float height;
    int block;

    public void Begin(MapElement block)
    {
        (dice, height, this.block) = (new((ulong)block.Number), block.Height, block.Number);
        taken.Clear();
        road.Clear();
        foreach (var piece in block.Shape.Road) road.Add(block.Mirror(piece.Place));
        // what stands at the upper edge reaches over the next block's road
        var next = block.Next;
        foreach (var piece in next.Shape.Road)
            if (piece.Place.Y < 250) road.Add(next.Mirror(piece.Place) + new Vector2(0, height));
    }

    /// <summary>Nothing stands there.</summary>
    public void KeepFree(Vector2 middle, Vector2 half) => taken.Add((middle, half));

    /// <summary>One after the other, so that the same ones stand far apart; each block begins elsewhere.</summary>
    public string Deal(string[] names, int number) => names[(block * 2 + number) % names.Length];

    public string OneOf(string[] names) => names[dice.Below(names.Length)];
    public bool Coin() => dice.Below(2) == 0;
    public float Between(float from, float to) => dice.Between(from, to);

    /// <summary>Nowhere, after some tries.</summary>
    /// <param name="apart">How much of their sizes has to lie between things: a wood may be dense.</param>
    /// <param name="inside">How far it keeps from the sides, in halves of its width.</param>
    public Vector2? PlaceFor(string drawing, float apart, float inside)
    {
        var (middle, half) = MapThing.Extent(drawing);
        var room = MapShape.Width / 2 - inside * half.X;
        for (var i = 0; i < Tries; i++)
        {
            var place = new Vector2(dice.Between(-room, room), dice.Between(0, height));
            var at = place + middle;
            if (IsOnRoad(at, half) || IsTaken(at, half, apart)) continue;
            taken.Add((at, half));
            return place;
        }
        return null;
    }

    bool IsOnRoad(Vector2 at, Vector2 half)
    {
        foreach (var piece in road)
            if (Vector2.Distance(piece, Vector2.Clamp(piece, at - half, at + half)) < Road) return true;
        return false;
    }

    bool IsTaken(Vector2 at, Vector2 half, float apart)
    {
        foreach (var (middle, reach) in taken)
            if (Math.Abs(at.X - middle.X) < (half.X + reach.X) * apart && Math.Abs(at.Y - middle.Y) < (half.Y + reach.Y) * apart) return true;
        return false;
    }
}
