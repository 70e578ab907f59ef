using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>
/// Offers three rewards a day, each for watching a video and each better than the one before. The player has to wait between them.
/// </summary>
public sealed class FreeRewardManager : IScheduled, IMapPopUpSource, IHomeEntrySource
{
    /// <summary>Result of <see cref="GetSecondsUntilUnlock"/> if no reward is left today.</summary>
    const int NoneLeft = 1440;
    const int MinutesPerDay = 1440;

    /// <summary>The rewards of a day, each with the minutes until the next one is available.</summary>
    static readonly (RewardBundle Prize, int Pause)[] Rounds =
    [
        (Goods.Of(hammers: 1), 1),
        (Goods.Of(coins: 40, hammers: 1), 5),
        (Goods.Of(coins: 50, hammers: 2), MinutesPerDay),
    ];

    readonly Saved<DateTime> dayEnd = new("zvq_KeyEndTime_FreeRewardManager"), pauseEnd = new("zvq_KeyLockEndTime_FreeRewardManager");
    readonly SavedCount progress = new("zvq_KeyProgress_FreeRewardManager");
    /// <summary>Number of times that the player has seen the offer since the game started or the day began.</summary>
    int popupCount;

    public static FreeRewardManager Instance => RunningGame.Get<FreeRewardManager>();

    public static IEnumerable<RewardBundle> Prizes => Rounds.Select(static round => round.Prize);

    /// <summary>Number of rewards that the player has received today.</summary>
    public int Progress => progress;

    internal static VideoOffer NewOffer() => new(VideoPlacement.free_reward, "freerewards") { HasOwnLimit = true };

    // ---- availability

    static bool IsUnlocked => PlayerFacts.CurrentLevelIndex >= MiscConfigManager.GetFreeRewardUnlockLevel();
    static bool IsOpen =>
        IsUnlocked
        && CampaignConfigManager.Instance.IsAdLevelReached()
        && !FeatureAndStrategyManager.Instance.HasActiveStrategy(StrategyId.no_ads_reward);
    bool IsUsedUp => progress >= Rounds.Length;

    /// <summary>Makes all rewards available again if a new day has begun. A day ends a few seconds after midnight.</summary>
    public void ResetDaily()
    {
        var end = Clock.Now.Date.AddDays(1).AddSeconds(9);
        var isSameDay = Clock.Now < dayEnd && dayEnd <= end;           // an end after tonight was saved while the clock was ahead
        if (!IsUnlocked || isSameDay) return;
        (progress.Value, popupCount) = (0, 0);
        (dayEnd.Value, pauseEnd.Value) = (end, Clock.Now);
    }

    /// <summary>Returns the seconds until the end of the day, or −1 if no further reward is available today.</summary>
    public int GetSecondsUntilDayEnd() => !IsOpen || IsUsedUp || Clock.Now >= dayEnd ? -1 : (int)(dayEnd - Clock.Now).TotalSeconds;

    /// <summary>Returns the seconds until the next reward, −1 if it is available now, or <see cref="NoneLeft"/>.</summary>
    public int GetSecondsUntilUnlock()
    {
        if (!IsUnlocked || IsUsedUp) return NoneLeft;
        if (progress == 0 || Clock.Now >= pauseEnd) return -1;
        var seconds = (int)(pauseEnd - Clock.Now).TotalSeconds;
        return seconds <= 60 * Rounds[progress - 1].Pause ? seconds : -1;      // a longer wait means that the clock was set back
    }

    // ---- windows and buttons

    public bool ShouldAutoPopup() =>
        IsOpen && popupCount == 0 && GetSecondsUntilUnlock() < 0 && NativeSdkBridge.IsVideoReady("freerewards");

    public void MarkPopupShown() => popupCount++;

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
    [
        new(nameof(FreeRewardWindow), ShouldAutoPopup)
        {
            Before = () =>
            {
                MarkPopupShown();
                AdjustEventTable.TrackMoment("free_rewards_offered");
                AdjustEventTable.TrackMoment("free_rewards_open");
            },
        },
    ];

    bool IHomeEntrySource.IsOffer => true;

    HomeSign? IHomeEntrySource.Sign => GetSecondsUntilDayEnd() < 1 ? null
        : new("ui/event-free", GetSecondsUntilUnlock()) { EndedText = "Free", HasAlert = GetSecondsUntilUnlock() < 1 };

    /// <summary>Opens the window. For the first reward of the day, plays the video at once instead.</summary>
    void IHomeEntrySource.OnTapped()
    {
        if (GetSecondsUntilDayEnd() < 1) return;
        MarkPopupShown();
        if (progress > 0) PanelHelper.ShowPanel<FreeRewardWindow>();
        else if (MainGroupWindow.Instance is { } home)
        {
            if (home.Get<VideoOffer>() is not { } video) (video = home.Attach(NewOffer())).Rewarded += GrantAndShow;
            video.Watch();
        }
    }

    // ---- rewards

    /// <summary>Grants the next reward and returns it. Returns an empty bundle if none is left today.</summary>
    public RewardBundle GrantRound()
    {
        if (IsUsedUp) return new();
        var (prize, pause) = Rounds[progress];
        PlayerDataManager.Instance.Grant(prize, ItemChangeReason.ad, CoinGainSource.ad);
        progress.Value++;
        pauseEnd.Value = Clock.In(TimeSpan.FromMinutes(pause));
        AdjustEventTable.TrackMoment($"free_reward_{progress}");
        return prize;
    }

    public void GrantAndShow()
    {
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        MultiItemGetWindow.Open(GrantRound().ToItems(), coinsBefore);
    }
}
