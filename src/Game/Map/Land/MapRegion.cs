namespace Cubegrove.Game.Map;

/// <summary>
/// Region of the map, such as a meadow or a desert: its colours, drawings and small scenes. The names of most drawings begin with the name
/// of their region. A drawing that is listed twice appears twice as often.
/// </summary>
/// <param name="Ground">Colour of the ground.</param>
/// <param name="Light">Colour of the lighter spots on the ground.</param>
public sealed partial record MapRegion(string Name, uint Ground, uint Light)
{
    /// <summary>Number of blocks that each region covers.</summary>
    const int Blocks = 5;
    const uint White = 0xffffff;

    /// <summary>Small scenes in the format of <see cref="MapGroup"/>. The first drawing of each scene stands in its middle.</summary>
    public string[] Groups { init => Scenes = [.. value.Select(group => new MapGroup(Name, group))]; }
    public MapGroup[] Scenes { get; private init; } = [];

    /// <summary>Trees and other drawings that stand close together at the sides of the map.</summary>
    public string[] Woods { get; init => field = Drawings(value); } = [];
    /// <summary>
    /// Smallest distance between two drawings of <see cref="Woods"/>, relative to their sizes. A smaller value allows denser woods.
    /// </summary>
    public float Density { get; init; } = .4f;
    /// <summary>Small drawings, such as flowers. They are placed in groups of three equal ones.</summary>
    public string[] Small { get; init => field = Drawings(value); } = [];
    /// <summary>Drawings that lie flat on the ground, such as grass or waves. Other things may cover them.</summary>
    public string[] Flat { get; init => field = Drawings(value); } = [];
    /// <summary>Animals that fly over the map.</summary>
    public string[] Fliers { get; init => field = Drawings(value); } = [];
    public uint Clouds { get; init; } = White;

    /// <summary>Picture of the region seen from the ground, shown behind the board and while scenes change.</summary>
    public string View => $"scene/{Name}";

    /// <summary>Drawing that represents the region in the chapter list.</summary>
    public string Sign => Scenes[0].Parts[0].Drawing;

    public string Road { get; init; } = "road-sand";
    /// <summary>Drawing of a river between two blocks. Empty if the region has no rivers.</summary>
    public string River { get; init; } = "";
    public string Bridge { get; init; } = "bridge";

    bool IsBlue => (Ground & 0xff) > Ground >> 16;

    /// <summary>Colour of the darker spots on the ground.</summary>
    public uint Shade => Colour.Mix(Ground, 0, .09f);

    static string[] Drawings(string[] names) => [.. names.Select(static name => $"map/{name}")];

    // ---- position on the map

    public static MapRegion Of(int block) => FestivalRegion ?? All[block / Blocks % All.Length];

    /// <summary>Region that covers the whole map during a festival, or null.</summary>
    static MapRegion? FestivalRegion => Festivals.Instance.Current is { Region: not "" } festival ? FindByName(festival.Region) : null;
    static MapRegion? FindByName(string name) => Array.Find(All, region => region.Name == name);

    /// <summary>Returns the region at a height on the map, in map units.</summary>
    public static MapRegion At(float height)
    {
        var (rounds, rest) = ((int)(height / MapShape.HeightOfAll), height % MapShape.HeightOfAll);
        return Of(rounds * MapShape.All.Count + (rest < Blocks * MapShape.All[0].Height ? 0 : Blocks));
    }

    /// <summary>True if another region begins with this block.</summary>
    public static bool BeginsAt(int block) => block % Blocks == 0;

    // ---- light

    static readonly uint[] lights = [White, 0xffe6b4, 0xe9e2ff, 0xffe0dc, 0xe2f4ff, 0xffeac0];

    /// <summary>
    /// Returns the colour of the light on a block. Each time the regions repeat, they have another light, so that they look different. The
    /// colour changes gradually over several blocks.
    /// </summary>
    public static uint LightOn(int block)
    {
        const float change = 10;                             // number of blocks until the light has its full colour
        const float onBlue = .25f;                           // snow would look like sand in full yellow light, and the sea green
        var journey = Blocks * All.Length;
        var fromEnd = Math.Min(block % journey, journey - 1 - block % journey);
        return Colour.Mix(White, lights[block / journey % lights.Length], Math.Min(1, fromEnd / change) * (Of(block).IsBlue ? onBlue : 1));
    }
}
