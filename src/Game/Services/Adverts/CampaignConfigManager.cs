namespace Cubegrove.Game.Services;

/// <summary>
/// Knows through which advertising campaign the player has found the game. For players of some campaigns, adverts begin at other levels.
/// </summary>
public sealed class CampaignConfigManager
{
    readonly Saved<string> campaign = new("_KeyCampaign_CampaignConfigManager");
    CampaignAdLevels[] records = [];

    public static CampaignConfigManager Instance => RunningGame.Get<CampaignConfigManager>();

    public void LoadFromConfig()
    {
        var entries = OnlineConfigStore.Instance.GetValue(ConfigTableId.campaign_ad_policy, "campaign_keys").AsArray();
        records = [.. entries.Select(static entry => new CampaignAdLevels(entry))];
    }

    /// <summary>Returns the name of the player's campaign in lower case. Saves the first name that the phone returns.</summary>
    public string GetCampaign()
    {
        if (campaign == "" && NativeSdkBridge.GetCampaignInfo() is { Length: > 0 } name)
        {
            campaign.Value = name;
            AnalyticsSdkBridge.UserSet(new() { ["campaign"] = name });
        }
        return campaign.Value.ToLowerInvariant();
    }

    /// <summary>Sets the campaign from the debugging window, because developers don't come through one.</summary>
    public void SetCampaign(string name) => campaign.Value = name;

    /// <summary>Returns the first record whose key is part of the campaign's name, or null.</summary>
    public CampaignAdLevels? GetCurrentCampaign()
    {
        var name = GetCampaign();
        return records.FirstOrDefault(record => record.Key != "" && name.Contains(record.Key));
    }

    /// <summary>Returns whether the player has reached the level from which videos are offered.</summary>
    public bool IsAdLevelReached() => GetCurrentCampaign() is not { } current || PlayerFacts.CurrentLevelIndex >= current.GetVideoLevel();

    /// <summary>Describes the campaigns, for the debugging window.</summary>
    public string GetDebugText() => $"归因数据：{campaign}\r\n{string.Concat(records.Select(static record => record.Describe()))}";
}

/// <summary>Levels at which adverts begin for players of one campaign. Players who have paid have their own levels.</summary>
public sealed class CampaignAdLevels(GlboalConfigData entry)
{
    public string Key { get; } = entry["key"].AsString().ToLowerInvariant();

    public int GetBannerLevel() => GetLevelOfPlayer("banner");
    public int GetInterstitialLevel() => GetLevelOfPlayer("interstitial");
    public int GetVideoLevel() => GetLevelOfPlayer("video");

    int GetLevelOfPlayer(string format) => GetLevel(PlayerFacts.IsNonPayer ? "free" : "pay", format);
    int GetLevel(string players, string format) => entry[players][format].AsInt();

    internal string Describe() =>
        $"键值{Key} \r\n 免费  广告条{GetLevel("free", "banner")}  插屏{GetLevel("free", "interstitial")}  视频{GetLevel("free", "video")} \r\n"
        + $"  付费  广告条{GetLevel("pay", "banner")}  插屏{GetLevel("pay", "interstitial")}  视频{GetLevel("pay", "video")} \r\n\r\n";
}
