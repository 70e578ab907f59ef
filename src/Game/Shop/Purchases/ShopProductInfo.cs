using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Shop;

/// <summary>A product and what it gives.</summary>
/// <param name="productIndex">One of <see cref="Products"/>.</param>
public sealed record ShopProductInfo(int productIndex, RewardBundle goods)
{
    /// <summary>Only for the event that is on.</summary>
    public int luckDrawTickets, eventItems;
    /// <summary>What the shop says of it.</summary>
    public ShopMark mark;

    public bool RemovesAds => productIndex == Products.RemoveAds;
}

public enum ShopMark { none, Best, Hot, Value }

/// <summary>Sells products: the shop, and each offer. Some offers share a product: the first that sells it now delivers it.</summary>
public interface ISeller
{
    /// <summary>None if it isn't sold here.</summary>
    ShopProductInfo? GetProduct(int index);

    void OnBought(ShopProductInfo product) { }
}

/// <summary>An event that adds something of its own to purchases: flowers, tickets.</summary>
public interface IAddsToPurchases
{
    /// <summary>None while it doesn't run.</summary>
    int CountWith(ShopProductInfo product);
    string Picture { get; }
    void Take(int count);

    /// <summary>Only the first that has something for it.</summary>
    static IAddsToPurchases? To(ShopProductInfo product) => Managers.All<IAddsToPurchases>().FirstOrDefault(manager => manager.CountWith(product) > 0);
}

/// <summary>Delivers products that are no list of goods: what is in the piggy bank, moves, the golden pass, a stage of the treasure.</summary>
public interface IDelivers
{
    /// <summary>False if it can't now, or isn't the one. What nobody delivers is kept: see <see cref="UndeliveredProducts"/>.</summary>
    bool Deliver(int productIndex);

    /// <summary>The player is about to pay. The answer may come late: what is sold now must be there then.</summary>
    void OnOrdered(int productIndex) { }
}

/// <summary>Hears of every payment for which something was given.</summary>
public interface IFollowsPayments
{
    void OnPaid(int productIndex, float price);
}
