namespace Cubegrove.Game.Services;

/// <summary>
/// Configuration tables that can be changed from the server. Files, remote values and saved overrides are named after them.
/// </summary>
public enum ConfigTableId
{
    none, ads_banner, ads_interstitial, ads_video, campaign_ad_policy, misc_config, orders, version,
    user_level_policy, graduate_activity_endtime, autoMax,
}
