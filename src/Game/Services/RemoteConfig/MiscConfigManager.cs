namespace Cubegrove.Game.Services;

/// <summary>From which level on features open.</summary>
public static class MiscConfigManager
{
    public static int GetBannerUnlockLevel() =>
        CampaignConfigManager.Instance.GetCurrentCampaign()?.GetBannerLevel() ?? Banner("level").AsInt();

    public static bool IsBannerEnabled() => Banner("enable").AsBool();

    /// <summary>The first and the last level, counted from 1, whose time is measured.</summary>
    public static int GetPassTimeStart() => Misc("pass_time_start").AsInt();
    public static int GetPassTimeEnd() => Misc("pass_time_end").AsInt();

    static GlboalConfigData Misc(string key) => OnlineConfigStore.Instance.GetValue(ConfigTableId.misc_config, key);
    static GlboalConfigData Banner(string key) => OnlineConfigStore.Instance.GetValue(ConfigTableId.ads_banner, key);
}
