using Cubegrove.Game.Player;
namespace Cubegrove.Game.Shop;

/// <summary>A product and what it gives.</summary>
/// <param name="productIndex">One of <see cref="Products"/>.</param>
public sealed record ShopProductInfo(int productIndex, RewardBundle goods)
{
    /// <summary>Only for the event that is on.</summary>
    public int luckDrawTickets, eventItems;
    /// <summary>The label that it has in the shop.</summary>
    public ShopMark mark;

    public bool RemovesAds => productIndex == Products.RemoveAds;
}

public enum ShopMark { none, Best, Hot, Value }
