using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Sells the shop's own products: packs, coins, and the removal of adverts.
/// The removal of adverts also has a button on the home screen, and its window opens once by itself.
/// </summary>
public sealed partial class ShopManager : ISeller, IMapPopUpSource, IHomeEntrySource
{
    static readonly ShopProductInfo[] Sold =
    [
        Pack(Products.FirstPack, coins: 200, boosters: 1, boosterMinutes: 60, mark: ShopMark.Best),
        Pack(8, coins: 500, boosters: 1, boosterMinutes: 60),
        Pack(9, coins: 1000, boosters: 2, boosterMinutes: 720, mark: ShopMark.Hot),
        Pack(10, coins: 2500, boosters: 4, boosterMinutes: 4320, lifeHours: 12),
        Pack(11, coins: 5000, boosters: 10, boosterMinutes: 4320, lifeHours: 12),
        Pack(Products.LastPack, coins: 6500, boosters: 13, boosterMinutes: 6000, lifeHours: 18, mark: ShopMark.Value),
        Coins(Products.FirstCoins, 100), Coins(2, 500), Coins(3, 1000), Coins(4, 2500), Coins(5, 5000), Coins(Products.LastCoins, 10000),
        Coins(Products.RemoveAds, 200),
    ];

    readonly Saved<int> removeAdsPopCount = new("_KeyRemoveAds_Pop_ShopManager");

    public static ShopManager Instance => RunningGame.Get<ShopManager>();

    public IReadOnlyList<ShopProductInfo> GetProducts() => Sold;
    public ShopProductInfo? GetProduct(int index) => Sold.FirstOrDefault(product => product.productIndex == index);

    static ShopProductInfo Coins(int index, int coins) => new(index, new() { gold = coins });

    static ShopProductInfo Pack(
        int index, int coins, int boosters, int boosterMinutes, int lifeHours = 0, ShopMark mark = ShopMark.none)
    {
        var goods = Goods.Of(
            coins,
            hammers: boosters, crossRockets: boosters, ferrisWheels: boosters,
            rocketMinutes: boosterMinutes, bombMinutes: boosterMinutes, colourBallMinutes: boosterMinutes,
            lifeMinutes: lifeHours * 60);
        return new(index, goods) { mark = mark };
    }

    // ---- the removal of adverts

    /// <summary>True for players who still see adverts and have unlocked the offer.</summary>
    static bool OffersNoAds => PlayerFacts.CurrentLevelIndex >= MiscConfigManager.GetRemoveAdsUnlockLevel() && !PlayerFacts.IsAdsRemoved;

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
        [new(nameof(RemoveAdsWindow), () => OffersNoAds && removeAdsPopCount == 0) { Before = () => removeAdsPopCount.Value++ }];

    bool IHomeEntrySource.IsOffer => true;
    HomeSign? IHomeEntrySource.Sign => OffersNoAds ? new("ui/no-ads", SecondsLeft: null) : null;
    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<RemoveAdsWindow>();
}
