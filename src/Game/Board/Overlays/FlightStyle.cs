using static Cubegrove.Game.Board.CollectKind;
namespace Cubegrove.Game.Board;

/// <summary>How a kind of collected item flies to its goal.</summary>
/// <param name="Size">Scale of the item when it arrives, relative to the picture of the goal.</param>
/// <param name="Peak">Scale in the middle of the flight, relative to <paramref name="Size"/>.</param>
sealed record FlightStyle(string Picture, float Size, float Peak = 1.5f, FlightPath Path = FlightPath.Arch, string Sound = "")
{
    static readonly string[] Colours = ["yellow", "red", "blue", "green", "purple", "orange"];

    static readonly FlightStyle[] Table = Fill();

    static FlightStyle[] Fill()
    {
        var table = new FlightStyle[(int)autoMax + 1];
        Array.Fill(table, new("zvq_nullPic", .75f));
        OfEachColour(element_Yellow, "cube", .64f, 1, FlightPath.Cube);
        OfEachColour(lollipop_Yellow, "rack-rocket", .5f, 1);
        OfEachColour(dieHanTa_Yellow, "pile", .69f, 1, FlightPath.Hop);
        OfEachColour(paintBox_Yellow, "paint", .9f, 1);
        OfEachColour(bowling_Yellow, "pin", 1.35f, 1.2f);
        table[(int)bowling_NoColor] = new("board/pin", 1.35f, 1.2f);
        for (var bear = smallBear_1; bear <= smallBear_5; bear++) table[(int)bear] = new("board/bear", .74f, 2);

        foreach (var (kind, flight) in (ReadOnlySpan<(CollectKind, FlightStyle)>)
        [
            (bigBear, new("board/big-bear", .37f, 3)),
            (snowman, new("board/snowman-1", .37f, 3)),
            (big_bear_20220311, new("board/big-bear-2022", .37f, 3)),
            (hotAirBalloon, new("board/helicopter", .74f)),
            (movingPig, new("board/moving-pig", .74f)),
            (windmill, new("board/pinwheel-full", .74f, 2)),
            (duck_cage, new("board/duck", .75f)),
            (pencil, new("board/fly-bird", .82f, 1, FlightPath.HopAndWait)),
            (bread, new("board/bread", .8f, 1.2f)),
            (magicRabit, new("board/clock-1", .8f, 1.2f)),
            (cake, new("board/cake", .9f, 1.2f)),
            (bird, new("board/bird-1", .75f, Sound: "sound_bird_collect")),
            (gemstone, new("board/gem", 1.1f, 1.25f)),
            (jelly, new("board/jelly-1", .85f)),
            (cakeBox, new("board/cake-box-1", .65f)),
            (smallPig, new("board/pig-1", .65f)),
            (tortoise, new("board/tortoise", .65f)),
            (snail, new("board/snail", .65f)),
            (ball, new("board/ball", .77f, 1, FlightPath.Volley)),
            (gold_element, new("board/gold", .57f, 1.3f, FlightPath.Gold)),
            (small_panda, new("board/panda", .74f, 2, FlightPath.Leap)),
            (big_panda, new("board/big-panda", .37f, 3, FlightPath.Leap)),
            (smallChicken, new("board/chick-1", .75f)),
            (flyBird, new("board/fly-bird", .75f)),
            (mouse, new("board/mouse-open", .75f)),
            (small_bear_20220311, new("board/bear-2022", .75f)),
            (gold_box, new("board/gold-bar", .75f)),
        ]) table[(int)kind] = flight;
        return table;

        void OfEachColour(CollectKind yellow, string picture, float size, float peak, FlightPath way = FlightPath.Arch)
        {
            foreach (var (place, colour) in Colours.Index()) table[(int)yellow + place] = new($"board/{picture}-{colour}", size, peak, way);
        }
    }

    /// <summary>Returns the style for an item. Pandas leap off the board, except when they count for curtains.</summary>
    public static FlightStyle Of(CollectKind kind, bool toCurtains) =>
        Table[(int)kind] is { Path: FlightPath.Leap } leap && toCurtains ? leap with { Path = FlightPath.Arch } : Table[(int)kind];
}

/// <summary>The path of a collected item.</summary>
enum FlightPath
{
    /// <summary>Down in an arc and then up to the goal. The item is largest in the middle of the flight.</summary>
    Arch,
    /// <summary>Like <see cref="Arch"/>, but faster, and the item shrinks or grows evenly.</summary>
    Cube,
    /// <summary>Like <see cref="Arch"/>, but several items fly closer to each other.</summary>
    Gold,
    /// <summary>A hop to the side, and then straight to the goal. Several items start one after the other.</summary>
    Hop,
    /// <summary>A hop to the side, a pause, and then straight to the goal.</summary>
    HopAndWait,
    /// <summary>Up in a high arc. The item is squeezed before it starts, like a ball.</summary>
    Volley,
    /// <summary>Off the board with a leap, while the goal counts the item at once.</summary>
    Leap,
}
