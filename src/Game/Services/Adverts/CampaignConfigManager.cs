namespace Cubegrove.Game.Services;

/// <summary>Players who came through a campaign can have their own levels from which adverts start.</summary>
public sealed class CampaignConfigManager
{
    readonly Saved<string> campaign = new("_KeyCampaign_CampaignConfigManager");
    CampaignAdLevels[] records = [];

    public static CampaignConfigManager Instance => RunningGame.Get<CampaignConfigManager>();

    public void LoadFromConfig() =>
        records = [.. OnlineConfigStore.Instance.GetValue(ConfigTableId.campaign_ad_policy, "campaign_keys").AsArray().Select(entry => new CampaignAdLevels(entry))];

    /// <summary>In small letters. The host is asked until it knows one.</summary>
    public string GetCampaign()
    {
        if (campaign == "" && NativeSdkBridge.GetCampaignInfo() is { Length: > 0 } told)
        {
            campaign.Value = told;
            AnalyticsSdkBridge.UserSet(new() { ["campaign"] = told });
        }
        return campaign.Value.ToLowerInvariant();
    }

    /// <summary>For developers, who come from nowhere.</summary>
    public void SetCampaign(string name) => campaign.Value = name;

    /// <summary>The first record whose key is part of the campaign's name.</summary>
    public CampaignAdLevels? GetCurrentCampaign()
    {
        var name = GetCampaign();
        return records.FirstOrDefault(record => record.Key != "" && name.Contains(record.Key));
    }

    /// <summary>Whether videos have started for this player.</summary>
    public bool IsAdLevelReached() => GetCurrentCampaign() is not { } current || PlayerFacts.CurrentLevelIndex >= current.GetVideoLevel();

    /// <summary>For developers.</summary>
    public string GetDebugText() => $"归因数据：{campaign}\r\n{string.Concat(records.Select(static record => record.Describe()))}";
}

/// <summary>Whoever has paid has other levels than the rest.</summary>
public sealed class CampaignAdLevels(GlboalConfigData entry)
{
    public string Key { get; } = entry["key"].AsString().ToLowerInvariant();

    public int GetBannerLevel() => Mine("banner");
    public int GetInterstitialLevel() => Mine("interstitial");
    public int GetVideoLevel() => Mine("video");

    int Mine(string format) => Of(PlayerFacts.IsNonPayer ? "free" : "pay", format);
    int Of(string players, string format) => entry[players][format].AsInt();

    internal string Describe() =>
        $"键值{Key} \r\n 免费  广告条{Of("free", "banner")}  插屏{Of("free", "interstitial")}  视频{Of("free", "video")} \r\n"
        + $"  付费  广告条{Of("pay", "banner")}  插屏{Of("pay", "interstitial")}  视频{Of("pay", "video")} \r\n\r\n";
}
