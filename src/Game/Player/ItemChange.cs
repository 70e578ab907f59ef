namespace Cubegrove.Game.Player;

// The names of all these values are sent to analytics.

public enum ItemResourceKind { none, gold, rocket, bomb, color_ball, hammer, cross_rocket, ferris_wheel, life, life_minute }

public enum ItemChangeType { none, gain, cost }

public enum ItemChangeReason
{
    none, pay, activity, activity_ads, ad, other, minigame, wheel, bonusLevel, dailybonus,
    ad_bounslevel, ad_minigame, ad_gamegift, natural_recovery_of_life, relive, buy_props, buy_life, use_in_game, bonus_bank, TreasureChest,
    TeamTreasure, TeamBattle, SpaceMission, SkyRace, PuzzleActivity, PlantTree, LuckTreasureBox, LuckDraw, LavaActivity, KeyActivity,
    HolidayGift, EveryDayActivity, EndlessTreasure, CupRace, CubeParty, CollectActivity, Pass, StarCollect, OrderInquire, WinningStreak,
}

public enum CoinGainSource
{
    none, pay, activity, activity_ads, ad, other, minigame, wheel, bonusLevel, dailybonus,
    ad_bounslevel, ad_minigame, ad_gamegift, bonus_bank,
}

public enum CoinCostUseType { none, relive, props, life, activity, other, props_pet_props, props_pet_clothes }

/// <summary>A change in the number of one kind of item.</summary>
public sealed record ItemChangeRecord(ItemResourceKind resourceId, int changeNum, int changeBefore, int changeAfter)
{
    public ItemChangeType changeType => changeNum > 0 ? ItemChangeType.gain : ItemChangeType.cost;
}
