using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Six bundles, each larger than the one before. One at a time is on sale for a day, then there is a pause. Who buys it gets the next one offered;
/// who doesn't sees the same again. Nothing is offered at the first start of a day.
/// </summary>
public sealed class GiftPackageManager : ISeller, IOpensOnMap, IStandsOnHome
{
    const int None = -1, Over = -1, OpensBeforeOffer = 2;
    static readonly TimeSpan OnSale = TimeSpan.FromDays(1), Pause = TimeSpan.FromHours(3);

    static readonly ShopProductInfo[] Gifts =
    [
        Gift(Products.FirstGift, each: 1, coins: 350, lifeHours: 1),
        Gift(14, each: 1, coins: 650, lifeHours: 1),
        Gift(15, each: 1, coins: 1300, lifeHours: 24),
        Gift(16, each: 3, coins: 3300, lifeHours: 72),
        Gift(17, each: 6, coins: 6600, lifeHours: 240),
        Gift(Products.LastGift, each: 15, coins: 18000, lifeHours: 876000),
    ];

    /// <summary>The place of the next one in the sequence; beyond its end they come at random.</summary>
    readonly SavedCount progress = new("keyCurrentProgress_GiftPackage");
    readonly Saved<int> currentGift = new("keyCurrentGiftID_GiftPackage", None);
    /// <summary>Of the one on sale; between two, when the next may appear.</summary>
    readonly Saved<DateTime> appearTime = new("keyGiftAppearTime_GiftPackage");

    readonly NewDay newDay = new("keyLastResetTime_GiftPackage") { OnlyForward = true };
    readonly Saved<int> opensToday = new("KeyOpenCountToday_GiftPackage"), popsToday = new("keyPopCountToday_GiftPackage");
    readonly Saved<DateTime> lastPopTime = new("keyLastPopTime_GiftPackage");

    public static GiftPackageManager Instance => RunningGame.Get<GiftPackageManager>();

    static ShopProductInfo Gift(int index, int each, int coins, int lifeHours) => new(index, Goods.Of(
        coins, rockets: each, bombs: each, colourBalls: each, hammers: each, crossRockets: each, ferrisWheels: each, lifeMinutes: lifeHours * 60));

    /// <summary>At each start of the game.</summary>
    public void Load()
    {
        ResetDailyCount(0);
        opensToday.Value++;
    }

    /// <summary>A day that begins while the game runs counts as its first start.</summary>
    public void ResetDailyCount(int opens)
    {
        if (newDay.Begins()) (opensToday.Value, popsToday.Value) = (opens, 0);
    }

    static bool IsUnlocked => PlayerFacts.CurrentLevelIndex >= MiscConfigManager.GetLimitedTimeGiftUnlockLevel();

    /// <summary>-1 while nothing is on sale. Whoever asks begins and ends the sale with it.</summary>
    public int GetRemainingSeconds()
    {
        if (!IsUnlocked || opensToday < OpensBeforeOffer) return Over;
        if (currentGift == None)
        {
            if (Clock.Now <= appearTime) return Over;
            currentGift.Value = progress < Gifts.Length ? progress : 1 + Dice.Game.Below(Gifts.Length - 1);
            appearTime.Value = Clock.Now;
        }
        var left = OnSale - (Clock.Now - appearTime);
        if (left > TimeSpan.Zero) return (int)Math.Min(Math.Ceiling(left.TotalSeconds), int.MaxValue);
        Withdraw(nextAfter: appearTime.Value + OnSale + Pause);
        return Over;
    }

    void Withdraw(DateTime nextAfter) => (currentGift.Value, appearTime.Value) = (None, nextAfter);

    /// <summary>Something else was bought that is offered for a time: one offer is enough.</summary>
    public void PostponeGift() => Withdraw(nextAfter: Clock.Now + Pause);

    /// <summary>The place of the gift in the sequence.</summary>
    public int CurrentPlace => currentGift;
    public ShopProductInfo? GetCurrentGift() => Gifts.ElementAtOrDefault(currentGift);

    /// <summary>Somebody sees it.</summary>
    public static void TrackImpression()
    {
        if (Instance.GetCurrentGift() is not { } gift) return;
        foreach (var name in PackLook.Of(gift).Impressions) AdjustEventTable.TrackEvent(name);
    }

    // ---- it sells

    public ShopProductInfo? GetProduct(int index) => Array.Find(Gifts, gift => gift.productIndex == index);

    void ISeller.OnBought(ShopProductInfo product)
    {
        progress.Value = Math.Min(progress + 1, Gifts.Length);
        PostponeGift();
    }

    // ---- it shows itself

    public bool ShouldPop() =>
        popsToday < MiscConfigManager.GetLimitedTimeGiftPopMax() && GetRemainingSeconds() > 0
        && (Clock.Now - lastPopTime).TotalMinutes > MiscConfigManager.GetLimitedTimeGiftPopIntervalMinute();

    public void MarkPopped()
    {
        lastPopTime.Value = Clock.Now;
        popsToday.Value++;
    }

    IEnumerable<Occasion> IOpensOnMap.Occasions => [new(nameof(GiftPackageWindow), IsDue) { Before = MarkPopped }];

    bool IsDue()
    {
        ResetDailyCount(1);
        return ShouldPop();
    }

    bool IStandsOnHome.IsOffer => true;

    HomeSign? IStandsOnHome.Sign
    {
        get
        {
            ResetDailyCount(1);
            var seconds = GetRemainingSeconds();
            return seconds > 0 ? new($"shop/pack-{CurrentPlace + 1}", seconds) : null;
        }
    }

    void IStandsOnHome.OnTapped()
    {
        if (currentGift != None) PanelHelper.ShowPanel<GiftPackageWindow>();
    }
}
