using static Cubegrove.Game.Board.EItemType;
namespace Cubegrove.Game.Board;

/// <summary>An effect and sounds that are played when a kind of piece or layer is hit.</summary>
/// <param name="HitsLeft">
/// Bit mask of the numbers of hits left for which they are played. For example, bit 0 is set if they are played for the last hit.
/// </param>
/// <param name="Shared">A sound that plays only once if several pieces are hit at the same moment.</param>
sealed record ElementCue(EItemType Type, int HitsLeft, string Effect = "", string Sound = "", string Shared = "")
{
    const int S0 = 1, S1 = 2, S2 = 4, S3 = 8, Opened = 64, Any = -1, Hurt = ~S0;

    /// <summary>True to play them only for pieces with a colour, false for pieces without one, null for all.</summary>
    public bool? Coloured { get; init; }

    static readonly ElementCue[] Table =
    [
        new(cube, Any, "cube"),
        new(timeBomb, Any, "cube"),
        new(balloon, Any, "balloon", Shared: "sound_qiqiu") { Coloured = true },
        new(balloon, Any, "balloon-plain", Shared: "sound_qiqiu") { Coloured = false },
        new(box, Any, "box", Shared: "sound_box") { Coloured = false },
        new(box, S0, "box-coloured", Shared: "sound_box") { Coloured = true },
        new(box, Hurt, "box-ribbon", Shared: "sound_box") { Coloured = true },
        new(cage, S1, "cage-2"),
        new(cage, S0, "cage-1"),
        new(cage, Any, Sound: "sound_cage_destroy"),
        new(bubble, Any, "bubble"),
        new(metalBox, Any, "metal-box"),
        new(nanGua, S2, "melon-3", "sound_Watermelon01_02"),
        new(nanGua, S1, "melon-2", "sound_Watermelon01_02"),
        new(nanGua, S0, "melon-1", "sound_Watermelon01_02"),
        new(paintedEggshell, Any, "egg"),
        new(paintedEggshell, S1, Shared: "sound_egg_roll_2"),
        new(paintedEggshell, S0, Shared: "sound_egg_roll_1"),
        new(smallPig, S0, Shared: "alien"),
        new(horse, Any, "horse"),
        new(candy, S1, "candy-2", "sound_candy_destroy"),
        new(candy, S0, "candy-1"),
        new(moneyBag, S1, "purse-2", Shared: "sound_box"),
        new(moneyBag, S0, "purse-1", Shared: "sound_box"),
        new(smallChicken, S2, "chick-3", "sound_egg"),
        new(smallChicken, S1, "chick-2", "sound_egg"),
        new(smallChicken, S0, "chick-1", "sound_egg"),
        new(ufo, S1, Shared: "sound_pearl_2"),
        new(ufo, S0, "lamp", "sound_pearl_1"),
        new(movingPig, Any, Sound: "sound_movingPig"),
        new(magicPotion, Any, "potion", "sound_potion"),
        new(virus, Any, "virus"),
        new(compass, Any, "compass", "sound_compassDown"),
        new(clock, S0, "mole", "sound_xiaoniaobaoshi_02"),
        new(mouse, S0, "mole", "sound_xiaoniaobaoshi_02"),
        new(penguin, S0, "gem-box"),
        new(penguin, Any, Shared: "sound_box"),
        new(snowman, S2, "snowman-2", Shared: "sound_box"),
        new(snowman, S1, "snowman-1", Shared: "sound_box"),
        new(snowman, S0, Sound: "sound_snowman_01"),
        new(huoJian, Any, Sound: "huojianGroup"),
        new(dieHanTa, S0, "piles", "sound_oven_destroy"),
        new(paint_box, S0, "paint-box", "sound_oven_destroy"),
        new(can_group, S0, "cans", "sound_oven_destroy"),
        new(bubbleBox_2_2, S0, "bath", "sound_oven_destroy"),
        new(colorChange_3_3, S0, "tree", "sound_oven_destroy"),
        new(duck_cage, S1, "duck-cage-1", Shared: "sound_duck_cage_destroy"),
        new(duck_cage, S0, "duck-cage-2", Shared: "sound_duck"),
        new(oven, Any, "oven"),
        new(bird, Hurt, "bird", Shared: "sound_box"),
        new(lockObj, S1, "heart-cake-2", "sound_heart_cake"),
        new(lockObj, S0, "heart-cake-1", Shared: "sound_box"),
        new(chains, Any, "chains", "sound_chain_destroy"),
        new(chainNet, Any, "chain-net", "sound_chain_destroy"),
        new(coconut, Any, "coconut", Shared: "sound_coconut_destroy"),
        new(bubbleContainer, Any, "jar"),
        new(jelly, Any, "jelly"),
        new(propBox, Any, "prop-box", "sound_propBox_destroy"),
        new(shelf, S1, "shelf-light"),
        new(shelf, S0, "shelf"),
        new(birdHouse, Any, "bird-house"),
        new(cakeBox, S3, "cake-3", "sound_cakeBox_destroy"),
        new(cakeBox, S2, "cake-2", "sound_cakeBox_destroy"),
        new(cakeBox, S1, "cake-1", "sound_cakeBox_destroy"),
        new(soda, S0|S1|S2|S3, "soda"),
        new(soda, S0, Sound: "sound_oven_destroy"),
        new(flower, Any, "flower", "sound_flower"),
        new(grass, Any, "grass", "sound_grass_destroy"),
        new(cementWall, S0, "wall", "sound_cement_destroy"),
        new(cementWall, Hurt, "wall-hit", "sound_cement_hit"),
        new(smallTower, S0, "tower"),
        new(smallTower, Any, Shared: "sound_box"),
        new(rocketBox, S1, "rocket-box", Shared: "sound_box"),
        new(gold_element, Any, Sound: "sound_gold_element_collect"),
        new(grass_generator, Any, "grass-generator", "sound_grass_destroy", "sound_box"),
        new(gold_box, Opened, "gold-cover", Shared: "sound_gold_box_open"),
        new(gold_box, S0, "gold-box", Shared: "sound_oven_destroy"),
    ];

    static readonly ElementCue[][] ByType = [.. Enum.GetValues<EItemType>().Select(type => Table.Where(cue => cue.Type == type).ToArray())];

    public static ReadOnlySpan<ElementCue> Of(EItemType type) => ByType[(int)type];

    public bool Fits(int hitsLeft, EColorType colour) =>
        (HitsLeft & 1 << hitsLeft) != 0 && (Coloured == null || Coloured == (colour != EColorType.none));
}
