namespace Cubegrove.Game.Board;

/// <summary>
/// All kinds of pieces, and also layers, combinations of special pieces, and things that only goals name, such as a cake. Level files
/// contain the numbers and the names, so neither order nor spelling may change. Some names don't say what players see: nanGua is a
/// watermelon, huoJian a rack of firework rockets, dieHanTa a pile of plates, shelf a row of lamps, and bubbleBox_2_2 a bathtub. The file
/// content/levels/guides.tsv explains the pieces to players.
/// </summary>
public enum EItemType
{
    none, rocket, bomb, colorBall, rocket_bomb, colorBall_rocket, colorBall_bomb, rocket_2, bomb_2, colorBall_2,
    cube, balloon, box, pencil_box, pencil, bear, cage, bubble, metalBox, nanGua,
    paintedEggshell, smallPig, horse, candy, moneyBag, smallChicken, ufo, movingPig, helicopter, magicPotion,
    virus, compass, windmill, clock, penguin, bowling, snowman, huoJian, dieHanTa, timeBomb,
    duck_cage, paint_box, big_rocket, breadMachine, bread, oven, cake, bird, bubbleCannon_left, bubbleCannon_right,
    lockObj, chains, coconut, bubbleContainer, jelly, propBox, shelf, birdHouse, flyBird, cakeBox,
    can_group, mouse, soda, flower, grass, cementWall, smallTower, balloonLauncher_left, balloonLauncher_right, tortoise,
    bigDog, rocketBox, chainNet, bubbleBox_2_2, colorChange_3_3, ball, ball_basket, gold_element, curtains, small_panda,
    big_panda, snail, small_bear_2022, big_bear_2022, small_panda_2022_5_17, big_panda_2022_5_17,
    ice_breaker_up, ice_breaker_down, ice_breaker_left, ice_breaker_right,
    grass_generator, gold_box, nuclear_device, key,
    /// <summary>Result for an unknown name.</summary>
    autoMax,
}
