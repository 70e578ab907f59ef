namespace Cubegrove.Game.Services;

/// <summary>From which level on features open.</summary>
public static class MiscConfigManager
{
    public static int GetBannerUnlockLevel() =>
        CampaignConfigManager.Instance.GetCurrentCampaign()?.GetBannerLevel() ?? Banner("level").AsInt();

    public static bool IsBannerEnabled() => Banner("enable").AsBool();

    static GlboalConfigData Banner(string key) => OnlineConfigStore.Instance.GetValue(ConfigTableId.ads_banner, key);
}
