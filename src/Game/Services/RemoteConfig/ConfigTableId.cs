namespace Cubegrove.Game.Services;

/// <summary>
/// Configuration tables that the server can change. Files, remote values and saved keys contain these names.
/// autoMax only marks the end of the list.
/// </summary>
public enum ConfigTableId
{
    none, ads_banner, ads_interstitial, ads_video, campaign_ad_policy, misc_config, orders, version,
    user_level_policy, graduate_activity_endtime, autoMax,
}
