using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>Base of the events in which luck decides. Coins pay for a draw, and every half hour a video does.</summary>
/// <param name="keys">Under which it is saved, with a star for what that is.</param>
public abstract class LuckEventManager(string keys, EventDate date) : DatedEventManager(keys.Replace("*", "IsValid"), keys.Replace("*", "EndTime"), keys.Replace("*", "OpenStatus"), date)
{
    public const int Price = 100;
    public const string AdName = "tryagain";
    static readonly TimeSpan BetweenVideos = TimeSpan.FromMinutes(30);

    readonly Saved<DateTime> lastAdsTime = new(keys.Replace("*", "LastAdsTime"));
    /// <summary>How many videos have paid for a draw today, and how often its window was opened.</summary>
    readonly Saved<int> adsCount = new(keys.Replace("*", "AdsCount")), popCount = new(keys.Replace("*", "PopCount"));
    readonly NewDay newDay = new(keys.Replace("*", "LastResetAdsCountTime"));

    protected override int FirstLevel => 50;
    protected override Period? FindPeriod() => IRunsAlone.Any ? null : base.FindPeriod();

    protected override void Reset() => popCount.Value = 0;

    public override void ResetDaily()
    {
        if (IsUnlocked && IsValid && newDay.Begins()) adsCount.Value = popCount.Value = 0;
    }

    /// <summary>Called by its window whenever that is shown.</summary>
    public void CountShowing() => popCount.Value++;

    public abstract IReadOnlyList<LuckyPrize> Prizes { get; }
    public abstract VideoPlacement Placement { get; }
    protected abstract ItemChangeReason Reason { get; }

    public bool CanWatchAd() => IsUnlocked && IsValid && (Clock.Now - lastAdsTime).Duration() > BetweenVideos && VideoOffer.IsReadyFor(Placement, AdName);

    /// <summary>Draws for coins; nothing if the player has too few.</summary>
    public Drawn? DrawForCoins() => PlayerDataManager.Instance.Pay(Price, CoinCostUseType.activity, Reason) ? Draw(SpinCostKind.gold) : null;

    public Drawn DrawForVideo()
    {
        lastAdsTime.Value = Clock.Now;
        adsCount.Value++;
        return Draw(SpinCostKind.ads);
    }

    /// <summary>It is paid for.</summary>
    protected virtual Drawn Draw(SpinCostKind cost) => Drawn.From(Prizes, Reason);
}
