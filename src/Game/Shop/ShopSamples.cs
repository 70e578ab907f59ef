namespace Cubegrove.Game.Shop;

sealed class ShopSamples : Samples
{
    public ShopSamples()
    {
        Window<ShopWindow>(static window => window.ShowPass(12, of: 30));
        Window<ShopWindow>(static window => window.ShowAll(), look: "all");
        Window<ShopWindow>(static window => window.ShowAll(from: 10_000), look: "coins");
    }
}
