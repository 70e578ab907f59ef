namespace Cubegrove.Game.Services;

/// <summary>The tables that tune the game from outside. Files, remote values and saved overrides carry these names.</summary>
public enum ConfigTableId
{
    none, ads_banner, ads_interstitial, ads_video, campaign_ad_policy, misc_config, orders, version, user_level_policy, graduate_activity_endtime, autoMax,
}
