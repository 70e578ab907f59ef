using Cubegrove.Game.Player;
namespace Cubegrove.Game.Shop;

/// <summary>A product and its contents.</summary>
/// <param name="productIndex">One of <see cref="Products"/>.</param>
public sealed record ShopProductInfo(int productIndex, RewardBundle goods)
{
    /// <summary>Items for the current event, granted only while it runs.</summary>
    public int luckDrawTickets, eventItems;
    /// <summary>Label of the product in the shop.</summary>
    public ShopMark mark;

    public bool RemovesAds => productIndex == Products.RemoveAds;
}

public enum ShopMark { none, Best, Hot, Value }
