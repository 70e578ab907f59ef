namespace Cubegrove.Game.Shop;

sealed class ShopSamples : Samples
{
    public ShopSamples()
    {
        Window<ShopWindow>(window =>
        {
            window.Show(12840, Products());
            window.Dress(Form.Page);
        });
    }

    static Product[] Products() =>
    [
        new Offer("WeekendOffer", "4,99 €", new(1, 7, 22, 0), new("ui/coin", "2500"), new("board/bomb", "3"), new("board/rocket-h", "3")),
        new Pack("TreasurePack", "19,99 €", "BestValue",
            new("ui/coin", "9000"), new("board/bomb", "6"), new("board/rocket-h", "6"), new("board/colourball", "6"), new("ui/heart", "12h"),
            new("ui/ticket", "1"), new("board/prop-box-2", "2"), new("ui/chest-gold", "1"), new("ui/star", "50")),
        new Pack("StarterPack", "1,99 €", "", new("ui/coin", "1000"), new("board/bomb", "1"), new("board/rocket-h", "1")),
        new Coins(1000, "1,99 €", "ui/coins-1", 0), new Coins(2750, "4,99 €", "ui/coins-2", 10),
        new Coins(6000, "9,99 €", "ui/coins-3", 20), new Coins(13000, "19,99 €", "ui/coins-4", 30),
    ];
}
