namespace Cubegrove.Game.App;

/// <summary>
/// The cells around a cell of a grid, as offsets sorted by distance. With them, things can be placed around a point without overlapping.
/// </summary>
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

    /// <summary>Returns the offsets at these positions of the sorted list; 0 is the cell itself. Skips positions beyond the end.</summary>
    public List<(int X, int Y)> GetOffsetsForRadii(IEnumerable<int> places) =>
        [.. places.Where(static place => place >= 0 && place < Ordered.Length).Select(static place => Ordered[place])];
}
