using System.Collections.Frozen;
using static Cubegrove.Game.Board.ColourOrder;
using static Cubegrove.Game.Board.EColorType;
using static Cubegrove.Game.Board.EItemType;
using static Cubegrove.Game.Board.GoalColour;
using static Cubegrove.Game.Board.PieceHitMode;
using static Cubegrove.Game.Board.PieceTraits;
namespace Cubegrove.Game.Board;

/// <summary>
/// The properties of all kinds of pieces, in the order of <see cref="EItemType"/>. Each entry begins with the kind, its code in level
/// texts, its traits, which are abbreviated to one letter each, and its score.
/// </summary>
public static class PieceKinds
{
    const PieceTraits F = Falls, W = Swappable, I = Infectable, D = DirectHits, S = SideHits, L = LayerByLayer;
    const PieceTraits O = HitsWhileOpen, M = Machine, N = Permanent, A = Arrives, G = Walks, X = NeverTargeted;

    static readonly EColorType[]
        RedYellowGreenBlue = [red, yellow, green, blue],
        BlueRedGreenYellow = [blue, red, green, yellow],
        TwoOfEach = [yellow, yellow, red, red, blue, blue, green, green];

    static readonly PieceKind[] Rows =
    [
        new(EItemType.none,         "")                    { Icon = "zvq_target_X" },
        new(rocket,                 "ro", F|W|I,     100)  { Icon = "gameTarget_rocket" },
        new(bomb,                   "bo", F|W|I,     100)  { Icon = "gameTarget_bomb" },
        new(colorBall,              "cb", F|W|I,     200),
        new(rocket_bomb,            ""),
        new(colorBall_rocket,       ""),
        new(colorBall_bomb,         ""),
        new(rocket_2,               ""),
        new(bomb_2,                 ""),
        new(colorBall_2,            ""),
        new(cube,                   "",   F|W|I|D,    10),
        new(balloon,                "ba", F|W|D|S,    50)  { GoalColour = AnyIfColoured, Icon = "zvq_target_Balloon",
                                                             IconOfAnyColour = "zvq_target_qiqiu" },
        new(box,                    "bx", D|S,        50)  { GoalColour = AnyIfColoured, Icon = "zvq_box_1",
                                                             IconOfAnyColour = "zvq_muxiang_caise" },
        new(pencil_box,             "pb", M|N,        50)  { Goal = pencil, Icon = "zvq_birdHouse" },
        new(pencil,                 "")                    { Icon = "zvq_flyBird" },
        new(bear,                   "be", F|A,        20)  { Icon = "zvq_target_bear" },
        new(cage,                   "cg", D|S,        50)  { Icon = "zvq_tielongzi" },
        new(bubble,                 "")                    { Icon = "zvq_target_bubble" },
        new(metalBox,               "mb", D,          50)  { Icon = "zvq_metalBox_1" },
        new(nanGua,                 "ng", F|W|D|S,    50)  { Layers = 3, Icon = "zvq_Watermelon_3" },
        new(paintedEggshell,        "eg", F|W|D|S,    50)  { Layers = 2, GoalColour = Any, Icon = "zvq_target_egg_caise" },
        new(smallPig,               "pi", F|W|D,      50)  { Icon = "zvq_xiaozhu_1" },
        new(horse,                  "ho", F|W|D,      50)  { Icon = "zvq_horse" },
        new(candy,                  "ca", F|W|D|S,    50)  { Layers = 2, AfterFirstHit = W|D|S, Icon = "zvq_tangguo_2" },
        new(moneyBag,               "mo", W|D|S,      50)  { Layers = 2, AfterFirstHit = F|W|D|S, Icon = "zvq_qiandai_2" },
        new(smallChicken,           "",   W|D|S,      50)  { Layers = 3, WithOneHitLeft = F|W|D|S, Icon = "zvq_f_egg_3" },
        new(ufo,                    "uf", F|W|D|S,    50)  { Layers = 2, Icon = "zvq_taideng_2" },
        new(movingPig,              "mp", F|W|D|G,    50)  { Icon = "zvq_movingPig" },
        new(helicopter,             "he", F|A|G,      50)  { Icon = "zvq_zhishengji" },
        new(magicPotion,            "po", F|W|D|S,    50)  { GoalColour = Any, Icon = "zvq_potion_green" },
        new(virus,                  "vi", D|S,        50)  { Icon = "zvq_bingdu" },
        new(compass,                "co", F|D|S,      50)  { Icon = "zvq_compass_default" },
        new(windmill,               "wi", D|S,        50)  { Layers = 4, Colours = RedYellowGreenBlue, Icon = "zvq_fengche_4" },
        new(clock,                  "cl", D|S,        50)  { Layers = 2, Icon = "zvq_target_xiaoniaobaoshi" },
        new(penguin,                "pe", F|D|S|O,    50)  { Icon = "zvq_penguin_close" },
        new(bowling,                "bw", D|S,        20)  { Size = 2, Layers = 10, HitGuard = -1, CountsSlots = true,
                                                             GoalColour = AnyIfColoured, Icon = "zvq_bowling",
                                                             IconOfAnyColour = "zvq_bowlingCaiSe" },
        new(snowman,                "sn", D,         100)  { Size = 2, Layers = 3, HitGuard = 10, Icon = "zvq_snowman_3" },
        new(huoJian,                "hj", D|S,        20)  { Size = 2, Layers = 4, HitGuard = 10, CountsSlots = true,
                                                             Colours = RedYellowGreenBlue, GoalColour = Any, Icon = "zvq_huojianGroup" },
        new(dieHanTa,               "dh", D|S,        20)  { Size = 2, Layers = 4, HitGuard = 10, CountsSlots = true,
                                                             Colours = RedYellowGreenBlue, ColourOrder = OneByOne, GoalColour = Any,
                                                             Icon = "zvq_dieluohan_4" },
        new(timeBomb,               "tb", W|D|S|X,    50)  { GoalColour = AnyIfColoured, Icon = "zvq_bombYellow" },
        new(duck_cage,              "dc", W|D,        50)  { Layers = 2, WithOneHitLeft = F|W|D|S, Icon = "zvq_duck_cage" },
        new(paint_box,              "px", D|S,        20)  { Size = 2, Layers = 5, HitGuard = 10, CountsSlots = true,
                                                             Colours = BlueRedGreenYellow, ColourOrder = BlastsTakeFirst, GoalColour = Any,
                                                             Icon = "zvq_paint_box" },
        new(big_rocket,             "br")                  { Layers = 10 },
        new(breadMachine,           "bm", M|N,        50)  { Icon = "zvq_breadMachine" },
        new(bread,                  "bd", F|D|S,      50)  { Icon = "zvq_bread" },
        new(oven,                   "ov", M,          50)  { Goal = cake },
        new(cake,                   "")                    { Icon = "zvq_cake" },
        new(bird,                   "bi", F|D|S|G,    50)  { Layers = 3, WithOneHitLeft = F, Icon = "zvq_bird" },
        new(bubbleCannon_left,      "c<", M|N,        50),
        new(bubbleCannon_right,     "c>", M|N,        50),
        new(lockObj,                "lo", F|W|D|S,    50)  { Layers = 2, Icon = "zvq_HeartShapeCake_2" },
        new(chains,                 "")                    { Icon = "zvq_chains" },
        new(coconut,                "cc", F|W|D,      50)  { Layers = 2, WithOneHitLeft = F|W|D|S, Icon = "zvq_coconut_2" },
        new(bubbleContainer,        "bc", F|D|S|X,    50),
        new(jelly,                  "je", F|W|D|S,    50)  { Layers = 4, Icon = "zvq_jelly_4" },
        new(propBox,                "pr", F|W|D|S|X,  50)  { Layers = 3 },
        new(shelf,                  "sh", D|S|L,      50)  { Layers = 2, WithOneHitLeft = None, Icon = "zvq_shelf_1" },
        new(birdHouse,              "bh", M,          50)  { Goal = flyBird },
        new(flyBird,                "")                    { Icon = "zvq_flyBird" },
        new(cakeBox,                "ck", W|D|S,      50)  { Layers = 4, WithOneHitLeft = F|W|D|S, Icon = "zvq_cakeBox_4" },
        new(can_group,              "cn", D|S,        20)  { Size = 2, Layers = 9, HitGuard = -1, CountsSlots = true,
                                                             Icon = "zvq_canGroup_1" },
        new(mouse,                  "mu", D|S|O|X,    50)  { Icon = "zvq_target_xiaoniaobaoshi" },
        new(soda,                   "so", D|S,       100)  { Size = 2, Layers = 4, HitGuard = 10, Icon = "zvq_soda_base" },
        new(flower,                 "fl", F|W|D|S,    50)  { Icon = "zvq_flower" },
        new(grass,                  "")                    { Icon = "zvq_grass" },
        new(cementWall,             "cw", D|S,        50)  { Layers = 5, Icon = "zvq_cement_wall" },
        new(smallTower,             "st", W|D|S,      50)  { Layers = 4, Icon = "zvq_small_tower" },
        new(balloonLauncher_left,   "l<", M|N,        50),
        new(balloonLauncher_right,  "l>", M|N,        50),
        new(tortoise,               "to", F|A,        20)  { Icon = "tortoise" },
        new(bigDog,                 ""),
        new(rocketBox,              "rb", F|D|S|X,    50)  { Layers = 2 },
        new(chainNet,               "")                    { Icon = "zvq_gameTarget_chainNet" },
        new(bubbleBox_2_2,          "b2", D|S,       100)  { Size = 2, Layers = 5, HitGuard = 10, RemovesItself = true,
                                                             Icon = "zvq_gameTarget_bubbleBox_2_2" },
        new(colorChange_3_3,        "c3", D|S,        20)  { Size = 3, Layers = 8, HitGuard = 10, CountsSlots = true, GoalColour = Any,
                                                             Icon = "zvq_colorChange" },
        new(ball,                   "bl", F|W|D|S,    50)  { Icon = "zvq_volleyball" },
        new(ball_basket,            "bs", F|W|D|S|X,  50),
        new(gold_element,           "ge", F|W|D|S,    50)  { Icon = "zvq_gold_element" },
        new(curtains,               ""),
        new(small_panda,            "pa", F|A,        20)  { Icon = "gameTarget_panda" },
        new(big_panda,              "p2", F|A,        20)  { Size = 2, Goal = small_panda, Icon = "gameTarget_panda" },
        new(snail,                  "sl", F|A,        20)  { Icon = "snail" },
        new(small_bear_2022,        "te", F|A,        20)  { Icon = "gameTarget_bear_2022" },
        new(big_bear_2022,          "t2", F|A,        20)  { Size = 2, Goal = small_bear_2022, Icon = "gameTarget_bear_2022" },
        new(small_panda_2022_5_17,  ""),
        new(big_panda_2022_5_17,    ""),
        new(ice_breaker_up,         "i^", D|S|L,      50)  { HitGuard = 10, HitMode = special, RemovesItself = true,
                                                             Icon = "gameTarget_ice" },
        new(ice_breaker_down,       "iv", D|S|L,      50)  { HitGuard = 10, HitMode = special, RemovesItself = true, Goal = ice_breaker_up,
                                                             Icon = "gameTarget_ice" },
        new(ice_breaker_left,       "i<", D|S|L,      50)  { HitGuard = 10, HitMode = special, RemovesItself = true, Goal = ice_breaker_up,
                                                             Icon = "gameTarget_ice" },
        new(ice_breaker_right,      "i>", D|S|L,      50)  { HitGuard = 10, HitMode = special, RemovesItself = true, Goal = ice_breaker_up,
                                                             Icon = "gameTarget_ice" },
        new(grass_generator,        "gg", D|S,        50)  { Icon = "gameTarget_grass_generator" },
        new(gold_box,               "gb", D,          20)  { Size = 2, Layers = 7, HitGuard = 10, CountsSlots = true, SlotsForBlasts = 6,
                                                             AfterFirstHit = D|S, Icon = "gameTarget_gold_bar" },
        new(nuclear_device,         "nd", D|S,        20)  { Size = 3, Layers = 8, HitGuard = 10, CountsSlots = true, RemovesItself = true,
                                                             Colours = TwoOfEach, KeepsSlots = true, GoalColour = Colourless,
                                                             Icon = "gameTarget_nuclear_device" },
        new(key,                    ""),
        new(EItemType.autoMax,      ""),
    ];

    static readonly FrozenDictionary<string, PieceKind> ByCode = Rows.Where(kind => kind.Code != "").ToFrozenDictionary(kind => kind.Code);

    public static PieceKind Of(EItemType type) => Rows[(int)type];

    /// <summary>Returns the kind whose two-letter code the text begins with, or null.</summary>
    public static PieceKind? OfCode(string text) => text.Length < 2 ? null : ByCode.GetValueOrDefault(text[..2]);
}
