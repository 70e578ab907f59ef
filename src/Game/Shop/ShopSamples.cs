using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Shop;

sealed class ShopSamples : Samples
{
    public ShopSamples()
    {
        Window<ShopWindow>();
        Window<ShopWindow>(static window => window.ShowAll(), variant: "all");
        Window<ShopWindow>(static window => window.ShowAll(from: 10_000), variant: "coins");
        Window<PurchaseResultWindow>(static window => window.SetResult(PurchaseResult.success));
        Window<PurchaseResultWindow>(static window => window.SetResult(PurchaseResult.cancel), variant: "cancelled");
        Window<PurchaseResultWindow>(static window => window.SetResult(PurchaseResult.no_connection), variant: "offline");
        Window<BuyBlockWindow>();
        Window<RefreshUserDataWindow>();
        Window<PiggyBankWindow>(before: static () => Fill(520));
        Window<PiggyBankWindow>(variant: "new", before: static () => Fill(60));
        Window<PiggyBankWindow>(variant: "full", before: static () => Fill(800));
        Window<PiggyBankDetailWindow>();
        Window<GiftPackageWindow>(before: static () => OfferBundle(3));
        Window<GiftPackageWindow>(variant: "largest", before: static () => OfferBundle(5));
        Window<WeekendGiftWindow>(before: static () => WeekendGiftManager.Instance.BeginNow(hours: 53));
        Window<RemoveAdsWindow>();
        Window<HardPackWindow>(before: static () => RunningGame.Get<HardPackManager>().Packs = [Pack(Products.FirstHardPack)]);
        Window<RelivePackWindow>(before: static () => RunningGame.Get<RelivePackManager>().Packs = [Pack(Products.FirstRelivePack)]);
        Window<OrderWindow>();
        Scene("ShopParts", static _ =>
        {
            Fill(640);
            OfferBundle(2);
            RunningGame.Current.Store.Set("_KeyShowIs_InsertScreenPlayManager", true);
            var parts = Column(new OneTimeOfferItem(), new DiscountPackagePanel(), new PiggyBankGoldWidget(), new RemoveAdsWidget()).Wide();
            RunningGame.Current.Screen.Add(new Backdrop("map/page"), parts);
        });
        Scene("ShopPackList", static _ => RunningGame.Current.Screen.Add(new Backdrop("map/page"), Scroll(new ShopPackList())));
        Scene("Offers", static level => ShowHome(level, static () => { }));
        Scene("ShopPage", static level => ShowHome(level, static () => MainGroupWindow.Instance?.ShowShopTab()));
    }

    static ShopProductInfo Pack(int index) => new(index, Goods.Of(coins: 500, rockets: 2, bombs: 2, hammers: 1, lifeMinutes: 120));

    /// <summary>Shows the home screen while all offers are on sale.</summary>
    static void ShowHome(int level, Action then)
    {
        GameStart.SetUpPlayer(Math.Max(level, 40));
        Fill(520);
        OfferBundle(3);
        WeekendGiftManager.Instance.BeginNow(hours: 53);
        RunningGame.Current.Store.Set("_KeyShowIs_InsertScreenPlayManager", true);
        RunningGame.Current.Screen.Add(new MapScene());
        RunningGame.Current.Screen.After(.1f, () =>
        {
            LevelMapLoaded.Instance?.FinishChainStay();
            then();
        });
    }

    static void Fill(int coins)
    {
        Reach(30);
        PiggyBankManager.Instance.BeginNow(hours: 55);
        PiggyBankManager.Instance.AddProgress(coins);
    }

    static void Reach(int level)
    {
        if (ProgressManager.Instance.currentLevelIndex < level) ProgressManager.Instance.UpdateLevelStars(level, 3);
    }

    static void OfferBundle(int index)
    {
        Reach(30);
        var store = RunningGame.Current.Store;
        store.Set("keyCurrentGiftID_GiftPackage", index);
        store.Set("keyGiftAppearTime_GiftPackage", Clock.Now);
        store.Set("KeyOpenCountToday_GiftPackage", 2);
    }
}
