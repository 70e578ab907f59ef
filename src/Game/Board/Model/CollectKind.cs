namespace Cubegrove.Game.Board;

/// <summary>
/// Items that fly to their goal when they are collected. Some names don't say what players see: lollipop is a firework rocket, dieHanTa a
/// pile of plates, hotAirBalloon a helicopter, magicRabit a clock, and pencil a bird. All small bears look the same.
/// </summary>
public enum CollectKind
{
    none,
    element_Yellow, element_Red, element_Blue, element_Green, element_Purple, element_Orange,
    bigBear, smallBear_1, smallBear_2, smallBear_3, smallBear_4, smallBear_5,
    hotAirBalloon, windmill, snowman, smallChicken, duck_cage,
    bowling_NoColor, bowling_Yellow, bowling_Red, bowling_Blue, bowling_Green, bowling_Purple, bowling_Orange,
    lollipop_Yellow, lollipop_Red, lollipop_Blue, lollipop_Green, lollipop_Purple, lollipop_Orange,
    dieHanTa_Yellow, dieHanTa_Red, dieHanTa_Blue, dieHanTa_Green, dieHanTa_Purple, dieHanTa_Orange,
    paintBox_Yellow, paintBox_Red, paintBox_Blue, paintBox_Green, paintBox_Purple, paintBox_Orange,
    pencil, bread, magicRabit, cake, bird, gemstone, jelly, flyBird, cakeBox, movingPig, mouse, smallPig, ball, gold_element,
    small_panda, big_panda, tortoise, snail, small_bear_20220311, big_bear_20220311, gold_box,
    autoMax,
}

/// <summary>Selects the item that flies to the goal when a piece is collected.</summary>
public sealed class ElementKindIndexMap
{
    public static readonly ElementKindIndexMap Instance = new();

    /// <summary>Returns the item for a collected piece, or none if nothing flies.</summary>
    /// <param name="variant">Selects one of the five small bears, from 0. Ignored for other kinds.</param>
    public CollectKind GetCollectKind(EItemType type, EColorType colour, int size, int variant) => type switch
    {
        EItemType.cube => OfColour(CollectKind.element_Yellow, colour),
        EItemType.huoJian => OfColour(CollectKind.lollipop_Yellow, colour),
        EItemType.dieHanTa => OfColour(CollectKind.dieHanTa_Yellow, colour),
        EItemType.paint_box => OfColour(CollectKind.paintBox_Yellow, colour),
        EItemType.bowling => colour == EColorType.none ? CollectKind.bowling_NoColor : OfColour(CollectKind.bowling_Yellow, colour),
        EItemType.bear when size == 2 => CollectKind.bigBear,
        EItemType.bear when size == 1 && variant is >= 0 and <= 4 => CollectKind.smallBear_1 + variant,
        EItemType.pencil_box => CollectKind.pencil,
        EItemType.smallPig => CollectKind.smallPig,
        EItemType.smallChicken => CollectKind.smallChicken,
        EItemType.movingPig => CollectKind.movingPig,
        EItemType.helicopter => CollectKind.hotAirBalloon,
        EItemType.windmill => CollectKind.windmill,
        EItemType.clock => CollectKind.magicRabit,
        EItemType.penguin => CollectKind.gemstone,
        EItemType.snowman => CollectKind.snowman,
        EItemType.duck_cage => CollectKind.duck_cage,
        EItemType.bread => CollectKind.bread,
        EItemType.oven => CollectKind.cake,
        EItemType.bird => CollectKind.bird,
        EItemType.jelly => CollectKind.jelly,
        EItemType.birdHouse => CollectKind.flyBird,
        EItemType.cakeBox => CollectKind.cakeBox,
        EItemType.mouse => CollectKind.mouse,
        EItemType.tortoise => CollectKind.tortoise,
        EItemType.ball => CollectKind.ball,
        EItemType.gold_element => CollectKind.gold_element,
        EItemType.small_panda => CollectKind.small_panda,
        EItemType.big_panda => CollectKind.big_panda,
        EItemType.snail => CollectKind.snail,
        EItemType.small_bear_2022 => CollectKind.small_bear_20220311,
        EItemType.big_bear_2022 => CollectKind.big_bear_20220311,
        EItemType.gold_box => CollectKind.gold_box,
        _ => CollectKind.none,
    };

    /// <summary>Returns the item of a colour. The items of the six colours follow each other in the enum, beginning with yellow.</summary>
    static CollectKind OfColour(CollectKind yellow, EColorType colour) =>
        colour.IsCubeColour ? yellow + (colour - EColorType.yellow) : CollectKind.none;
}
