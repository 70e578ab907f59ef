namespace Cubegrove.Game.Shop;

/// <summary>Shows the shop's products below the awning of a market stall. The list scrolls behind the awning.</summary>
public sealed class ShopStall : Element
{
    const float Hanging = 46, UnderHeader = 18;

    public readonly ShopList List;
    public readonly Scroll Scroll;

    /// <param name="owner">Name of the window or page that contains the stall; see <see cref="ShopList"/>.</param>
    public ShopStall(string owner)
    {
        Tall = true;
        List = new(owner) { Pad = new(0, Hanging, 0, 0) };
        Fill(Scroll = Scroll(List), new Picture("shop/awning") { Width = 1080 }.At(Top, over: UnderHeader));
    }
}
