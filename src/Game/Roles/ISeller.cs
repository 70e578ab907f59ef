using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Roles;

/// <summary>Sells products: the shop, and each offer. Some offers share a product: the first that sells it now delivers it.</summary>
public interface ISeller
{
    /// <summary>None if it isn't sold here.</summary>
    ShopProductInfo? GetProduct(int index);

    void OnBought(ShopProductInfo product) { }
}
