using static Cubegrove.Game.Board.EItemType;
namespace Cubegrove.Game.Board;

/// <summary>
/// What is seen and heard when a piece or a layer is hit: the effect, a sound, and one that many pieces share in the same moment.
/// The stage is what the hit has left: 0 is the end.
/// </summary>
sealed record ElementCue(EItemType Type, int Stages, string Effect = "", string Sound = "", string Shared = "")
{
    const int S0 = 1, S1 = 2, S2 = 4, S3 = 8, Opened = 64, Any = -1, Hurt = ~S0;

    /// <summary>Only for pieces with a colour, or only for those without; usually for both.</summary>
    public bool? Coloured { get; init; }

    static readonly ElementCue[] Table =
    [
        new(cube, Any, "cube-burst"),
        new(timeBomb, Any, "cube-burst"),
        new(balloon, Any, "balloon-burst", Shared: "sound_qiqiu"),
        new(box, S0, "box-burst", Shared: "sound_box"),
        new(box, Hurt, "box-burst", Shared: "sound_box") { Coloured = false },
        new(box, Hurt, "box-ribbon", Shared: "sound_box") { Coloured = true },
        new(cage, Any, "cage-burst", "sound_cage_destroy"),
        new(bubble, Any, "bubble-burst"),
        new(metalBox, Any, "metal-burst"),
        new(nanGua, S0|S1|S2, "melon-burst", "sound_Watermelon01_02"),
        new(paintedEggshell, Any, "egg-burst"),
        new(paintedEggshell, S1, Shared: "sound_egg_roll_2"),
        new(paintedEggshell, S0, Shared: "sound_egg_roll_1"),
        new(smallPig, S0, Shared: "alien"),
        new(horse, Any, "horse-burst"),
        new(candy, S0|S1, "candy-burst"),
        new(candy, S1, Sound: "sound_candy_destroy"),
        new(moneyBag, S0|S1, "purse-burst", Shared: "sound_box"),
        new(ufo, S0, "lamp-burst", "sound_pearl_1"),
        new(ufo, S1, Shared: "sound_pearl_2"),
        new(movingPig, Any, Sound: "sound_movingPig"),
        new(magicPotion, Any, "potion-burst", "sound_potion"),
        new(virus, Any, "virus-burst"),
        new(compass, Any, "compass-burst", "sound_compassDown"),
        new(clock, S0, "mole-burst", "sound_xiaoniaobaoshi_02"),
        new(mouse, S0, "mole-burst", "sound_xiaoniaobaoshi_02"),
        new(penguin, S0, "gem-burst"),
        new(penguin, Any, Shared: "sound_box"),
        new(snowman, S1|S2, "snow-burst", Shared: "sound_box"),
        new(snowman, S0, Sound: "sound_snowman_01"),
        new(huoJian, Any, Sound: "huojianGroup"),
        new(dieHanTa, S0, "large-burst", "sound_oven_destroy"),
        new(paint_box, S0, "large-burst", "sound_oven_destroy"),
        new(can_group, S0, "large-burst", "sound_oven_destroy"),
        new(bubbleBox_2_2, S0, "large-burst", "sound_oven_destroy"),
        new(colorChange_3_3, S0, "large-burst", "sound_oven_destroy"),
        new(duck_cage, S1, "cage-burst", Shared: "sound_duck_cage_destroy"),
        new(duck_cage, S0, "feather-burst", Shared: "sound_duck"),
        new(oven, Any, "oven-burst"),
        new(bird, Hurt, "feather-burst", Shared: "sound_box"),
        new(lockObj, S1, "cake-burst", "sound_heart_cake"),
        new(lockObj, S0, "cake-burst", Shared: "sound_box"),
        new(chains, Any, "chain-burst", "sound_chain_destroy"),
        new(chainNet, Any, "chain-burst", "sound_chain_destroy"),
        new(coconut, Any, "coconut-burst", Shared: "sound_coconut_destroy"),
        new(bubbleContainer, Any, "bubble-burst"),
        new(jelly, Any, "jelly-burst"),
        new(propBox, Any, "box-burst", "sound_propBox_destroy"),
        new(shelf, S0|S1, "shelf-burst"),
        new(birdHouse, Any, "box-burst"),
        new(cakeBox, S1|S2|S3, "cake-burst", "sound_cakeBox_destroy"),
        new(soda, S0|S1|S2|S3, "soda-burst"),
        new(soda, S0, Sound: "sound_oven_destroy"),
        new(flower, Any, "flower-burst", "sound_flower"),
        new(grass, Any, "grass-burst", "sound_grass_destroy"),
        new(cementWall, S0, "cement-burst", "sound_cement_destroy"),
        new(cementWall, Hurt, "cement-dust", "sound_cement_hit"),
        new(smallTower, S0, "tower-burst"),
        new(smallTower, Any, Shared: "sound_box"),
        new(rocketBox, S1, "box-burst", Shared: "sound_box"),
        new(gold_element, Any, Sound: "sound_gold_element_collect"),
        new(grass_generator, Any, "grass-burst", "sound_grass_destroy", "sound_box"),
        new(gold_box, Opened, "gold-burst", Shared: "sound_gold_box_open"),
        new(gold_box, S0, "gold-burst", Shared: "sound_oven_destroy"),
    ];

    static readonly ElementCue[][] ByType = [.. Enum.GetValues<EItemType>().Select(type => Table.Where(cue => cue.Type == type).ToArray())];

    public static ReadOnlySpan<ElementCue> Of(EItemType type) => ByType[(int)type];

    public bool Fits(int stage, EColorType colour) => (Stages & 1 << stage) != 0 && (Coloured == null || Coloured == (colour != EColorType.none));
}
