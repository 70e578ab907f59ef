using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Roles;

/// <summary>An event that adds something of its own to purchases: flowers, tickets.</summary>
public interface IAddsToPurchases
{
    /// <summary>How many come with this product; 0 while the event doesn't run.</summary>
    int CountWith(ShopProductInfo product);
    string Picture { get; }
    void Take(int count);

    /// <summary>The event that adds to this purchase. Only the first that has something for it does.</summary>
    static IAddsToPurchases? To(ShopProductInfo product) => Managers.All<IAddsToPurchases>().FirstOrDefault(manager => manager.CountWith(product) > 0);
}
