using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by the shop and by each offer. If several have the same product, the first one that sells it now delivers it.
/// </summary>
public interface ISeller
{
    /// <summary>Returns the product with this index, or null if it is never sold here.</summary>
    ShopProductInfo? GetProduct(int index);

    /// <summary>False before and after the time of an offer. Its products are delivered even then, because payments can be late.</summary>
    bool IsSelling => true;

    void OnBought(ShopProductInfo product) { }
}
