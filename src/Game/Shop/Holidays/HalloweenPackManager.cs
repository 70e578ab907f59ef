using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Sells the Halloween pack every year, until the player has bought it once. Players who have never paid get the smaller one.
/// </summary>
public sealed class HalloweenPackManager() : HolidayPackManager("HalloweenPackManager")
{
    /// <summary>Years in which the player has bought the pack.</summary>
    readonly SavedSet<int> bought = new("zvq_KeyBuyStatus_HalloweenPackManager");

    public override string Discount => "";
    protected override int OfferPlace => PlayerFacts.IsNonPayer ? 0 : 1;

    protected override Period? FindPeriod()
    {
        var period = Period.Halloween(Now.Year);
        return bought.IsEmpty && period.Contains(Now) ? period : null;
    }

    protected override void OnBought()
    {
        bought.Add(Now.Year);
        End();
        GiftPackageManager.Instance.PostponeGift();
    }
}
