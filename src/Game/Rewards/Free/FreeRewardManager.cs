using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>Three rewards a day, each for a video and each better than the one before. Between them the player waits a little.</summary>
public sealed class FreeRewardManager : IKeptUp, IOpensOnMap, IStandsOnHome
{
    const int Closed = -1, Locked = 1440;

    /// <summary>Each with the minutes until the next one.</summary>
    static readonly (RewardBundle Prize, int Pause)[] Rounds = [(Goods.Of(hammers: 1), 1), (Goods.Of(coins: 40, hammers: 1), 5), (Goods.Of(coins: 50, hammers: 2), Locked)];

    readonly Saved<DateTime> endTime = new("zvq_KeyEndTime_FreeRewardManager"), lockEndTime = new("zvq_KeyLockEndTime_FreeRewardManager");
    readonly Saved<int> progress = new("zvq_KeyProgress_FreeRewardManager");
    /// <summary>Since the game started.</summary>
    int popupCount;
    /// <summary>The offer of a video, on the home screen that is there now.</summary>
    VideoOffer? video;

    public static FreeRewardManager Instance => RunningGame.Get<FreeRewardManager>();

    public static IEnumerable<RewardBundle> Prizes => Rounds.Select(static round => round.Prize);

    /// <summary>How many the player has had today.</summary>
    public int Progress => progress;

    internal static VideoOffer NewOffer() => new(VideoPlacement.free_reward, "freerewards") { HasOwnLimit = true };

    // ---- when

    static bool IsUnlocked => PlayerFacts.CurrentLevelIndex >= MiscConfigManager.GetFreeRewardUnlockLevel();
    static bool IsOpen => IsUnlocked && CampaignConfigManager.Instance.IsAdLevelReached() && !FeatureAndStrategyManager.Instance.HasActiveStrategy(StrategyId.no_ads_reward);
    bool IsUsedUp => progress >= Rounds.Length;

    /// <summary>A day ends a moment after midnight.</summary>
    public void ResetDaily()
    {
        var night = Clock.Now.Date.AddDays(1).AddSeconds(9);
        if (!IsUnlocked || Clock.Now < endTime && endTime <= night) return;                    // a later end was set by a clock that was ahead
        (progress.Value, popupCount) = (0, 0);
        (endTime.Value, lockEndTime.Value) = (night, Clock.Now);
    }

    /// <summary>−1 when there is nothing more to have today.</summary>
    public int GetSecondsUntilDayEnd() => !IsOpen || IsUsedUp || Clock.Now >= endTime ? Closed : (int)(endTime - Clock.Now).TotalSeconds;

    /// <summary>−1 when the next reward can be had. Whose clock was set back, as on a journey, doesn't wait for the old time.</summary>
    public int GetSecondsUntilUnlock()
    {
        if (!IsUnlocked || IsUsedUp) return Locked;
        var left = lockEndTime - Clock.Now;
        var seconds = (int)left.TotalSeconds;
        return left > TimeSpan.Zero && progress > 0 && seconds <= 60 * Rounds[progress - 1].Pause ? seconds : Closed;
    }

    // ---- where

    public bool ShouldAutoPopup() => IsOpen && popupCount == 0 && GetSecondsUntilUnlock() < 0 && NativeSdkBridge.IsVideoReady("freerewards");

    public void MarkPopupShown() => popupCount++;

    IEnumerable<Occasion> IOpensOnMap.Occasions =>
    [
        new(nameof(FreeRewardWindow), ShouldAutoPopup)
        {
            Before = () =>
            {
                MarkPopupShown();
                AdjustEventTable.TrackMoment("free_rewards_offered");
                if (GetSecondsUntilUnlock() < 0) AdjustEventTable.TrackMoment("free_rewards_open");
            },
        },
    ];

    bool IStandsOnHome.IsOffer => true;

    HomeSign? IStandsOnHome.Sign => GetSecondsUntilDayEnd() < 1 ? null
        : new("ui/event-free", GetSecondsUntilUnlock()) { WhenOver = "Free", Calls = GetSecondsUntilUnlock() < 1 };

    /// <summary>The first one is had without a window: it is just a video.</summary>
    void IStandsOnHome.OnTapped()
    {
        if (GetSecondsUntilDayEnd() < 1) return;
        MarkPopupShown();
        if (progress > 0) PanelHelper.ShowPanel<FreeRewardWindow>();
        else if (MainGroupWindow.Instance is { } home)
        {
            if (video is not { Destroyed: false }) (video = home.Attach(NewOffer())).Rewarded += GrantAndShow;
            video.Watch();
        }
    }

    // ---- what

    /// <summary>Gives what the player got: nothing, if he has had all of today's.</summary>
    public RewardBundle GrantRound()
    {
        if (IsUsedUp) return new();
        var (prize, pause) = Rounds[progress];
        PlayerDataManager.Instance.Grant(prize, ItemChangeReason.ad, CoinGainSource.ad);
        progress.Value++;
        lockEndTime.Value = Clock.In(TimeSpan.FromMinutes(pause));
        AdjustEventTable.TrackMoment($"free_reward_{progress}");
        return prize;
    }

    public void GrantAndShow()
    {
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        MultiItemGetWindow.Open(GrantRound().ToItems(), coinsBefore);
    }
}
