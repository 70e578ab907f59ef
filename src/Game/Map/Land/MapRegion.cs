namespace Cubegrove.Game.Map;

/// <summary>
/// Region of the map: colours, drawings and scenes. The names of its drawings begin with its name. A drawing that is listed twice
/// appears twice as often.
/// </summary>
/// <param name="Ground">Colour of the ground.</param>
/// <param name="Light">Colour of the lighter spots on the ground.</param>
public sealed partial record MapRegion(string Name, uint Ground, uint Light)
{
    /// <summary>Number of blocks that a region covers: half of the ten shapes.</summary>
    const int Blocks = 5;
    const uint White = 0xffffff;

    /// <summary>Small scenes in the format of <see cref="MapGroup"/>. The first drawing of each scene stands in its middle.</summary>
    public string[] Groups { init => Scenes = [.. value.Select(group => new MapGroup(Name, group))]; }
    public MapGroup[] Scenes { get; private init; } = [];

    /// <summary>Trees and other drawings that stand close together at the sides of the map.</summary>
    public string[] Woods { get; init => field = Drawings(value); } = [];
    /// <summary>Smallest distance between two drawings of a wood, as a part of their sizes.</summary>
    public float Density { get; init; } = .4f;
    /// <summary>Small drawings that are scattered in groups of a few equal ones.</summary>
    public string[] Small { get; init => field = Drawings(value); } = [];
    /// <summary>Drawings that lie flat on the ground and may lie under other things.</summary>
    public string[] Flat { get; init => field = Drawings(value); } = [];
    /// <summary>Flying animals.</summary>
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

    /// <summary>Region that a running festival shows on the whole map, or null.</summary>
    static MapRegion? FestivalRegion => Festivals.Instance.Current is { Region: not "" } festival ? FindByName(festival.Region) : null;
    static MapRegion? FindByName(string name) => Array.Find(All, region => region.Name == name);

    /// <summary>Returns the region at a height on the map, in map units.</summary>
    public static MapRegion At(float height)
    {
        var (rounds, rest) = ((int)(height / roundOfShapes), height % roundOfShapes);
        return Of(rounds * MapShape.All.Count + (rest < Blocks * MapShape.All[0].Height ? 0 : Blocks));
    }

    static readonly float roundOfShapes = MapShape.All.Sum(static shape => shape.Height);

    /// <summary>True if another region begins with this block.</summary>
    public static bool BeginsAt(int block) => block % Blocks == 0;

    // ---- light

    static readonly uint[] lights = [White, 0xffe6b4, 0xe9e2ff, 0xffe0dc, 0xe2f4ff, 0xffeac0];

    /// <summary>
    /// Colour of the light on a block. Each repetition of the regions has another light, such as gold, dusk or morning; the
    /// colour changes gradually.
    /// </summary>
    public static uint LightOn(int block)
    {
        const float change = 10, onBlue = .25f;              // yellow light would turn snow into sand, and the sea green
        var journey = Blocks * All.Length;
        var fromEnd = Math.Min(block % journey, journey - 1 - block % journey);
        return Colour.Mix(White, lights[block / journey % lights.Length], Math.Min(1, fromEnd / change) * (Of(block).IsBlue ? onBlue : 1));
    }
}
