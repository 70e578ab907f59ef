namespace Cubegrove.Game.App;

/// <summary>All places of a grid around one of them, the nearest first: where things land that are scattered.</summary>
public sealed class CircleBrush
{
    const int Rings = 20;

    static readonly (int X, int Y)[] Ordered =
        [.. from x in Enumerable.Range(-Rings, 2 * Rings + 1)
            from y in Enumerable.Range(-Rings, 2 * Rings + 1)
            let ring = (int)MathF.Sqrt(x * x + y * y)
            where ring < Rings
            orderby ring
            select (x, y)];

    public static CircleBrush Instance => RunningGame.Get<CircleBrush>();

    /// <summary>Of those places, counted from the middle; a place beyond the last is left out.</summary>
    public List<(int X, int Y)> GetOffsetsForRadii(IEnumerable<int> places) =>
        [.. places.Where(static place => place >= 0 && place < Ordered.Length).Select(static place => Ordered[place])];
}
