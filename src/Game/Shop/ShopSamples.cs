namespace Cubegrove.Game.Shop;

sealed class ShopSamples : Samples
{
    public ShopSamples()
    {
        Window<ShopWindow>(static window => window.ShowPass(12, of: 30));
        Window<ShopWindow>(static window => window.ShowAll(), look: "all");
        Window<ShopWindow>(static window => window.ShowAll(from: 10_000), look: "coins");
        Window<PiggyBankWindow>(static window => window.Show(gold: 520, canBuy: 500, full: 800));
        Window<PiggyBankWindow>(static window => window.Show(gold: 60, canBuy: 500, full: 800), look: "new");
        Window<PiggyBankWindow>(static window => window.Show(gold: 800, canBuy: 500, full: 800), look: "full");
        Window<GiftPackageWindow>(static window => window.Show(3, new(16, 19.99f, new() { gold = 3300, preProp1 = 3, preProp2 = 3, preProp3 = 3, gameProp1 = 3, gameProp2 = 3, gameProp3 = 3, infiniteMinutesAdded = 72 * 60 })));
        Window<WeekendGiftWindow>(static window => window.Show(new(30, 2.99f, new() { gold = 350, gameProp2 = 1, preProp1Minutes = 30, preProp2Minutes = 30, preProp3Minutes = 30 })));
        Window<RemoveAdsWindow>();
    }
}
