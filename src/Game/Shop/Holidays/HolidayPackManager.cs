using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Base of packs that are sold around a holiday. The player's total payments decide which of them is offered.
/// For most holidays the contents of the packs aren't defined yet; then nothing is offered.
/// </summary>
/// <param name="name">Part of all saved keys of the packs. Must not change, even if the class is renamed.</param>
public abstract class HolidayPackManager(string name, params EventDate[] dates)
    : DatedEventManager($"zvq_KeyIsValid_{name}", $"zvq_KeyEndTime_{name}", $"zvq_KeyOpenRecord_{name}", dates), ISeller
{
    /// <summary>Discount of the first pack, and the difference to that of each further pack, in percent.</summary>
    const int FirstDiscount = 90, DiscountStep = 10;

    /// <summary>Total payments, in dollars, from which the second and the third pack are offered.</summary>
    static readonly float[] PaymentSteps = [.1f, 20];

    public readonly ShowCounter ShowCounter = new($"zvq_KeyPopCount_{name}", $"zvq_KeyPopCountResetTime_{name}");

    public IReadOnlyList<ShopProductInfo> Offers { get; set; } = [];

    protected override int FirstLevel => EventGate.UnlockLevel;
    protected override void Reset() => ShowCounter.Clear();

    public override void ResetDaily()
    {
        if (IsUnlocked && IsValid) ShowCounter.BeginDay();
    }

    /// <summary>
    /// Returns true for new players, who aren't offered packs yet: they installed the game after the given date,
    /// have started it only once, and are still in the first levels.
    /// </summary>
    protected static bool IsNewcomer(DateTime since, int levels = 10) =>
        AppOpenCountManager.Instance.GetFirstRunTime() > since
        && AppOpenCountManager.Instance.GetOpenCount() < 2
        && PlayerFacts.CurrentLevelIndex < levels;

    public ShopProductInfo? GetOffer() => Offers.ElementAtOrDefault(OfferPlace);

    /// <summary>Index of the pack to offer now; −1 if there are none.</summary>
    protected virtual int OfferPlace => Math.Min(PaymentSteps.Count(static step => PlayerFacts.PaidTotal >= step), Offers.Count - 1);

    /// <summary>The discount as a text, such as "−90%"; empty for packs without one.</summary>
    public virtual string Discount => $"−{FirstDiscount - DiscountStep * OfferPlace}%";

    public ShopProductInfo? GetProduct(int index) => Offers.FirstOrDefault(offer => offer.productIndex == index);

    bool ISeller.IsSelling => IsValid;
    void ISeller.OnBought(ShopProductInfo product) => OnBought();
    protected virtual void OnBought() { }
}

/// <summary>Base of holiday packs that also have a button on the home screen.</summary>
/// <param name="picture">Picture of the pack, also used for the button.</param>
public abstract class HomePackManager<TWindow>(string name, string picture, params EventDate[] dates)
    : HolidayPackManager(name, dates), IHomeEntrySource
    where TWindow : HolidayPackWindow, new()
{
    public string Picture => picture;

    bool IHomeEntrySource.IsOffer => true;
    HomeSign? IHomeEntrySource.Sign =>
        IsValid && GetOffer() != null ? new(picture, SecondsLeft: null) { Dates = Days, Note = Discount } : null;
    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<TWindow>();
}
