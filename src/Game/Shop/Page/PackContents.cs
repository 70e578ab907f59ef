using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Shows the contents of a product, except its coins. Used wherever products are sold.</summary>
public sealed class PackContents : Element
{
    readonly Grid items;

    public PackContents(int perLine)
    {
        items = Grid(perLine);
        if (perLine > 5) items.Gap = 2;
        Fill(Well(items));
    }

    /// <summary>Shows the items: unlimited lives first, and those that an event adds to the purchase last.</summary>
    public void Show(ShopProductInfo product)
    {
        items.Clear();
        var goods = product.goods;
        if (goods.infiniteMinutesAdded > 0) items.Add(Item("zvq_heart_Infinite", GameUtils.FormatHours(goods.infiniteMinutesAdded / 60f)));
        items.Add(Items((goods with { gold = 0, infiniteMinutesAdded = 0 }).ToPrizes(), Normal));
        if (EndsAdverts(product)) items.Add(Item("ui/no-ads", ""));
        if (IPurchaseBonusSource.To(product) is { } bonus) items.Add(Item(bonus.Picture, $"×{bonus.CountFor(product)}"));
    }

    /// <summary>
    /// True if the player wouldn't see adverts any more after this purchase. The shop's own packs don't show this, because the shop also
    /// sells the removal of adverts.
    /// </summary>
    static bool EndsAdverts(ShopProductInfo product) =>
        product.productIndex > Products.LastPack && NativeSdkBridge.ShowRemoveAdsMark()
        && PlayerDataManager.Instance.inventory.EndsAdverts(payment: IapProductCatalog.Instance.GetDollars(product.productIndex));
}
