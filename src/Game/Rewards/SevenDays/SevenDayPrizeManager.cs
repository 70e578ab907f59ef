using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rewards;

/// <summary>A prize for each day on which the player comes back, seven in turn. Who stays away for a while misses none of them.</summary>
public sealed class SevenDayPrizeManager : IKeptUp, IOpensOnMap
{
    static readonly RewardBundle[] Prizes =
    [
        Goods.Of(coins: 10), Goods.Of(lifeMinutes: 30), Goods.Of(rocketMinutes: 30), Goods.Of(coins: 20), Goods.Of(bombMinutes: 30), Goods.Of(colourBallMinutes: 30),
        Goods.Of(hammers: 1, lifeMinutes: 30),
    ];

    readonly Saved<int> appOpenCount = new("zvq_KeyAppOpenCount_SevenDayPrize"), totalSignCount = new("zvq_KeyTotalSignCount_SevenDayPrize"), signCount = new("SignCount_WL", 1);
    readonly SavedNumbers dayStatuses = new("zvq_KeyPrizeRateStatus", Prizes.Length);
    readonly Saved<DateTime> lastPrizeTime = new("zvq_KeyLastPrizeTime");
    readonly Showings showings = new("zvq_KeyPopCount_SevenDayPrize", "zvq_KeyPopCountResetTime_SevenDayPrize");
    int mapEntryCount;

    public static SevenDayPrizeManager Instance => RunningGame.Get<SevenDayPrizeManager>();

    /// <summary>Called once at each start.</summary>
    public void Load() => appOpenCount.Value++;

    void IKeptUp.OnMapEntered() => CountMapEntry();
    public void CountMapEntry() => mapEntryCount++;

    public IReadOnlyList<RewardBundle> GetPrizes() => Prizes;

    /// <summary>0 for a prize that waits, 1 for one that was taken, 2 for one that was taken twice.</summary>
    public IReadOnlyList<int> GetDayStatuses() => dayStatuses.All;

    /// <summary>−1 when the player has all seven.</summary>
    public int FirstUnclaimedDay() => Array.IndexOf([.. dayStatuses.All], 0);

    /// <summary>The player has seen the offer of a second helping before: the way past it shows a little later.</summary>
    public bool IsWellKnown => totalSignCount >= 3 && PlayerFacts.CurrentLevelIndex >= 5;

    // ---- when it comes

    /// <summary>Never at the first start, and never before the player has seen the map: the day begins with a level.</summary>
    bool IsWelcome => appOpenCount >= 2 && mapEntryCount >= 2 && PlayerFacts.CurrentLevelIndex >= MiscConfigManager.GetEveryDaySignUnlockLevel();

    /// <summary>A clock that was set back brings no new day.</summary>
    bool IsNewDay => Clock.Now.Date > lastPrizeTime.Value.Date;

    /// <summary>Whether a prize waits today. After the seventh the first one comes again.</summary>
    public bool ShouldPop()
    {
        if (!IsWelcome || !IsNewDay) return false;
        if (FirstUnclaimedDay() < 0) dayStatuses.Clear();
        return true;
    }

    /// <summary>Called by whoever opens the window.</summary>
    public void IncrementPopCount()
    {
        showings.BeginDay();
        showings.Add();
    }

    IEnumerable<Occasion> IOpensOnMap.Occasions => [new(nameof(SevenDayPrizeWindow), ShouldPop) { Before = IncrementPopCount }];

    // ---- what it brings

    /// <summary>Gives the present of the day, once a day.</summary>
    public RewardBundle ClaimToday(bool twice = false)
    {
        var day = FirstUnclaimedDay();
        if (day < 0 || !IsNewDay) return new();

        var prize = twice ? Prizes[day] + Prizes[day] : Prizes[day];
        (dayStatuses[day], lastPrizeTime.Value) = (twice ? 2 : 1, Clock.Now);
        totalSignCount.Value++;
        signCount.Value++;
        PlayerDataManager.Instance.Grant(prize, ItemChangeReason.dailybonus, CoinGainSource.dailybonus);
        AdjustEventTable.TrackOnce($"1_{day + 1}ts_sign_ret", $"1_{day + 1}ts_sign_ret");
        return prize;
    }
}
