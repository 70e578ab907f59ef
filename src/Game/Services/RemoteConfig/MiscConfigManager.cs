namespace Cubegrove.Game.Services;

/// <summary>
/// Reads settings of features from the remote configuration: mostly the zero-based index of the level that unlocks a feature.
/// A feature that is missing in the table is unlocked from the beginning.
/// </summary>
public static class MiscConfigManager
{
    /// <summary>Level index that is never reached, for features that stay locked.</summary>
    const int Never = 99999;
    const string ValidateTimeKey = "_KeyEnableValidateTime_zvq";

    public static int GetFreeRewardUnlockLevel() => Misc("free_reward");
    public static int GetCubePartyUnlockLevel() => Misc("cube_party");
    public static int GetPiggyBankUnlockLevel() => Misc("piggy_bank");
    public static int GetEveryDayActivityUnlockLevel() => Misc("every_day_activity");
    public static int GetKeyActivityUnlockLevel() => Misc("key_activity");
    public static int GetPushLevelUnlockLevel() => Misc("push_level");
    public static int GetEveryDaySignUnlockLevel() => Misc("every_day_sign");
    public static int GetTurnTableUnlockLevel() => Misc("turn_table");
    public static int GetEndlessTreasureUnlockLevel() => Misc("endless_treasure");
    public static int GetHolidayPackUnlockLevel() => Misc("holiday_pack");
    public static int GetTravelPassUnlockLevel() => Misc("travel_pass");
    public static int GetDeepSeaUnlockLevel() => Never;

    public static int GetLimitedTimeGiftUnlockLevel() => Misc("limited_time_gift");
    /// <summary>How many times per day the window of the daily bundle opens by itself.</summary>
    public static int GetLimitedTimeGiftPopMax() => Misc("limited_time_gift_pop_max");
    /// <summary>Minutes that must pass before the window opens by itself again.</summary>
    public static int GetLimitedTimeGiftPopIntervalMinute() => Misc("limited_time_gift_pop_interval_minute");

    /// <summary>First level whose duration is measured, counted from 1. <see cref="GetPassTimeEnd"/> is the last one.</summary>
    public static int GetPassTimeStart() => Misc("pass_time_start");
    public static int GetPassTimeEnd() => Misc("pass_time_end");

    /// <summary>Level that unlocks the offer to remove adverts. It stays locked until the player has seen an interstitial.</summary>
    public static int GetRemoveAdsUnlockLevel() =>
        InsertScreenPlayManager.Instance.HasTriggeredInterstitial
            ? Math.Max(Misc("remove_ads"), CampaignConfigManager.Instance.GetCurrentCampaign()?.GetInterstitialLevel() ?? 0)
            : Never;

    public static int GetBannerUnlockLevel() =>
        CampaignConfigManager.Instance.GetCurrentCampaign()?.GetBannerLevel() ?? Banner("level").AsInt();

    public static bool IsBannerEnabled() => Banner("enable").AsBool();

    /// <summary>Returns whether a server checks the device's clock. Developers switch this off to change their clock.</summary>
    public static bool IsValidateTimeEnabled() => RunningGame.Current.Store.Get(ValidateTimeKey, true);
    public static void SetValidateTimeEnabled(bool enabled) => RunningGame.Current.Store.Set(ValidateTimeKey, enabled);

    /// <summary>Describes all values, for the debugging window.</summary>
    public static string DescribeConfig()
    {
        (string Label, object Value)[] entries =
        [
            ("deep_sea", GetDeepSeaUnlockLevel()),
            .. from key in (string[])
                [
                    "free_reward", "cube_party", "piggy_bank", "every_day_activity", "key_activity",
                    "limited_time_gift_pop_max", "limited_time_gift_pop_interval_minute",
                    "push_level", "every_day_sign", "turn_table", "endless_treasure", "holiday_pack",
                    "limited_time_gift", "travel_pass", "purchase_steps",
                ]
                select (key, (object)Misc(key)),
            ("remove_ads", GetRemoveAdsUnlockLevel()), ("banner lock lv", GetBannerUnlockLevel()), ("banner enable", IsBannerEnabled()),
            ("step num", Misc("add_moves_step_num")), ("pass time start", GetPassTimeStart()), ("pass time end", GetPassTimeEnd()),
        ];
        return string.Concat(entries.Select(static entry => $"{entry.Label}  {entry.Value}\r\n\r\n"));
    }

    static int Misc(string key) => OnlineConfigStore.Instance.GetValue(ConfigTableId.misc_config, key).AsInt();
    static GlboalConfigData Banner(string key) => OnlineConfigStore.Instance.GetValue(ConfigTableId.ads_banner, key);
}
