using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rewards;

/// <summary>
/// Gives a prize on each day on which the player returns, in a series of seven.
/// Days on which the player is away don't interrupt the series.
/// </summary>
public sealed class SevenDayPrizeManager : IScheduled, IMapPopUpSource
{
    static readonly RewardBundle[] Prizes =
    [
        Goods.Of(coins: 10),
        Goods.Of(lifeMinutes: 30),
        Goods.Of(rocketMinutes: 30),
        Goods.Of(coins: 20),
        Goods.Of(bombMinutes: 30),
        Goods.Of(colourBallMinutes: 30),
        Goods.Of(hammers: 1, lifeMinutes: 30),
    ];

    readonly Saved<int> appOpenCount = new("zvq_KeyAppOpenCount_SevenDayPrize");
    /// <summary>Both count all claimed prizes. The second one starts at 1, and nothing reads it yet.</summary>
    readonly Saved<int> totalSignCount = new("zvq_KeyTotalSignCount_SevenDayPrize"), signCount = new("SignCount_WL", 1);
    readonly SavedNumbers dayStatuses = new("zvq_KeyPrizeRateStatus", Prizes.Length);
    readonly Saved<DateTime> lastPrizeTime = new("zvq_KeyLastPrizeTime");
    readonly ShowCounter showings = new("zvq_KeyPopCount_SevenDayPrize", "zvq_KeyPopCountResetTime_SevenDayPrize");
    int mapEntryCount;

    public static SevenDayPrizeManager Instance => RunningGame.Get<SevenDayPrizeManager>();

    /// <summary>Called once at each start of the game.</summary>
    public void Load() => appOpenCount.Value++;

    void IScheduled.OnMapEntered() => CountMapEntry();
    public void CountMapEntry() => mapEntryCount++;

    public IReadOnlyList<RewardBundle> GetPrizes() => Prizes;

    /// <summary>State of each day's prize: 0 if it wasn't claimed, 1 if it was claimed, 2 if it was claimed with double contents.</summary>
    public IReadOnlyList<int> GetDayStatuses() => dayStatuses.All;

    /// <summary>Returns the index of the next prize, or −1 if all seven were claimed.</summary>
    public int FirstUnclaimedDay() => Array.IndexOf([.. dayStatuses.All], 0);

    /// <summary>True for players who know the offer to double the prize. For them, the button that declines it appears later.</summary>
    public bool KnowsDoubleOffer => totalSignCount >= 3 && PlayerFacts.CurrentLevelIndex >= 5;

    // ---- availability

    /// <summary>
    /// True if the player has reached the required level, has started the game before, and has visited the map before in this run.
    /// </summary>
    bool IsUnlocked =>
        appOpenCount >= 2 && mapEntryCount >= 2 && PlayerFacts.CurrentLevelIndex >= MiscConfigManager.GetEveryDaySignUnlockLevel();

    /// <summary>True if no prize was claimed today. Setting the clock back doesn't begin a new day.</summary>
    bool IsNewDay => Clock.Now.Date > lastPrizeTime.Value.Date;

    /// <summary>Returns true if a prize can be claimed today. Begins a new series after the seventh prize.</summary>
    public bool ShouldPop()
    {
        if (!IsUnlocked || !IsNewDay) return false;
        if (FirstUnclaimedDay() < 0) dayStatuses.Clear();
        return true;
    }

    /// <summary>Called when the window is opened.</summary>
    public void IncrementPopCount()
    {
        showings.BeginDay();
        showings.Add();
    }

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps => [new(nameof(SevenDayPrizeWindow), ShouldPop) { Before = IncrementPopCount }];

    // ---- prizes

    /// <summary>Grants today's prize and returns it. Returns an empty bundle if it was claimed already.</summary>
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
