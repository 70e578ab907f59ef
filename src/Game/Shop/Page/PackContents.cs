using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>What is in a pack beside its coins, in a hollow. Everything that is sold shows its goods so.</summary>
public sealed class PackContents : Element
{
    readonly Grid things;

    public PackContents(int perLine)
    {
        things = Grid(perLine);
        if (perLine > 5) things.Gap = 2;
        Fill(Well(things));
    }

    /// <summary>Unlimited lives come first, and what an event adds comes last.</summary>
    public void Show(ShopProductInfo product)
    {
        things.Clear();
        var goods = product.goods;
        if (goods.infiniteMinutesAdded > 0) things.Add(Item("zvq_heart_Infinite", GameUtils.FormatHours(goods.infiniteMinutesAdded / 60f)));
        foreach (var prize in (goods with { gold = 0, infiniteMinutesAdded = 0 }).ToPrizes()) things.Add(Item(prize.Picture, prize.Count));
        if (EndsAdverts(product)) things.Add(Item("ui/no-ads", ""));
        if (IAddsToPurchases.To(product) is { } added) things.Add(Item(added.Picture, $"×{added.CountWith(product)}"));
    }

    /// <summary>Offers say so, too. The shop has a product of its own for that.</summary>
    static bool EndsAdverts(ShopProductInfo product) =>
        product.productIndex > Products.LastPack && NativeSdkBridge.ShowRemoveAdsMark()
        && PlayerDataManager.Instance.inventory.EndsAdverts(payment: IapProductCatalog.Instance.GetDollars(product.productIndex));
}
