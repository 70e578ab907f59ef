namespace Cubegrove.LevelLab.Making;

/// <summary>A theme with matching pieces, four of which are used in a chapter.</summary>
/// <param name="PieceToBringDown">The piece that players bring down from the top in levels with this theme.</param>
sealed record Theme(string Name, string PieceToBringDown, params string[] Pieces)
{
    /// <summary>All themes in the order of the chapters. Neighbours have few pieces in common.</summary>
    public static readonly IReadOnlyList<Theme> All =
    [
        new("The night sky", "helicopter", "ufo", "compass", "shelf", "smallTower", "timeBomb"),
        new("The orchard", "snail", "nanGua", "paintedEggshell", "balloon", "box", "grass"),
        new("The theatre", "small_panda", "cage", "balloon", "compass", "painted box", "ball", "clock"),
        new("The rose garden", "tortoise", "flower", "grass", "lockObj", "chains", "paintedEggshell"),
        new("The kitchen", "bear", "dieHanTa", "soda", "cakeBox", "cake", "jelly", "shelf"),
        new("The mountain hut", "small_bear_2022", "metalBox", "cementWall", "soda", "chainNet", "lockObj", "box"),
        new("The jungle", "small_panda", "coconut", "grass", "bird", "flower", "nanGua", "virus"),
        new("The bank", "bear", "moneyBag", "cage", "gold_box", "clock", "metalBox"),
        new("The playground", "small_panda", "ball", "balloon", "can_group", "balloon pump", "box", "candy"),
        new("The winter garden", "small_bear_2022", "metalBox", "grass", "snowman", "flower", "chainNet"),
        new("The fair", "helicopter", "balloon", "can_group", "huoJian", "ball", "candy", "balloon pump", "painted box"),
        new("The lagoon", "tortoise", "bubble", "coconut", "shelf", "bubble cannon", "flower", "chains"),
        new("The old town", "bear", "clock", "cementWall", "shelf", "windmill", "box"),
        new("The studio", "small_panda", "paint_box", "painted box", "windmill", "colorChange_3_3", "cage"),
        new("The greenhouse", "snail", "grass", "grass_generator", "flower", "magicPotion", "chains", "soda"),
        new("The treasure island", "tortoise", "moneyBag", "coconut", "box", "gold_box", "chainNet", "grass"),
        new("The bath house", "tortoise", "bubble", "bubbleBox_2_2", "penguin", "soda", "bubble cannon", "cementWall"),
        new("The station", "helicopter", "clock", "smallTower", "lockObj", "cage", "timeBomb", "box"),
        new("The harbour", "tortoise", "box", "shelf", "chains", "coconut", "bubble", "chainNet"),
        new("The workshop", "bear", "paint_box", "windmill", "box", "cementWall", "huoJian", "painted box"),
        new("The farm", "bear", "paintedEggshell", "nanGua", "grass", "movingPig", "duck_cage", "box"),
        new("The bakery", "bear", "cakeBox", "jelly", "candy", "bread", "lockObj", "box"),
        new("The observatory", "helicopter", "compass", "smallTower", "ufo", "magicPotion", "shelf"),
        new("The ice rink", "small_bear_2022", "penguin", "metalBox", "snowman", "bubble", "jelly"),
        new("The sweet shop", "bear", "candy", "jelly", "cakeBox", "moneyBag", "lockObj", "cake"),
        new("The castle", "bear", "cementWall", "cage", "smallTower", "chains", "windmill"),
        new("The pirate bay", "tortoise", "gold_box", "coconut", "chains", "moneyBag", "cage", "chainNet"),
        new("The laboratory", "helicopter", "magicPotion", "virus", "bubble", "nuclear_device", "timeBomb"),
        new("The toy box", "small_panda", "ball", "lockObj", "can_group", "huoJian", "balloon", "box"),
        new("The haunted house", "bear", "virus", "magicPotion", "cage", "clock", "chainNet", "nanGua"),
    ];
}
