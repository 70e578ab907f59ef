using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Shows the contents of a product, except its coins. Used wherever products are sold.</summary>
public sealed class PackContents : Element
{
    readonly Grid things;

    public PackContents(int perLine)
    {
        things = Grid(perLine);
        if (perLine > 5) things.Gap = 2;
        Fill(Well(things));
    }

    /// <summary>Shows unlimited lives first, and the items that an event adds last.</summary>
    public void Show(ShopProductInfo product)
    {
        things.Clear();
        var goods = product.goods;
        if (goods.infiniteMinutesAdded > 0) things.Add(Item("zvq_heart_Infinite", GameUtils.FormatHours(goods.infiniteMinutesAdded / 60f)));
        foreach (var prize in (goods with { gold = 0, infiniteMinutesAdded = 0 }).ToPrizes()) things.Add(Item(prize.Picture, prize.Count));
        if (EndsAdverts(product)) things.Add(Item("ui/no-ads", ""));
        if (IPurchaseBonusSource.To(product) is { } added) things.Add(Item(added.Picture, $"×{added.CountFor(product)}"));
    }

    /// <summary>
    /// True if the purchase would also remove all adverts. Only offers show this; the shop sells the removal as a product of its own.
    /// </summary>
    static bool EndsAdverts(ShopProductInfo product) =>
        product.productIndex > Products.LastPack && NativeSdkBridge.ShowRemoveAdsMark()
        && PlayerDataManager.Instance.inventory.EndsAdverts(payment: IapProductCatalog.Instance.GetDollars(product.productIndex));
}
