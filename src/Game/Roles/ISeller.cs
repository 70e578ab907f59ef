using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by the shop and by each offer. If several sell the same product, the first one that sells it now delivers it.
/// </summary>
public interface ISeller
{
    /// <summary>Returns the product with this index, or null if it isn't sold here now.</summary>
    ShopProductInfo? GetProduct(int index);

    void OnBought(ShopProductInfo product) { }
}
