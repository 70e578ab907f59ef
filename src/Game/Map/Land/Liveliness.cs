using System.Numerics;
namespace Cubegrove.Game.Map.Land;

/// <summary>How a thing on the map moves, and a part of it.</summary>
sealed record Liveliness(Liveliness.Movement Whole, string Part, Vector2 PartAt, Liveliness.Movement OfPart)
{
    public delegate void Movement(Node node, Vector2 home, float time);

    static readonly Movement
        Still = static (_, _, _) => { },
        Sways = static (node, _, time) => node.Turn = 1.4f * MathF.Sin(time * 1.3f),
        Rocks = static (node, home, time) =>
        {
            node.Turn = 4 * MathF.Sin(time * 1.1f);
            node.Position = home + new Vector2(0, 3 * MathF.Sin(time * 1.7f));
        },
        Bobs = static (node, home, time) => node.Position = home + new Vector2(0, 7 * MathF.Sin(time * 1.2f)),
        Spins = static (node, _, time) => node.Turn = time * 40 % 360,
        Glows = static (node, _, time) => node.Alpha = .65f + .35f * MathF.Sin(time * 2),
        // a hop, and another, then a rest
        Hops = static (node, home, time) => node.Position = home + new Vector2(0, time % 4 < 1 ? 18 * MathF.Abs(MathF.Sin(time % 4 * MathF.Tau)) : 0),
        // there and back, with a rest at both ends
        Walks = static (node, home, time) => node.Position = home + new Vector2(22 * Math.Clamp(1.6f * MathF.Sin(time * .8f), -1, 1), 0);

    public static readonly Liveliness None = new(Still, "", default, Still);

    static readonly Dictionary<string, Liveliness> table = new()
    {
        ["meadow-mill"] = new(Still, "meadow-mill-sails", new(0, 117), Spins),
    };

    public static Liveliness Of(string name) => table.GetValueOrDefault(name, None);
}
