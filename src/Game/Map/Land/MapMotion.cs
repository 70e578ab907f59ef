using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>
/// Animation of a drawing on the map, such as a swaying tree or a mill with turning sails. Movements are functions of the time, so they
/// have no state.
/// </summary>
/// <param name="Whole">Movement of the whole drawing.</param>
/// <param name="Part">Drawing of a part that moves separately, such as the sails of a mill. Empty if there is none.</param>
/// <param name="PartAt">Position of the part on the whole drawing.</param>
/// <param name="OfPart">Movement of the part.</param>
sealed record MapMotion(MapMotion.Movement Whole, string Part = "", Vector2 PartAt = default, MapMotion.Movement? OfPart = null)
{
    /// <summary>Moves or turns a node.</summary>
    /// <param name="home">Position of the node at rest.</param>
    /// <param name="time">Game time in seconds.</param>
    public delegate void Movement(Node node, Vector2 home, float time);

    static readonly Movement
        Still = static (_, _, _) => { },
        Sways = static (node, _, time) => node.Turn = 1.3f * MathF.Sin(time * 1.3f),
        Rocks = static (node, home, time) =>
        {
            node.Turn = 4 * MathF.Sin(time * 1.1f);
            node.Position = home + new Vector2(0, 3 * MathF.Sin(time * 1.7f));
        },
        Bobs = static (node, home, time) => node.Position = home + new Vector2(0, 7 * MathF.Sin(time * 1.2f)),
        Spins = static (node, _, time) => node.Turn = time * 40 % 360,
        Flickers = static (node, _, time) => node.Alpha = .7f + .2f * MathF.Sin(time * 2.3f) + .1f * MathF.Sin(time * 7.1f),
        // the beam of a lighthouse that turns, seen from the side
        Circles = static (node, _, time) => (node.Scale.X, node.Alpha) = (MathF.Cos(time), .35f + .45f * MathF.Abs(MathF.Cos(time))),
        // two hops, then a pause
        Hops = static (node, home, time) =>
        {
            var height = time % 4 < 1 ? 18 * MathF.Abs(MathF.Sin(time % 4 * MathF.Tau)) : 0;
            node.Position = home + new Vector2(0, height);
        },
        // left and right, with a pause at both ends
        Walks = static (node, home, time) => node.Position = home + new Vector2(20 * Math.Clamp(1.6f * MathF.Sin(time * .7f), -1, 1), 0),
        Rolls = static (node, home, time) =>
        {
            node.Position = home + new Vector2(36 * MathF.Sin(time * .6f), 0);
            node.Turn = -110 * MathF.Sin(time * .6f);
        };

    public static readonly MapMotion None = new(Still);

    static readonly Dictionary<string, MapMotion> table = new()
    {
        ["map/meadow-mill"] = new(Still, "map/meadow-mill-sails", new(0, 117), Spins),
        ["map/harbour-lighthouse"] = new(Still, "map/harbour-beam", new(0, 128), Circles),
        ["map/night-lamp"] = Shines(65), ["map/snow-lamp"] = Shines(65), ["map/night-lantern"] = Shines(18),
        ["map/night-mushroom"] = Shines(28), ["map/night-mushroom-rose"] = Shines(28), ["map/night-crystal"] = Shines(24),
        ["map/night-camp"] = new(Still, "map/night-halo", new(45, 12), Flickers),
        ["map/desert-weed"] = new(Rolls),
    };

    const string
        Swaying = """
            meadow-tree meadow-apples meadow-daisy meadow-marguerite meadow-tulip
            woods-fir woods-fir-light woods-oak beach-palm
            orchard-orange orchard-lemon orchard-cherry orchard-plum orchard-sunflower
            mountains-pine mountains-flag mountains-edelweiss
            snow-fir snow-fir-blue night-tree night-fir
            blossom-cherry blossom-cherry-rose blossom-maple blossom-bamboo
            """,
        Rocking = """
            lagoon-boat lagoon-boat-violet lagoon-raft lagoon-buoy lagoon-duck
            harbour-ship harbour-cutter harbour-cutter-tanger harbour-sail harbour-tug harbour-buoy harbour-barrel
            clouds-kite
            """,
        Bobbing = """
            lagoon-turtle lagoon-lily harbour-whale
            clouds-balloon clouds-balloon-violet clouds-balloon-lime clouds-airship clouds-star clouds-moon
            clouds-castle clouds-temple clouds-heap clouds-heap-rose
            """,
        Hopping = "meadow-sheep orchard-bunny lagoon-dolphin mountains-goat snow-penguin blossom-panda",
        Walking = "woods-hedgehog beach-crab desert-lizard clouds-plane";

    static MapMotion()
    {
        (Movement, string)[] groups = [(Sways, Swaying), (Rocks, Rocking), (Bobs, Bobbing), (Hops, Hopping), (Walks, Walking)];
        foreach (var (movement, names) in groups)
            foreach (var name in names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)) table.Add($"map/{name}", new(movement));
    }

    static MapMotion Shines(float height) => new(Still, "map/night-halo", new(0, height), Flickers);

    public static MapMotion Of(string name) => table.GetValueOrDefault(name, None);
}
