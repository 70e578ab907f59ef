using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>
/// Base of events in which the player draws random prizes. A draw costs coins. Every half hour, the player can watch a video instead.
/// </summary>
/// <param name="keys">Pattern of the keys under which the event is saved. The star is replaced by the name of each value.</param>
public abstract class LuckEventManager(string keys, EventDate date)
    : DatedEventManager(keys.Replace("*", "IsValid"), keys.Replace("*", "EndTime"), keys.Replace("*", "OpenStatus"), date)
{
    public const int Price = 100;
    public const string AdName = "tryagain";
    static readonly TimeSpan BetweenVideos = TimeSpan.FromMinutes(30);

    readonly Saved<DateTime> lastAdsTime = new(keys.Replace("*", "LastAdsTime"));
    /// <summary>
    /// Number of videos watched for draws today, and how many times the event's window was opened today. Both are counted and saved, but
    /// nothing reads them yet.
    /// </summary>
    readonly Saved<int> adsCount = new(keys.Replace("*", "AdsCount")), popCount = new(keys.Replace("*", "PopCount"));
    readonly NewDay newDay = new(keys.Replace("*", "LastResetAdsCountTime"));

    protected override int FirstLevel => 50;
    protected override Period? FindPeriod() => IExclusiveEvent.Any ? null : base.FindPeriod();

    protected override void Reset() => popCount.Value = 0;

    public override void ResetDaily()
    {
        if (IsUnlocked && IsValid && newDay.Begins()) adsCount.Value = popCount.Value = 0;
    }

    /// <summary>Called each time the event's window is shown.</summary>
    public void AddShowing() => popCount.Value++;

    public abstract IReadOnlyList<LuckyPrize> Prizes { get; }
    public abstract VideoPlacement Placement { get; }
    protected abstract ItemChangeReason Reason { get; }

    public bool CanWatchAd() =>
        IsUnlocked && IsValid && (Clock.Now - lastAdsTime).Duration() > BetweenVideos && VideoOffer.IsReadyFor(Placement, AdName);

    /// <summary>Pays for a draw with coins. Returns null if the player has too few.</summary>
    public DrawResult? DrawForCoins() =>
        PlayerDataManager.Instance.Pay(Price, CoinCostUseType.activity, Reason) ? Draw(SpinCostKind.gold) : null;

    public DrawResult DrawForVideo()
    {
        lastAdsTime.Value = Clock.Now;
        adsCount.Value++;
        return Draw(SpinCostKind.ads);
    }

    /// <summary>Draws a prize and grants it. Called after the draw was paid.</summary>
    protected virtual DrawResult Draw(SpinCostKind cost) => DrawResult.Draw(Prizes, Reason);
}
