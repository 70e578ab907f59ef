using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Comes every year, until it is bought once. Who has never paid gets the smaller one offered.</summary>
public sealed class HalloweenPackManager() : HolidayPackManager("HalloweenPackManager")
{
    /// <summary>The years in which that was.</summary>
    readonly SavedSet<int> bought = new("zvq_KeyBuyStatus_HalloweenPackManager");

    public override string Discount => "";
    protected override int OfferPlace => PlayerFacts.IsNonPayer ? 0 : 1;

    protected override Period? FindPeriod() => bought.IsEmpty && Period.Halloween(Now.Year) is var period && period.Holds(Now) ? period : null;

    protected override void OnBought()
    {
        bought.Add(Now.Year);
        End();
        GiftPackageManager.Instance.PostponeGift();
    }
}
