using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events that add their own items, such as flowers or tickets, to purchases.</summary>
public interface IPurchaseBonusSource
{
    /// <summary>Number of items added to this product; 0 while the event isn't running.</summary>
    int CountFor(ShopProductInfo product);
    string Picture { get; }
    void Take(int count);

    /// <summary>Returns the event that adds to this purchase. If several could, only the first one does.</summary>
    static IPurchaseBonusSource? To(ShopProductInfo product) =>
        Managers.All<IPurchaseBonusSource>().FirstOrDefault(manager => manager.CountFor(product) > 0);
}
