namespace Cubegrove.Game.Shop;

/// <summary>Shows the shop's products below the awning of a market stall. The list scrolls behind the awning.</summary>
public sealed class ShopStall : Element
{
    /// <summary>Empty space above the list, where the awning hangs over it.</summary>
    const float SpaceAboveList = 46;
    /// <summary>Height of the part of the awning that the header covers.</summary>
    const float CoveredAwning = 18;

    public readonly ShopList List;
    public readonly Scroll Scroll;

    /// <param name="owner">Name of the window or page that contains the stall; see <see cref="ShopList"/>.</param>
    public ShopStall(string owner)
    {
        Tall = true;
        List = new(owner) { Pad = new(0, SpaceAboveList, 0, 0) };
        Fill(Scroll = Scroll(List), new Picture("shop/awning") { Width = 1080 }.At(Top, over: CoveredAwning));
    }
}
