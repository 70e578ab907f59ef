namespace Cubegrove.Game.Shop;

/// <summary>
/// Reasons for which a player can watch a video. The names are sent to analytics and are part of saved keys.
/// autoMax only marks the end of the list.
/// </summary>
public enum VideoPlacement
{
    none, level_preview_prop, mission_target, fail_prop, replay_prop, add_moves, turn_table, add_live,
    sign_in_double, gift_box_game, coin_in_game, gift_box_main, free_reward, treasure_box, easter_egg,
    mother_day_gift, father_day_gift, thanksgiving_gift, fail_3_ads, every_day_activity,
    mother_day_push_level, luck_draw, gold_level_double, mini_game_double, mini_game_15s,
    snowman_2021_double, luck_box, insert_screen, deep_sea_ads_to_start, hard_level_double,
    autoMax,
}
