using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Sells a small bundle from Friday to Sunday: one to players who have never paid, and another to players who haven't paid for a week.
/// </summary>
public sealed class WeekendGiftManager()
    : EventManager("_KeyIsValid_WeekendGiftManager", "_KeyEndTime_WeekendGiftManager"),
        ISeller, IPaymentListener, IMapPopUpSource, IHomeEntrySource
{
    /// <summary>Conditions for players who have never paid: the first level, and the number of days on which they have played.</summary>
    const int MinLevel = 100, MinDaysPlayed = 7;
    /// <summary>Condition for other players: the number of days since their last payment.</summary>
    const int DaysSincePayment = 7;
    const string LastBuyTime = "_KeyLastBuyTime_WeekendGiftManager";

    static readonly ShopProductInfo ForNonPayers = new(
        Products.FirstWeekendGift,
        Goods.Of(coins: 150, hammers: 1, rocketMinutes: 15, bombMinutes: 15, colourBallMinutes: 15));

    static readonly ShopProductInfo ForPayers = new(
        Products.WeekendGift,
        Goods.Of(coins: 350, crossRockets: 1, rocketMinutes: 30, bombMinutes: 30, colourBallMinutes: 30));

    readonly Saved<DateTime> lastBuyTime = new(LastBuyTime);
    readonly NewDay newDay = new("_KeyPopResetTime_WeekendGiftManager");
    readonly Saved<bool> hasPopped = new("_KeyHasPop_WeekendGiftManager");

    public static WeekendGiftManager Instance => RunningGame.Get<WeekendGiftManager>();

    /// <summary>
    /// Called once, at the start of the game. If no time of a payment is saved yet, the first start counts as one, so that players who have
    /// paid before don't get the offer at once.
    /// </summary>
    public void Load()
    {
        if (!RunningGame.Current.Store.Has(LastBuyTime)) lastBuyTime.Value = Clock.Now;
        CheckExpire();
    }

    protected override int FirstLevel => 0;
    protected override void Reset() => hasPopped.Value = false;

    protected override Period? FindPeriod() => IsForThisPlayer && IsWeekend(out var end) ? new(Now, end) : null;

    bool IsForThisPlayer => PlayerFacts.IsNonPayer
        ? PlayerFacts.CurrentLevelIndex >= MinLevel && FeatureAndStrategyManager.Instance.mUserInfo.TotalOpenNum >= MinDaysPlayed
        : (Now - lastBuyTime).TotalDays >= DaysSincePayment;

    bool IsWeekend(out DateTime end)
    {
        var toSunday = (DayOfWeek.Sunday - Now.DayOfWeek + 7) % 7;
        end = Now.Date.AddDays(toSunday + 1).AddSeconds(-1);
        return toSunday <= 2;
    }

    public override void ResetDaily()
    {
        if (IsValid && newDay.Begins()) hasPopped.Value = false;
    }

    public static ShopProductInfo GetOffer() => PlayerFacts.IsNonPayer ? ForNonPayers : ForPayers;

    // ---- selling

    public ShopProductInfo? GetProduct(int index) => index switch
    {
        Products.FirstWeekendGift => ForNonPayers,
        Products.WeekendGift => ForPayers,
        _ => null,
    };

    void ISeller.OnBought(ShopProductInfo product) => End();

    /// <summary>Every purchase, not only that of this bundle, delays the next offer.</summary>
    void IPaymentListener.OnPaid(int productIndex, float price) => lastBuyTime.Value = Clock.Now;

    // ---- showing the offer

    public void MarkPopped() => hasPopped.Value = true;

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps => [new(nameof(WeekendGiftWindow), () => IsValid && !hasPopped)];

    bool IHomeEntrySource.IsOffer => true;
    HomeSign? IHomeEntrySource.Sign => IsValid ? new("shop/weekend", GetRemainingSeconds()) : null;
    void IHomeEntrySource.DecorateEntry(Node entry) => entry.Attach(new Floating(far: 6, seconds: MathF.PI));
    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<WeekendGiftWindow>();
}
