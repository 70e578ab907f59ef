using static Cubegrove.Game.Board.EItemType;
using static Cubegrove.Game.Board.IdleAnimations;
namespace Cubegrove.Game.Board;

/// <summary>
/// The pictures for a kind of piece that has no element class of its own. A function selects the picture for the state of a piece: it
/// returns an index, and the piece is invisible if there is no such picture.
/// </summary>
public sealed record PieceLooks
{
    static readonly string[] Colours = ["", "-yellow", "-red", "-blue", "-green", "-purple", "-orange"];

    static readonly Dictionary<EItemType, PieceLooks> Table = new()
    {
        [bird] = Layers("bird", 3) with { Idle = Breathe },
        [cage] = Layers("cage", 2) with { Idle = Creak },
        [cakeBox] = Layers("cake-box", 4) with { Idle = Creak },
        [candy] = Layers("candy", 2) with { Idle = Sway },
        [clock] = Layers("clock", 2) with { Idle = Hang },
        [coconut] = Layers("coconut", 2) with { Idle = Rattle },
        [jelly] = Layers("jelly", 4) with { Idle = Tremble },
        [lockObj] = Layers("lock", 2) with { Idle = Beat },
        [moneyBag] = Layers("money-bag", 2) with { Idle = Rattle },
        [nanGua] = Layers("melon", 3) with { Idle = Rattle },
        [propBox] = Layers("prop-box", 3) with { Idle = Rattle },
        [rocketBox] = Layers("rocket-box", 2) with { Idle = Rattle },
        [smallChicken] = Layers("chick", 3) with { Idle = Rattle },
        [smallPig] = Layers("pig", 2) with { Idle = Breathe },
        [smallTower] = Layers("tower", 4) with { Idle = Sway },
        [snowman] = Layers("snowman", 3) with { Idle = Breathe, IsSoft = true },
        [soda] = Layers("soda", 4) with { Idle = Creak, IsSoft = true },
        [ufo] = Layers("ufo", 2) with { Idle = Float },
        [metalBox] = new(static piece => piece.layers, "", "metal-box") { HasGleam = true },
        [duck_cage] = new(static piece => piece.layers, "duck-cage", "duck-cage-1", "duck-cage-2") { Idle = Rattle },

        [balloon] = Coloured("balloon") with { Idle = Float },
        [paintedEggshell] = Coloured("egg") with { Idle = Rattle },
        [box] = new(static piece => piece.layers is > 0 and <= 3 ? (int)piece.color * 3 + piece.layers - 1 : -1,
            [.. from colour in Colours from layers in Enumerable.Range(1, 3) select $"box{colour}-{layers}"]) { Idle = Creak },

        [mouse] = new(static piece => (int)piece.openState, "mouse-close", "mouse-open", "mouse-close") { Idle = Breathe },
        [penguin] = new(static piece => (int)piece.openState, "penguin-close", "penguin-open", "penguin-close")
        {
            HasGleam = true,
            Idle = Creak,
        },

        // machines; their picture shows whether the next hit releases an item
        [oven] = new(static piece => piece.hasCake ? 1 : 0, "oven", "oven-cake") { Idle = Creak },
        [breadMachine] = new(static piece => ShowsBread(piece) ? 1 : 0, "bread-machine", "bread-machine-full") { Idle = Creak },
        [pencil_box] = Always("nest") with { Idle = Breathe, Sound = "sound_pop_corn" },
        [birdHouse] = Always("bird-house") with { Idle = Rattle },

        [ball] = Always("ball") with { Idle = Hop, IsSoft = true },
        [bread] = Always("bread") with { Idle = Breathe },
        [bubbleContainer] = Always("bubble-container") with { Idle = Rattle },
        [flower] = Always("flower") with { Idle = Sway },
        [gold_element] = Always("gold") with { HasGleam = true },
        [grass_generator] = Always("grass-generator") with { Idle = Sway, IsSoft = true },
        [horse] = Always("horse") with { Idle = Sway },
        [movingPig] = Always("moving-pig") with { Idle = Roll },
        [virus] = Always("virus") with { Idle = Tremble },
    };

    readonly Func<BoardPieceInfo, int> selectPicture;
    readonly string[] pictures;

    PieceLooks(Func<BoardPieceInfo, int> selectPicture, params string[] pictures)
    {
        this.selectPicture = selectPicture;
        this.pictures = [.. pictures.Select(static picture => picture == "" ? "" : $"board/{picture}")];
    }

    static bool ShowsBread(BoardPieceInfo machine) =>
        machine.hasBread || BreadDropWindow.Instance?.IsDroppingFrom(machine.index) == true;

    static PieceLooks Always(string picture) => new(static _ => 0, picture);

    /// <summary>One picture for each number of layers, such as "melon-1" to "melon-3".</summary>
    static PieceLooks Layers(string picture, int count) =>
        new(static piece => piece.layers - 1, [.. Enumerable.Range(1, count).Select(layers => $"{picture}-{layers}")]);

    /// <summary>One picture for each colour, such as "egg-yellow", and "egg" for pieces without a colour.</summary>
    static PieceLooks Coloured(string picture) =>
        new(static piece => (int)piece.color, [.. Colours.Select(colour => picture + colour)]);

    /// <summary>Returns the pictures of a kind, or null if it has an element class of its own or is never shown.</summary>
    public static PieceLooks? Of(EItemType type) => Table.GetValueOrDefault(type);

    /// <summary>Animation while the piece rests.</summary>
    public IdleAnimation? Idle { get; private init; }
    /// <summary>True if a light runs over the piece from time to time.</summary>
    public bool HasGleam { get; private init; }
    /// <summary>True if a tap squeezes the piece; false if it wiggles.</summary>
    public bool IsSoft { get; private init; }
    /// <summary>Sound of a machine when it works.</summary>
    public string Sound { get; private init; } = "";

    public string PictureOf(BoardPieceInfo piece) =>
        selectPicture(piece) is >= 0 and var index && index < pictures.Length ? pictures[index] : "";
}
