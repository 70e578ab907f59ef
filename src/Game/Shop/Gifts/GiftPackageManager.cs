using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Sells six bundles, each larger than the one before. One bundle at a time is on sale for a day; then there is a pause.
/// After a purchase the next bundle is offered, otherwise the same one again.
/// </summary>
public sealed class GiftPackageManager : ISeller, IMapPopUpSource, IHomeEntrySource
{
    const int None = -1, Over = -1;
    /// <summary>Each day, bundles are offered only from the second start of the game on.</summary>
    const int FirstStartWithOffer = 2;
    static readonly TimeSpan SaleTime = TimeSpan.FromDays(1), Pause = TimeSpan.FromHours(3);

    static readonly ShopProductInfo[] Gifts =
    [
        Gift(Products.FirstGift, each: 1, coins: 350, lifeHours: 1),
        Gift(14, each: 1, coins: 650, lifeHours: 1),
        Gift(15, each: 1, coins: 1300, lifeHours: 24),
        Gift(16, each: 3, coins: 3300, lifeHours: 72),
        Gift(17, each: 6, coins: 6600, lifeHours: 240),
        Gift(Products.LastGift, each: 15, coins: 18000, lifeHours: 876000),
    ];

    /// <summary>Index of the next bundle. After the last one, bundles are chosen at random.</summary>
    readonly SavedCount progress = new("keyCurrentProgress_GiftPackage");
    readonly Saved<int> currentGift = new("keyCurrentGiftID_GiftPackage", None);
    /// <summary>Start of the current sale. While nothing is on sale, the time after which the next sale may begin.</summary>
    readonly Saved<DateTime> appearTime = new("keyGiftAppearTime_GiftPackage");

    readonly NewDay newDay = new("keyLastResetTime_GiftPackage") { OnlyForward = true };
    /// <summary>How many times the game was started today, and how many times the offer has opened by itself.</summary>
    readonly Saved<int> opensToday = new("KeyOpenCountToday_GiftPackage"), popsToday = new("keyPopCountToday_GiftPackage");
    readonly Saved<DateTime> lastPopTime = new("keyLastPopTime_GiftPackage");

    public static GiftPackageManager Instance => RunningGame.Get<GiftPackageManager>();

    static ShopProductInfo Gift(int index, int each, int coins, int lifeHours) =>
        new(index, Goods.OfEach(boosters: each, coins, lifeMinutes: lifeHours * 60));

    /// <summary>Called at each start of the game.</summary>
    public void Load()
    {
        ResetDailyCount(0);
        opensToday.Value++;
    }

    /// <summary>
    /// Resets the daily counts if a new day has begun.
    /// <paramref name="opens"/> is the new number of starts: 1 if the game was running at midnight.
    /// </summary>
    public void ResetDailyCount(int opens)
    {
        if (newDay.Begins()) (opensToday.Value, popsToday.Value) = (opens, 0);
    }

    static bool IsUnlocked => PlayerFacts.CurrentLevelIndex >= MiscConfigManager.GetLimitedTimeGiftUnlockLevel();

    /// <summary>
    /// Returns the seconds left in the current sale, or −1 if nothing is on sale. Calling this also begins and ends the sales.
    /// </summary>
    public int GetRemainingSeconds()
    {
        if (!IsUnlocked || opensToday < FirstStartWithOffer) return Over;
        if (appearTime > Clock.Now + Pause) appearTime.Value = Clock.Now;                 // it was saved while the clock was ahead
        if (currentGift == None)
        {
            if (Clock.Now <= appearTime) return Over;
            currentGift.Value = progress < Gifts.Length ? progress : 1 + Dice.Game.Below(Gifts.Length - 1);
            appearTime.Value = Clock.Now;
        }
        var left = SaleTime - (Clock.Now - appearTime);
        if (left > TimeSpan.Zero) return (int)Math.Min(Math.Ceiling(left.TotalSeconds), int.MaxValue);
        Withdraw(nextAfter: appearTime.Value + SaleTime + Pause);
        return Over;
    }

    /// <summary>Ends the current sale. The next one can begin after the given time.</summary>
    void Withdraw(DateTime nextAfter) => (currentGift.Value, appearTime.Value) = (None, nextAfter);

    /// <summary>Ends the current sale and delays the next one. Called after the purchase of a bundle or of the Halloween pack.</summary>
    public void PostponeGift() => Withdraw(nextAfter: Clock.Now + Pause);

    public ShopProductInfo? GetCurrentGift() => Gifts.ElementAtOrDefault(currentGift);

    /// <summary>Reports that the player sees the bundle on sale.</summary>
    public static void TrackImpression()
    {
        if (Instance.GetCurrentGift() is not { } gift) return;
        foreach (var name in PackLook.Of(gift).Impressions) AdjustEventTable.TrackEvent(name);
    }

    // ---- selling

    public ShopProductInfo? GetProduct(int index) => Array.Find(Gifts, gift => gift.productIndex == index);

    void ISeller.OnBought(ShopProductInfo product)
    {
        progress.Value = Math.Min(progress + 1, Gifts.Length);
        PostponeGift();
    }

    // ---- showing the offer

    public bool ShouldPop() =>
        popsToday < MiscConfigManager.GetLimitedTimeGiftPopMax() && GetRemainingSeconds() > 0
        && (Clock.Now - lastPopTime).TotalMinutes > MiscConfigManager.GetLimitedTimeGiftPopIntervalMinute();

    public void MarkPopped()
    {
        lastPopTime.Value = Clock.Now;
        popsToday.Value++;
    }

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps => [new(nameof(GiftPackageWindow), IsDue) { Before = MarkPopped }];

    bool IsDue()
    {
        ResetDailyCount(1);
        return ShouldPop();
    }

    bool IHomeEntrySource.IsOffer => true;

    HomeSign? IHomeEntrySource.Sign
    {
        get
        {
            ResetDailyCount(1);
            var seconds = GetRemainingSeconds();
            return seconds > 0 ? new($"shop/pack-{currentGift + 1}", seconds) : null;
        }
    }

    void IHomeEntrySource.OnTapped()
    {
        if (currentGift != None) PanelHelper.ShowPanel<GiftPackageWindow>();
    }
}
