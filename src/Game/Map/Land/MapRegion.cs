namespace Cubegrove.Game.Map;

/// <summary>A country on the way. Its drawings are named after it; one that stands twice in a list comes twice as often.</summary>
/// <param name="Ground">The colour of its ground.</param>
/// <param name="Light">That of lighter spots on it.</param>
public sealed partial record MapRegion(string Name, uint Ground, uint Light)
{
    /// <summary>Half a round of shapes.</summary>
    const int Blocks = 5;
    const uint White = 0xffffff;

    /// <summary>Small scenes, each written as its things with their places and sizes; the first one stands in the middle.</summary>
    public string[] Groups { init => Scenes = [.. value.Select(group => new MapGroup(Name, group))]; }
    public MapGroup[] Scenes { get; private init; } = [];

    /// <summary>Stand close together at the sides of the map.</summary>
    public string[] Woods { get; init => field = Drawings(value); } = [];
    /// <summary>How far apart, in parts of their sizes.</summary>
    public float Density { get; init; } = .4f;
    /// <summary>Grows or lies here and there, a few of a kind.</summary>
    public string[] Small { get; init => field = Drawings(value); } = [];
    /// <summary>Lies flat on the ground; one may walk over it.</summary>
    public string[] Flat { get; init => field = Drawings(value); } = [];
    /// <summary>Passes by in the air.</summary>
    public string[] Fliers { get; init => field = Drawings(value); } = [];
    public uint Clouds { get; init; } = White;

    /// <summary>Seen by who stands in it: behind the board and between levels.</summary>
    public string View => $"scene/{Name}";

    /// <summary>Stands for it where there is room for one thing only.</summary>
    public string Sign => Scenes[0].Parts[0].Drawing;

    public string Road { get; init; } = "road-sand";
    /// <summary>Runs across between two blocks; empty where none is.</summary>
    public string River { get; init; } = "";
    public string Bridge { get; init; } = "bridge";

    bool IsBlue => (Ground & 0xff) > Ground >> 16;

    /// <summary>The colour of darker spots on the ground.</summary>
    public uint Shade => Colour.Mix(Ground, 0, .09f);

    static string[] Drawings(string[] names) => [.. names.Select(static name => $"map/{name}")];

    // ---- where they are

    public static MapRegion Of(int block) => OfFestival ?? All[block / Blocks % All.Length];

    static MapRegion? OfFestival => Festivals.Instance.Now is { Country: not "" } festival ? Called(festival.Country) : null;
    static MapRegion? Called(string name) => Array.Find(All, region => region.Name == name);

    /// <summary>The region at a height on the map.</summary>
    public static MapRegion At(float height)
    {
        var (rounds, rest) = ((int)(height / roundOfShapes), height % roundOfShapes);
        return Of(rounds * MapShape.All.Count + (rest < Blocks * MapShape.All[0].Height ? 0 : Blocks));
    }

    static readonly float roundOfShapes = MapShape.All.Sum(static shape => shape.Height);

    /// <summary>Another region begins with this block.</summary>
    public static bool BeginsAt(int block) => block % Blocks == 0;

    // ---- in which light

    static readonly uint[] lights = [White, 0xffe6b4, 0xe9e2ff, 0xffe0dc, 0xe2f4ff, 0xffeac0];

    /// <summary>Who comes to a region again finds it in another light: golden, at dusk, in the morning. It changes little by little.</summary>
    public static uint LightOn(int block)
    {
        const float change = 10, onBlue = .25f;              // in full light snow would be sand, and the sea green
        var journey = Blocks * All.Length;
        var fromEnd = Math.Min(block % journey, journey - 1 - block % journey);
        return Colour.Mix(White, lights[block / journey % lights.Length], Math.Min(1, fromEnd / change) * (Of(block).IsBlue ? onBlue : 1));
    }
}
