using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Services;

/// <summary>
/// Limits how many videos the player can watch per day for each placement, and defines the levels that unlock them.
/// Paying players have other limits.
/// </summary>
public sealed class AdsPlayManager : IScheduled
{
    readonly NewDay newDay = new("_KeyCountResetTime_AdsPlayManager");
    readonly Saved<int>[] playedCounts =
        [
            .. Enum.GetValues<VideoPlacement>()
                .Where(static placement => placement < VideoPlacement.autoMax)
                .Select(static placement => new Saved<int>($"AdsPlayManager_Prefix_{placement}")),
        ];

    public static AdsPlayManager Instance => RunningGame.Get<AdsPlayManager>();

    public bool CanPlayAd(VideoPlacement placement)
    {
        var limit = GetLimit(placement);
        return CampaignConfigManager.Instance.IsAdLevelReached()
            && PlayerFacts.CurrentLevelIndex >= limit.UnlockLevel
            && GetPlayedCount(placement) < limit.MaxCount;
    }

    public static AdLimitConfig GetLimit(VideoPlacement placement) => GetLimit(PlayerFacts.IsNonPayer ? "free" : "pay", placement);

    /// <summary>Returns the limits for one placement. If the table doesn't contain the placement, no videos are allowed.</summary>
    static AdLimitConfig GetLimit(string players, VideoPlacement placement)
    {
        var limit = OnlineConfigStore.Instance.GetValue(ConfigTableId.ads_video, players, $"{placement}");
        return new(limit["max"].AsInt(), limit["level"].AsInt());
    }

    /// <summary>Number of videos that the player has watched today for this placement.</summary>
    public int GetPlayedCount(VideoPlacement placement) => playedCounts.ElementAtOrDefault((int)placement)?.Value ?? 0;

    public void CountPlayed(VideoPlacement placement)
    {
        if (playedCounts.ElementAtOrDefault((int)placement) is { } count) count.Value++;
    }

    /// <summary>Describes all limits, for the debugging window.</summary>
    public static string GetDebugText()
    {
        return $"广告数据，免费：\r\n\r\n{Describe("free")}广告数据，付费：\r\n\r\n{Describe("pay")}";

        static string Describe(string players) => string.Concat(
            from placement in Enum.GetValues<VideoPlacement>()
            where placement is > VideoPlacement.none and < VideoPlacement.autoMax
            let limit = GetLimit(players, placement)
            select $"{placement}  最大次数{limit.MaxCount}  关控{limit.UnlockLevel} \r\n\r\n");
    }

    /// <summary>Called at visits to the map, so the counts are never reset during a level.</summary>
    void IScheduled.ResetDaily()
    {
        if (!newDay.Begins()) return;
        foreach (var count in playedCounts) count.Value = 0;
    }
}

/// <param name="MaxCount">Highest number of videos per day.</param>
/// <param name="UnlockLevel">Zero-based index of the first level with these videos.</param>
public readonly record struct AdLimitConfig(int MaxCount, int UnlockLevel);
