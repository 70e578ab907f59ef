namespace Cubegrove.Game.Services;

/// <summary>Advertising campaigns that brought players to the game. Each can set its own levels from which adverts are shown.</summary>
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

    /// <summary>Name of the player's campaign in lower case. Asks the host until it returns a name, and saves that name.</summary>
    public string GetCampaign()
    {
        if (campaign == "" && NativeSdkBridge.GetCampaignInfo() is { Length: > 0 } told)
        {
            campaign.Value = told;
            AnalyticsSdkBridge.UserSet(new() { ["campaign"] = told });
        }
        return campaign.Value.ToLowerInvariant();
    }

    /// <summary>Sets the campaign from the debugging window, since developers do not come through one.</summary>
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

/// <summary>Level indexes from which players of one campaign see adverts. Paying players have other ones.</summary>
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
