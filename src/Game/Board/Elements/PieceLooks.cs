using static Cubegrove.Game.Board.EItemType;
using static Cubegrove.Game.Board.IdleAnimations;
namespace Cubegrove.Game.Board;

/// <summary>
/// The pictures of a kind of piece that needs no element class of its own, and the function that selects one of them for a record.
/// The piece is invisible if the function returns an index outside the list.
/// </summary>
public sealed record PieceLooks
{
    static readonly string[] Colours = ["", "-yellow", "-red", "-blue", "-green", "-purple", "-orange"];

    static readonly Dictionary<EItemType, PieceLooks> Table = new()
    {
        [bird] = Layers("bird", 3) with { Life = Breathe },
        [cage] = Layers("cage", 2) with { Life = Creak },
        [cakeBox] = Layers("cake-box", 4) with { Life = Creak },
        [candy] = Layers("candy", 2) with { Life = Sway },
        [clock] = Layers("clock", 2) with { Life = Hang },
        [coconut] = Layers("coconut", 2) with { Life = Rattle },
        [jelly] = Layers("jelly", 4) with { Life = Tremble },
        [lockObj] = Layers("lock", 2) with { Life = Beat },
        [moneyBag] = Layers("money-bag", 2) with { Life = Rattle },
        [nanGua] = Layers("melon", 3) with { Life = Rattle },
        [propBox] = Layers("prop-box", 3) with { Life = Rattle },
        [rocketBox] = Layers("rocket-box", 2) with { Life = Rattle },
        [smallChicken] = Layers("chick", 3) with { Life = Rattle },
        [smallPig] = Layers("pig", 2) with { Life = Breathe },
        [smallTower] = Layers("tower", 4) with { Life = Sway },
        [snowman] = Layers("snowman", 3) with { Life = Breathe, Springs = true },
        [soda] = Layers("soda", 4) with { Life = Creak, Springs = true },
        [ufo] = Layers("ufo", 2) with { Life = Float },
        [metalBox] = new(static piece => piece.layers, "", "metal-box") { Glints = true },
        [duck_cage] = new(static piece => piece.layers, "duck-cage", "duck-cage-1", "duck-cage-2") { Life = Rattle },

        [balloon] = Coloured("balloon") with { Life = Float },
        [paintedEggshell] = Coloured("egg") with { Life = Rattle },
        [box] = new(static piece => piece.layers is > 0 and <= 3 ? (int)piece.color * 3 + piece.layers - 1 : -1,
            [.. from colour in Colours from layers in Enumerable.Range(1, 3) select $"box{colour}-{layers}"]) { Life = Creak },

        [mouse] = new(static piece => (int)piece.openState, "mouse-close", "mouse-open", "mouse-close") { Life = Breathe },
        [penguin] = new(static piece => (int)piece.openState, "penguin-close", "penguin-open", "penguin-close")
        {
            Glints = true,
            Life = Creak,
        },

        // machines; their picture shows whether the next hit releases an item
        [oven] = new(static piece => piece.hasCake ? 1 : 0, "oven", "oven-cake") { Life = Creak },
        [breadMachine] = new(static piece => ShowsBread(piece) ? 1 : 0, "bread-machine", "bread-machine-full") { Life = Creak },
        [pencil_box] = Always("nest") with { Life = Breathe, Sound = "sound_pop_corn" },
        [birdHouse] = Always("bird-house") with { Life = Rattle },

        [ball] = Always("ball") with { Life = Hop, Springs = true },
        [bread] = Always("bread") with { Life = Breathe },
        [bubbleContainer] = Always("bubble-container") with { Life = Rattle },
        [flower] = Always("flower") with { Life = Sway },
        [gold_element] = Always("gold") with { Glints = true },
        [grass_generator] = Always("grass-generator") with { Life = Sway, Springs = true },
        [horse] = Always("horse") with { Life = Sway },
        [movingPig] = Always("moving-pig") with { Life = Roll },
        [virus] = Always("virus") with { Life = Tremble },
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

    /// <summary>One picture for each number of layers left, such as "melon-1" to "melon-3".</summary>
    static PieceLooks Layers(string picture, int most) =>
        new(static piece => piece.layers - 1, [.. Enumerable.Range(1, most).Select(layers => $"{picture}-{layers}")]);

    /// <summary>One picture for each colour, such as "egg-yellow", and "egg" for pieces without a colour.</summary>
    static PieceLooks Coloured(string picture) =>
        new(static piece => (int)piece.color, [.. Colours.Select(colour => picture + colour)]);

    /// <summary>Returns the pictures of a kind, or null if it has an element class of its own or is never shown.</summary>
    public static PieceLooks? Of(EItemType type) => Table.GetValueOrDefault(type);

    /// <summary>Animation while the piece rests.</summary>
    public IdleAnimation? Life { get; private init; }
    /// <summary>True if a gleam runs over the piece from time to time.</summary>
    public bool Glints { get; private init; }
    /// <summary>True if a tap squeezes the piece; otherwise it wiggles.</summary>
    public bool Springs { get; private init; }
    /// <summary>Sound of a machine that works.</summary>
    public string Sound { get; private init; } = "";

    public string PictureOf(BoardPieceInfo piece) =>
        selectPicture(piece) is >= 0 and var index && index < pictures.Length ? pictures[index] : "";
}
