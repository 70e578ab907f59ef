namespace Cubegrove.Game.Services;

/// <summary>Ways in which the game adapts to a player. The configuration refers to them by number.</summary>
public enum StrategyId
{
    none, auto_next_level, no_ads_double, no_ads_reward, showGiftPackWhileFail, thief, live_30_minute,
    Reduce_Difficulty_1 = 701, Reduce_Difficulty_2, Reduce_Difficulty_3,
    Increase_Difficulty_1 = 801, Increase_Difficulty_2, Increase_Difficulty_3,
}
