namespace Cubegrove.Game.Shop;

/// <summary>The goods under the awning of a market stall. What is scrolled away passes behind it.</summary>
public sealed class ShopStall : Element
{
    const float Hanging = 46, UnderHeader = 18;

    public readonly ShopList List;
    public readonly Scroll Scroll;

    /// <param name="owner">Each place that has one remembers for itself what it shows.</param>
    public ShopStall(string owner)
    {
        Tall = true;
        List = new(owner) { Pad = new(0, Hanging, 0, 0) };
        Fill(Scroll = Scroll(List), new Picture("shop/awning") { Width = 1080 }.At(Top, over: UnderHeader));
    }
}
