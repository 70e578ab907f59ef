using Cubegrove.Game.Backend;
using Cubegrove.Game.Services;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Player;

/// <summary>Lives: each lost level costs one, and time restores them. For some hours, the player may have unlimited lives.</summary>
partial class PlayerDataManager
{
    /// <summary>Seconds until one life is restored.</summary>
    public const int LiveRestoreTime = 900;

    const int UsualMaxLives = 5, MaxLivesWithPass = 8;
    /// <summary>Key of the flag that the season pass saves when it has raised the maximum number of lives.</summary>
    public const string HasEightLivesKey = "_KeyHasReceive_Live_8_PassManager";
    /// <summary>Unlimited lives never end if their saved end is in this year or later.</summary>
    const int ForeverYear = 9000;

    /// <summary>Start of the wait for the next life, which takes <see cref="LiveRestoreTime"/> seconds.</summary>
    public readonly Saved<DateTime> mLiveRestoreTime = new("zvq_KeyLiveRestoreTime");

    /// <summary>Unlimited lives that last for more days than this are shown as endless.</summary>
    public const int DaysWithoutEnd = 3650;

    // unlimited lives
    readonly Saved<DateTime> infiniteLifeStart = new("veko_KeyLiveInfiniteStartTime_PlayerDataManager");
    readonly Shared<DateTime> infiniteLifeEnd = new("zvq_KeyLiveInfiniteTime", "Life_Infinite")
    {
        Upload = end => NativeSdkBridge.SaveCloudLifeTime(VantrelData.Dt2Str(end)),
    };

    /// <summary>
    /// Returns the maximum number of lives.
    /// Reads the season pass's flag from the store, because this class is created before the pass's manager.
    /// </summary>
    public static int GetMaxLives() => RunningGame.Current.Store.Get(HasEightLivesKey, false) ? MaxLivesWithPass : UsualMaxLives;

    public void StartLivesRegeneration()
    {
        if (!RunningGame.Current.Store.Has("zvq_KeyLiveRestoreTime")) mLiveRestoreTime.Value = HomeTime.Now;
        RunningGame.Current.Screen.Every(1, LivesRegenerationTask);
    }

    /// <summary>
    /// Restores lives up to the maximum, including those for the time since the game last ran.
    /// Time that is too short for a life counts towards the next one.
    /// </summary>
    void LivesRegenerationTask()
    {
        if (mLiveRestoreTime > HomeTime.Now) mLiveRestoreTime.Value = HomeTime.Now;   // it was saved while the clock was ahead
        var elapsed = (long)(HomeTime.Now - mLiveRestoreTime).TotalSeconds;
        if (elapsed <= LiveRestoreTime || inventory.live >= GetMaxLives()) return;

        var due = elapsed / LiveRestoreTime;
        inventory.live.Value = (int)Math.Min(inventory.live + due, GetMaxLives());
        mLiveRestoreTime.Value += TimeSpan.FromSeconds(due * LiveRestoreTime);
    }

    public int SecondsToNextLife => LiveRestoreTime - (int)Math.Min((HomeTime.Now - mLiveRestoreTime).TotalSeconds, int.MaxValue);

    /// <summary>Number of lives from team mates that the player hasn't accepted yet.</summary>
    public static int WaitingGifts => TeamLivesMailManager.Instance.GetRequests.Count;

    /// <summary>Takes one life for a level that wasn't won, unless lives are unlimited.</summary>
    public void ConsumeLife()
    {
        if (HasInfiniteLife) return;
        if (inventory.live >= GetMaxLives()) mLiveRestoreTime.Value = HomeTime.Now;
        inventory.live.Value = Math.Max(inventory.live - 1, 0);
    }

    /// <summary>
    /// Adds lives for a price in coins, which is 0 for those from videos and team mates. The number of lives may exceed the maximum. The
    /// wait for the next life begins anew.
    /// </summary>
    public void BuyLivesWithGold(int price, int count)
    {
        if (!Pay(price, CoinCostUseType.life, ItemChangeReason.buy_life)) return;
        RewardBundle bought = new() { livesBefore = inventory.live, livesAdded = count };
        inventory.live.Value += count;
        mLiveRestoreTime.Value = HomeTime.Now;
        PlayerInventory.TrackRewardItems(bought, ItemChangeReason.buy_life);
    }

    /// <summary>True if the player may start a level.</summary>
    public bool HasLife => HasInfiniteLife || inventory.live > 0;

    public bool HasInfiniteLife => HomeTime.Now < GetInfiniteLifeEnd();

    /// <summary>
    /// Returns the end of the unlimited lives. They end at once if the clock is set back to before their start, unless they were bought
    /// without an end.
    /// </summary>
    public DateTime GetInfiniteLifeEnd() => HomeTime.Now < infiniteLifeStart && !HasEndlessLives ? DateTime.MinValue : infiniteLifeEnd;

    bool HasEndlessLives => (infiniteLifeEnd.Value - infiniteLifeStart).TotalDays >= DaysWithoutEnd;

    public int GetInfiniteLifeMinutesLeft() =>
        HasInfiniteLife ? (int)Math.Min((GetInfiniteLifeEnd() - HomeTime.Now).TotalMinutes, int.MaxValue) : 0;

    /// <summary>Starts or extends unlimited lives. Also refills the ordinary lives.</summary>
    public void AddInfiniteLifeHours(float hours)
    {
        var time = TimeSpan.FromMinutes(Math.Round(hours * 60));
        if (time <= TimeSpan.Zero) return;

        var end = GetInfiniteLifeEnd();
        if (end.Year < ForeverYear) infiniteLifeEnd.Value = HasInfiniteLife ? end + time : HomeTime.In(time);
        infiniteLifeStart.Value = HomeTime.Now;
        inventory.live.Value = Math.Max(inventory.live, GetMaxLives());
    }
}
