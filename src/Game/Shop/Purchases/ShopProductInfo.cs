using Cubegrove.Game.Player;
namespace Cubegrove.Game.Shop;

/// <summary>A product and its contents.</summary>
/// <param name="productIndex">One of <see cref="Products"/>.</param>
public sealed record ShopProductInfo(int productIndex, RewardBundle goods)
{
    /// <summary>Tickets for the lucky draw, added while that event runs.</summary>
    public int luckDrawTickets;
    /// <summary>Bells for the bell contest, added instead of the tickets while the contest runs.</summary>
    public int eventItems;
    /// <summary>Label of the product in the shop.</summary>
    public ShopMark mark;

    public bool RemovesAds => productIndex == Products.RemoveAds;
}

public enum ShopMark { none, Best, Hot, Value }
