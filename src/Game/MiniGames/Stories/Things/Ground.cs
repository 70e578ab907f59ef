using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Grass over earth: things lie on it, and roll down where it slants.</summary>
public sealed class Ground : Node
{
    /// <summary>The grass hangs over its edges.</summary>
    const float Over = .06f;
    const float DeepFrom = 3;

    static readonly string[]
        Plants = ["stories/plant-0", "stories/plant-1", "stories/plant-2", "stories/plant-1", "stories/plant-3"],
        Finds = ["stories/earth-0", "stories/earth-2", "stories/earth-1", "stories/earth-0", "stories/earth-2"];

    public Ground(float left, float right, float top, float height = .5f, float turn = 0)
    {
        var size = new Vector2(right - left, height);
        (Position, Turn, Order) = (new((left + right) / 2, top - height / 2), turn, -1);
        if (turn == 0) Scatter(Plants, from: .7f, apart: 1.7f, size, static _ => .3f);
        Add(new Sprite(height < 1 ? "stories/ledge" : "stories/ground") { Size = size + new Vector2(2 * Over, Over), Position = new(0, Over / 2) });
        if (height > DeepFrom) Scatter(Finds, from: 1.3f, apart: 1.9f, size, static number => -1.3f - number % 4 * .55f);
        Attach(new Solid(SolidLayer.Ground, size));
    }

    /// <summary>Lays pictures on the ground. The same places always get the same ones.</summary>
    void Scatter(string[] pictures, float from, float apart, Vector2 size, Func<int, float> aboveTop)
    {
        var number = (int)(7 * (Position.X + Position.Y) + 700);
        for (var x = from; x < size.X - .5f; x += apart, number++)
            Add(new Sprite(pictures[number % pictures.Length]) { Position = new(x - size.X / 2, size.Y / 2 + aboveTop(number)) });
    }
}
