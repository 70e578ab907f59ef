using static Cubegrove.Game.Board.EItemType;
namespace Cubegrove.Game.Board;

/// <summary>
/// The pictures of a kind of piece that needs no code of its own, and what in its record tells which one is shown.
/// A record that names none of them leaves the piece unseen.
/// </summary>
public sealed record PieceLooks
{
    static readonly string[] Colours = ["", "-yellow", "-red", "-blue", "-green", "-purple", "-orange"];

    static readonly Dictionary<EItemType, PieceLooks> Table = new()
    {
        [bird] = Layers("bird", 3),
        [cage] = Layers("cage", 2),
        [cakeBox] = Layers("cake-box", 4),
        [candy] = Layers("candy", 2),
        [clock] = Layers("clock", 2),
        [coconut] = Layers("coconut", 2),
        [jelly] = Layers("jelly", 4),
        [lockObj] = Layers("lock", 2),
        [moneyBag] = Layers("money-bag", 2),
        [nanGua] = Layers("melon", 3),
        [propBox] = Layers("prop-box", 3),
        [rocketBox] = Layers("rocket-box", 2),
        [smallChicken] = Layers("chick", 3),
        [smallPig] = Layers("pig", 2),
        [smallTower] = Layers("tower", 4),
        [snowman] = Layers("snowman", 3),
        [soda] = Layers("soda", 4),
        [ufo] = Layers("ufo", 2),
        [metalBox] = new(static piece => piece.layers, "", "metal-box"),
        [duck_cage] = new(static piece => piece.layers, "duck-cage", "duck-cage-1", "duck-cage-2"),          // so many ducks are left

        [balloon] = Coloured("balloon"),
        [bowling] = Coloured("pins") with { Scale = 2 },
        [paintedEggshell] = Coloured("egg"),
        [box] = new(static piece => piece.layers is > 0 and <= 3 ? (int)piece.color * 3 + piece.layers - 1 : -1,
            [.. from colour in Colours from layers in Enumerable.Range(1, 3) select $"box{colour}-{layers}"]),

        [mouse] = new(static piece => (int)piece.openState, "mouse-close", "mouse-open", "mouse-close"),
        [penguin] = new(static piece => (int)piece.openState, "penguin-close", "penguin-open", "penguin-close"),
        [bear] = new(static piece => piece.size - 1, "bear", "big-bear"),

        [ball] = Always("ball"), [ball_basket] = Always("ball-basket"), [balloonLauncher_left] = Always("balloon-launcher-left"), [balloonLauncher_right] = Always("balloon-launcher-right"),
        [big_bear_2022] = Always("big-bear-2022"), [big_panda] = Always("big-panda"), [big_rocket] = Always("big-rocket-up-red"), [bread] = Always("bread"), [breadMachine] = Always("bread-machine"),
        [bubbleBox_2_2] = Always("bath"), [bubbleCannon_left] = Always("bubble-cannon-left"), [bubbleCannon_right] = Always("bubble-cannon-right"), [bubbleContainer] = Always("bubble-container"),
        [can_group] = Always("can-shelf-full"), [colorChange_3_3] = Always("tree"), [flower] = Always("flower"), [gold_box] = Always("gold-box-full"), [gold_element] = Always("gold"),
        [grass_generator] = Always("grass-generator"), [helicopter] = Always("helicopter"), [horse] = Always("horse"), [ice_breaker_down] = Always("ice-breaker-down"), [ice_breaker_left] = Always("ice-breaker-left"),
        [ice_breaker_right] = Always("ice-breaker-right"), [ice_breaker_up] = Always("ice-breaker-up"), [movingPig] = Always("moving-pig"), [nuclear_device] = Always("reactor-front"), [paint_box] = Always("paint-box-full"),
        [small_bear_2022] = Always("bear-2022"), [small_panda] = Always("panda"), [snail] = Always("snail"), [tortoise] = Always("tortoise"), [virus] = Always("virus"),
    };

    readonly Func<BoardPieceInfo, int> which;
    readonly string[] pictures;

    PieceLooks(Func<BoardPieceInfo, int> which, params string[] pictures) => (this.which, this.pictures) = (which, [.. pictures.Select(static picture => picture == "" ? "" : $"board/{picture}")]);

    static PieceLooks Always(string picture) => new(static _ => 0, picture);

    /// <summary>PICTURE-1 has one layer left.</summary>
    static PieceLooks Layers(string picture, int most) => new(static piece => piece.layers - 1, [.. Enumerable.Range(1, most).Select(layers => $"{picture}-{layers}")]);

    /// <summary>PICTURE has no colour, PICTURE-yellow has one.</summary>
    static PieceLooks Coloured(string picture) => new(static piece => (int)piece.color, [.. Colours.Select(colour => picture + colour)]);

    /// <summary>Null for a kind that shows itself in its own way, or is never seen.</summary>
    public static PieceLooks? Of(EItemType type) => Table.GetValueOrDefault(type);

    /// <summary>Some pictures are drawn smaller than the piece.</summary>
    public float Scale { get; private init; } = 1;

    public string PictureOf(BoardPieceInfo piece) => which(piece) is >= 0 and var place && place < pictures.Length ? pictures[place] : "";
}
