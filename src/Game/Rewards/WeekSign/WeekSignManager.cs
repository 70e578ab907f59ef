using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>
/// Gives up to five gifts a week, one for each day on which the player enters the map. Players who buy the gift bag get two more gifts
/// for each of these days. Not released yet.
/// </summary>
public sealed class WeekSignManager() : EventManager("zvq_KeyIsValid_WeekSignManager", "zvq_KeyEndTime_WeekSignManager"), ISeller
{
    public const int Days = 5;

    static readonly RewardBundle Coins = Goods.Of(coins: 75);

    /// <summary>The free gifts of each day.</summary>
    static readonly RewardBundle[][] Free =
        [[Goods.Of(lives: 3)], [Goods.Of(rockets: 2)], [Goods.Of(bombs: 2)], [Goods.Of(colourBalls: 2)], [Goods.Of(lifeMinutes: 60)]];

    /// <summary>The gifts of each day that require the gift bag.</summary>
    static readonly RewardBundle[][] Paid =
    [
        [Coins, Goods.Of(hammers: 2)],
        [Coins, Coins],
        [Coins, Goods.Of(crossRockets: 2)],
        [Coins, Coins],
        [Coins, Goods.Of(ferrisWheels: 2)],
    ];

    /// <summary>The gift bag. The purchase itself grants no items; it allows the player to claim the paid gifts.</summary>
    static readonly ShopProductInfo GiftBag = new(Products.GiftBag, new());

    readonly Saved<int> signProgress = new("zvq_KeySignProgress_WeekSignManager");
    readonly Saved<int> openCount = new("zvq_KeyOpenMonthSignUICount_WeekSignManager");
    /// <summary>Whether the gift bag was bought this week, and whether the event has ever begun. Nothing reads the latter yet.</summary>
    readonly Saved<bool> hasBought = new("zvq_KeyHasBuy_WeekSignManager"), hasBegun = new("zvq_KeyFirstActivation_WeekSignManager");
    readonly NewDay newDay = new("zvq_KeyLastSignTime_WeekSignManager") { OnlyForward = true };
    readonly SavedNumbers freeClaimed = new("zvq_KeyGetPrize_Free_WeekSignManager", Days);
    readonly SavedNumbers paidClaimed = new("zvq_KeyGetPrize_Cash_WeekSignManager", Days);

    public static WeekSignManager Instance => RunningGame.Get<WeekSignManager>();

    /// <summary>Number of days of this week on which the player has entered the map.</summary>
    public int SignProgress => signProgress;
    public bool HasBought => hasBought;

    // ---- the week

    protected override int FirstLevel => EventGate.UnlockLevel;

    /// <summary>Returns the period from now to the end of the next Sunday, or of today if it is Sunday.</summary>
    protected override Period? FindPeriod() => new(Now, Now.Date.AddDays((7 - (int)Now.DayOfWeek) % 7 + 1).AddSeconds(-1));

    protected override void Reset()
    {
        (signProgress.Value, hasBought.Value) = (0, false);
        freeClaimed.Clear();
        paidClaimed.Clear();
    }

    public override void Begin(Period period)
    {
        base.Begin(period);
        hasBegun.Value = true;
        hasBought.Value = UndeliveredProducts.TakeOne(Products.GiftBag);
    }

    public override void OnMapEntered() => SignToday();

    /// <summary>Makes the gifts of one more day available, once per calendar day.</summary>
    public void SignToday()
    {
        if (!IsUnlocked || !IsRunning || !newDay.Begins()) return;
        signProgress.Value++;
        openCount.Value = 0;
    }

    /// <summary>Called when the window is opened. Reports its first opening on each new day.</summary>
    public void IncrementOpenCount()
    {
        openCount.Value++;
        if (openCount == 1) AdjustEventTable.TrackMoment("week_sign_first_shown");
    }

    // ---- the gifts

    public static IReadOnlyList<RewardBundle> GetGifts(int day, bool isPaid) => (isPaid ? Paid : Free)[day];

    SavedNumbers Claimed(bool isPaid) => isPaid ? paidClaimed : freeClaimed;

    public bool HasClaimed(int day, bool isPaid) => Claimed(isPaid)[day] != 0;

    public bool CanClaim(int day, bool isPaid) =>
        IsUnlocked && IsValid && day >= 0 && day < Math.Min(signProgress, Days) && (hasBought || !isPaid) && !HasClaimed(day, isPaid);

    public override bool CanClaimPrize => Enumerable.Range(0, Days).Any(day => CanClaim(day, isPaid: false) || CanClaim(day, isPaid: true));

    /// <summary>Grants the gifts and returns them. Returns an empty list if they can't be claimed.</summary>
    public IReadOnlyList<RewardBundle> Claim(int day, bool isPaid)
    {
        if (!CanClaim(day, isPaid)) return [];
        Claimed(isPaid)[day] = 1;
        var gifts = GetGifts(day, isPaid);
        Give(gifts.Aggregate(static (all, more) => all + more));
        return gifts;
    }

    // ---- the gift bag

    ShopProductInfo? ISeller.GetProduct(int index) => index == Products.GiftBag ? GiftBag : null;

    /// <summary>Opens the paid gifts. If the payment was confirmed after the end of the week, those of the next week.</summary>
    void ISeller.OnBought(ShopProductInfo product)
    {
        if (IsValid) hasBought.Value = true; else UndeliveredProducts.Add(Products.GiftBag);
        if (signProgress > 0) AdjustEventTable.TrackMoment($"week_sign_bought_{signProgress}");
        PanelHelper.ShowPanel<PurchaseResultWindow>(static window => window.ShowMonthSignSuccess());
    }
}
