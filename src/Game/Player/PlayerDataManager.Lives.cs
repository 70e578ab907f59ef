using Cubegrove.Game.Backend;
using Cubegrove.Game.Services;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Player;

/// <summary>Lives: a lost level costs one, time brings them back, and for some hours there may be no end of them.</summary>
partial class PlayerDataManager
{
    /// <summary>Seconds for one life.</summary>
    public const int LiveRestoreTime = 900;

    const int UsualMaxLives = 5, MaxLivesWithPass = 8;
    /// <summary>Set by the season pass once it has brought room for more lives.</summary>
    public const string HasRoomForMoreKey = "_KeyHasReceive_Live_8_PassManager";
    /// <summary>An end in this year, or later, stands for lives without an end.</summary>
    const int Forever = 9000;

    /// <summary>The next life is due so many seconds after this.</summary>
    public readonly Saved<DateTime> mLiveRestoreTime = new("zvq_KeyLiveRestoreTime");

    /// <summary>More than these of unlimited lives are shown without an end.</summary>
    public const int DaysWithoutEnd = 3650;

    // unlimited lives
    readonly Saved<DateTime> infiniteLifeStart = new("veko_KeyLiveInfiniteStartTime_PlayerDataManager");
    readonly Shared<DateTime> infiniteLifeEnd = new("zvq_KeyLiveInfiniteTime", "Life_Infinite") { Upload = end => NativeSdkBridge.SaveCloudLifeTime(VantrelData.Dt2Str(end)) };

    /// <summary>The season pass may have brought room for more. It starts later than the player, so its flag is read here.</summary>
    public static int GetMaxLives() => RunningGame.Current.Store.Get(HasRoomForMoreKey, false) ? MaxLivesWithPass : UsualMaxLives;

    public void StartLivesRegeneration()
    {
        if (!RunningGame.Current.Store.Has("zvq_KeyLiveRestoreTime")) mLiveRestoreTime.Value = Clock.Now;
        RunningGame.Current.Screen.Every(1, LivesRegenerationTask);
    }

    /// <summary>One by one, up to the maximum, also for the time in which the game didn't run. What is left over counts for the next.</summary>
    void LivesRegenerationTask()
    {
        if (mLiveRestoreTime > Clock.Now) mLiveRestoreTime.Value = Clock.Now;                  // set by a clock that was ahead: nobody should wait for that
        var elapsed = (long)(Clock.Now - mLiveRestoreTime).TotalSeconds;
        if (elapsed <= LiveRestoreTime || inventory.live >= GetMaxLives()) return;

        var due = elapsed / LiveRestoreTime;
        inventory.live.Value = (int)Math.Min(inventory.live + due, GetMaxLives());
        mLiveRestoreTime.Value += TimeSpan.FromSeconds(due * LiveRestoreTime);
    }

    public int SecondsToNextLife => LiveRestoreTime - (int)Math.Min((Clock.Now - mLiveRestoreTime).TotalSeconds, int.MaxValue);

    /// <summary>Lives from team mates that the player hasn't taken yet.</summary>
    public static int WaitingGifts => TeamLivesMailManager.Instance.GetRequests.Count;

    /// <summary>The price of a level that isn't won.</summary>
    public void ConsumeLife()
    {
        if (HasInfiniteLife) return;
        if (inventory.live >= GetMaxLives()) mLiveRestoreTime.Value = Clock.Now;
        inventory.live.Value = Math.Max(inventory.live - 1, 0);
    }

    /// <summary>Also for lives that cost nothing. There may be more of them than there is room for.</summary>
    public void BuyLivesWithGold(int price, int count)
    {
        if (!Pay(price, CoinCostUseType.life, ItemChangeReason.buy_life)) return;
        RewardBundle bought = new() { livesBefore = inventory.live, livesAdded = count };
        inventory.live.Value += count;
        mLiveRestoreTime.Value = Clock.Now;
        PlayerInventory.TrackRewardItems(bought, ItemChangeReason.buy_life);
    }

    /// <summary>Without one no level begins.</summary>
    public bool HasLife => HasInfiniteLife || inventory.live > 0;

    bool HasInfiniteLife => Clock.Now < GetInfiniteLifeEnd();

    /// <summary>A clock that was set back to before their start stops them.</summary>
    public DateTime GetInfiniteLifeEnd() => Clock.Now < infiniteLifeStart ? DateTime.MinValue : infiniteLifeEnd;

    public int GetInfiniteLifeMinutesLeft() => HasInfiniteLife ? (int)Math.Min((GetInfiniteLifeEnd() - Clock.Now).TotalMinutes, int.MaxValue) : 0;

    /// <summary>Longer, if they run. The first of them fill up the lives as well.</summary>
    public void AddInfiniteLifeHours(float hours)
    {
        var time = TimeSpan.FromMinutes(Math.Round(hours * 60));
        if (time <= TimeSpan.Zero) return;

        var end = GetInfiniteLifeEnd();
        if (end.Year < Forever) infiniteLifeEnd.Value = HasInfiniteLife ? end + time : Clock.In(time);
        infiniteLifeStart.Value = Clock.Now;
        inventory.live.Value = Math.Max(inventory.live, GetMaxLives());
    }
}
