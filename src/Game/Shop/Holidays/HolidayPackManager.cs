using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Base of packs for the days around a holiday: what the player has paid so far decides which one he is offered. Most of them are
/// finished, but wait for their day: nobody has decided yet what is in them, and then nothing is offered.
/// </summary>
/// <param name="name">Part of all its saved keys: it stays, even if the class gets another name.</param>
public abstract class HolidayPackManager(string name, params EventDate[] dates)
    : DatedEventManager($"zvq_KeyIsValid_{name}", $"zvq_KeyEndTime_{name}", $"zvq_KeyOpenRecord_{name}", dates), ISeller
{
    const int FirstDiscount = 90, LessEach = 10;

    /// <summary>In dollars. Whoever has paid as much is offered the next larger one.</summary>
    static readonly float[] Steps = [.1f, 20];

    public readonly Showings Showings = new($"zvq_KeyPopCount_{name}", $"zvq_KeyPopCountResetTime_{name}");

    public IReadOnlyList<ShopProductInfo> Offers { get; set; } = [];

    protected override int FirstLevel => EventGate.From(0);
    protected override void Reset() => Showings.Clear();

    public override void ResetDaily()
    {
        if (IsUnlocked && IsValid) Showings.BeginDay();
    }

    /// <summary>Whoever has installed the game since then learns it first.</summary>
    protected static bool IsNewcomer(DateTime since, int levels = 10) =>
        AppOpenCountManager.Instance.GetFirstRunTime() > since && AppOpenCountManager.Instance.GetOpenCount() < 2 && PlayerFacts.CurrentLevelIndex < levels;

    public ShopProductInfo? GetOffer() => Offers.ElementAtOrDefault(OfferPlace);

    protected virtual int OfferPlace => Math.Min(Steps.Count(static step => PlayerFacts.PaidTotal >= step), Offers.Count - 1);

    /// <summary>Like "−90%"; empty for packs without one.</summary>
    public virtual string Discount => $"−{FirstDiscount - LessEach * OfferPlace}%";

    public ShopProductInfo? GetProduct(int index) => Offers.FirstOrDefault(offer => offer.productIndex == index);

    void ISeller.OnBought(ShopProductInfo product) => OnBought();
    protected virtual void OnBought() { }
}

/// <summary>One that also stands on the home screen.</summary>
/// <param name="picture">What it comes in.</param>
public abstract class HomePackManager<TWindow>(string name, string picture, params EventDate[] dates) : HolidayPackManager(name, dates), IStandsOnHome
    where TWindow : HolidayPackWindow, new()
{
    public string Picture => picture;

    bool IStandsOnHome.IsOffer => true;
    HomeSign? IStandsOnHome.Sign => IsValid && GetOffer() != null ? new(picture, SecondsLeft: null) { Dates = Days, Note = Discount } : null;
    void IStandsOnHome.OnTapped() => PanelHelper.ShowPanel<TWindow>();
}
