using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>Base of the events in which luck decides. Coins pay for a draw, and every half hour a video does.</summary>
public abstract class LuckEventManager(string isValidKey, string endTimeKey, string openedKey, string lastAdsKey, EventDate date) : DatedEventManager(isValidKey, endTimeKey, openedKey, date)
{
    public const int Price = 100;
    public const string AdName = "tryagain";
    static readonly TimeSpan BetweenVideos = TimeSpan.FromMinutes(30);

    readonly Saved<DateTime> lastAdsTime = new(lastAdsKey);

    protected override int FirstLevel => 50;
    protected override Period? FindPeriod() => IRunsAlone.Any ? null : base.FindPeriod();

    public abstract IReadOnlyList<LuckyPrize> Prizes { get; }
    public abstract VideoPlacement Placement { get; }
    protected abstract ItemChangeReason Reason { get; }

    public bool CanWatchAd() => IsUnlocked && IsValid && (Clock.Now - lastAdsTime).Duration() > BetweenVideos && VideoOffer.IsReadyFor(Placement, AdName);

    /// <summary>Nothing, for who has too few coins.</summary>
    public Drawn? DrawForCoins() => PlayerDataManager.Instance.Pay(Price, CoinCostUseType.activity, Reason) ? Draw(SpinCostKind.gold) : null;

    public Drawn DrawForVideo()
    {
        lastAdsTime.Value = Clock.Now;
        return Draw(SpinCostKind.ads);
    }

    /// <summary>It is paid for.</summary>
    protected virtual Drawn Draw(SpinCostKind cost) => Drawn.From(Prizes, Reason);
}
