using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Roles;

/// <summary>Sells products: the shop, and each offer. Some offers share a product: the first that sells it now delivers it.</summary>
public interface ISeller
{
    /// <summary>The product with this number; none if it isn't sold here now.</summary>
    ShopProductInfo? GetProduct(int index);

    void OnBought(ShopProductInfo product) { }
}
