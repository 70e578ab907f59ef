namespace Cubegrove.Game.Player;

/// <summary>Kinds of items that can be won or bought. The names are part of saved keys. autoMax only marks the end of the list.</summary>
public enum PrizeKind
{
    none, gold, live, live_Infinite, prop_hammer, prop_rocket_V, prop_rocket_H, prop_bomb,
    prop_RandomPosRocket, prop_RandomPosBomb, prop_RandomPosBall, prop_rocket_cross, prop_ferrisWheel,
    lucky_value, anniversary_2022_double, rocket_minute, bomb_minute, color_ball_minute, autoMax,
}
