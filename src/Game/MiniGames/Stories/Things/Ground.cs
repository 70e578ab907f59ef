using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Piece of ground with grass on top. If it is inclined, things roll down.</summary>
public sealed class Ground : Node
{
    /// <summary>Width by which the grass reaches over the edges.</summary>
    const float Overhang = .06f;
    /// <summary>Ground that is higher than this shows stones in the earth.</summary>
    const float DeepFrom = 3;

    static readonly string[]
        Plants = ["stories/plant-0", "stories/plant-1", "stories/plant-2", "stories/plant-1", "stories/plant-3"],
        Stones = ["stories/earth-0", "stories/earth-2", "stories/earth-1", "stories/earth-0", "stories/earth-2"];

    public Ground(float left, float right, float top, float height = .5f, float turn = 0)
    {
        var size = new Vector2(right - left, height);
        (Position, Turn, Order) = (new((left + right) / 2, top - height / 2), turn, -1);
        if (turn == 0) Scatter(Plants, from: .7f, apart: 1.7f, size, static _ => .3f);
        Add(new Sprite(height < 1 ? "stories/ledge" : "stories/ground")
        {
            Size = size + new Vector2(2 * Overhang, Overhang),
            Position = new(0, Overhang / 2),
        });
        if (height > DeepFrom) Scatter(Stones, from: 1.3f, apart: 1.9f, size, static number => -1.3f - number % 4 * .55f);
        Attach(new Solid(SolidLayer.Ground, size));
    }

    /// <summary>
    /// Places pictures along the ground at equal distances. They vary with the position of the ground, but aren't random.
    /// </summary>
    void Scatter(string[] pictures, float from, float apart, Vector2 size, Func<int, float> aboveTop)
    {
        var number = (int)(7 * (Position.X + Position.Y) + 700);
        for (var x = from; x < size.X - .5f; x += apart, number++)
            Add(new Sprite(pictures[number % pictures.Length]) { Position = new(x - size.X / 2, size.Y / 2 + aboveTop(number)) });
    }
}
