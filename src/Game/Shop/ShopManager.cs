namespace Cubegrove.Game.Shop;

/// <summary>The shop's own products: no more adverts, packs, coins.</summary>
public sealed class ShopManager : ISeller
{
    static readonly ShopProductInfo[] Products =
    [
        Pack(7, 1.99f, coins: 200, boosters: 1, boosterMinutes: 60),
        Pack(8, 9.99f, coins: 500, boosters: 1, boosterMinutes: 60),
        Pack(9, 19.99f, coins: 1000, boosters: 2, boosterMinutes: 720),
        Pack(10, 39.99f, coins: 2500, boosters: 4, boosterMinutes: 4320, lifeHours: 12),
        Pack(11, 79.99f, coins: 5000, boosters: 10, boosterMinutes: 4320, lifeHours: 12),
        Pack(12, 99.99f, coins: 6500, boosters: 13, boosterMinutes: 6000, lifeHours: 18),
        Coins(1, 1.99f, 100), Coins(2, 7.99f, 500), Coins(3, 14.99f, 1000), Coins(4, 29.99f, 2500), Coins(5, 54.99f, 5000), Coins(6, 99.99f, 10000),
        Coins(0, 2.99f, 200),                                // and no more adverts
    ];

    public static ShopManager Instance => RunningGame.Get<ShopManager>();

    public IReadOnlyList<ShopProductInfo> GetProducts() => Products;
    public ShopProductInfo? GetProduct(int index) => Products.FirstOrDefault(product => product.productIndex == index);

    static ShopProductInfo Coins(int index, float price, int coins) => new(index, price, new() { gold = coins });

    static ShopProductInfo Pack(int index, float price, int coins, int boosters, int boosterMinutes, int lifeHours = 0) => new(index, price, new()
    {
        gold = coins,
        gameProp1 = boosters, gameProp2 = boosters, gameProp3 = boosters,
        preProp1Minutes = boosterMinutes, preProp2Minutes = boosterMinutes, preProp3Minutes = boosterMinutes,
        infiniteMinutesAdded = lifeHours * 60,
    });
}
