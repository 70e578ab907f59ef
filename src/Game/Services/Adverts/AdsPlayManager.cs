using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Services;

/// <summary>How often a day each kind of offer may be made for a video, and from which level on. Who has paid has rules of his own.</summary>
public sealed class AdsPlayManager : IKeptUp
{
    readonly NewDay newDay = new("_KeyCountResetTime_AdsPlayManager");
    readonly Saved<int>[] playedCounts =
        [.. Enum.GetValues<VideoPlacement>().Where(static placement => placement < VideoPlacement.autoMax).Select(static placement => new Saved<int>($"AdsPlayManager_Prefix_{placement}"))];

    public static AdsPlayManager Instance => RunningGame.Get<AdsPlayManager>();

    public bool CanPlayAd(VideoPlacement placement)
    {
        var limit = GetLimit(placement);
        return CampaignConfigManager.Instance.IsAdLevelReached() && PlayerFacts.CurrentLevelIndex >= limit.UnlockLevel && GetPlayedCount(placement) < limit.MaxCount;
    }

    public static AdLimitConfig GetLimit(VideoPlacement placement) => GetLimit(PlayerFacts.IsNonPayer ? "free" : "pay", placement);

    /// <summary>How often a video may be offered. One that the table doesn't know never is.</summary>
    static AdLimitConfig GetLimit(string players, VideoPlacement placement)
    {
        var limit = OnlineConfigStore.Instance.GetValue(ConfigTableId.ads_video, players, $"{placement}");
        return new(limit["max"].AsInt(), limit["level"].AsInt());
    }

    /// <summary>Today.</summary>
    public int GetPlayedCount(VideoPlacement placement) => playedCounts.ElementAtOrDefault((int)placement)?.Value ?? 0;

    public void CountPlayed(VideoPlacement placement)
    {
        if (playedCounts.ElementAtOrDefault((int)placement) is { } count) count.Value++;
    }

    /// <summary>For developers.</summary>
    public static string GetDebugText()
    {
        return $"广告数据，免费：\r\n\r\n{Describe("free")}广告数据，付费：\r\n\r\n{Describe("pay")}";

        static string Describe(string players) => string.Concat(
            from placement in Enum.GetValues<VideoPlacement>()
            where placement is > VideoPlacement.none and < VideoPlacement.autoMax
            let limit = GetLimit(players, placement)
            select $"{placement}  最大次数{limit.MaxCount}  关控{limit.UnlockLevel} \r\n\r\n");
    }

    /// <summary>A day ends on the map, not in the middle of a level.</summary>
    void IKeptUp.ResetDaily()
    {
        if (!newDay.Begins()) return;
        foreach (var count in playedCounts) count.Value = 0;
    }
}

/// <param name="MaxCount">A day.</param>
/// <param name="UnlockLevel">Counts from 0.</param>
public readonly record struct AdLimitConfig(int MaxCount, int UnlockLevel);
