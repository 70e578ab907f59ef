using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Player;

/// <summary>Shows the player what was bought.</summary>
partial class PlayerDataManager
{
    /// <summary>
    /// Shows the bought items. An open offer of this product does this itself; if there is none, the reward pop-up does it.
    /// Then notifies all open purchase windows.
    /// </summary>
    public void ShowPurchaseRewards(ShopProductInfo product, int goldBefore)
    {
        var items = ListItems(product);
        var windows = OpenPurchaseWindows();
        var isShown = windows.Any(window => window.ShowPurchasedItems(product, items, goldBefore));
        if (!isShown && items.Count > 0) ShopManager.Instance.ShowBought(items, goldBefore);
        foreach (var window in windows) window.OnPurchased();
    }

    /// <summary>
    /// Notifies all open purchase windows that something was bought, without showing it.
    /// Called by managers that show their products themselves, such as the golden pass.
    /// </summary>
    public static void NotifyPurchaseWindows()
    {
        foreach (var window in OpenPurchaseWindows()) window.OnPurchased();
    }

    static IPurchaseWindow[] OpenPurchaseWindows() =>
        [.. RunningGame.Current.Screen.All<IPurchaseWindow>()
            .Where(static window => window is Component { Shown: true })
            .OrderBy(static window => window is not WindowBase)];      // windows first: a panel behind them may sell the same product

    public static IReadOnlyList<PrizeShowItem> ListItems(ShopProductInfo product)
    {
        var goods = product.goods;
        var items = new List<PrizeShowItem>();
        Add(PrizeKind.prop_RandomPosRocket, goods.preProp1);
        Add(PrizeKind.prop_RandomPosBomb, goods.preProp2);
        Add(PrizeKind.prop_RandomPosBall, goods.preProp3);
        Add(PrizeKind.prop_hammer, goods.gameProp1);
        Add(PrizeKind.prop_rocket_cross, goods.gameProp2);
        Add(PrizeKind.prop_ferrisWheel, goods.gameProp3);
        if (product.RemovesAds)
        {
            var text = LocalizationManager.Instance.GetText("RemoveADS")?.text ?? "";
            items.Add(new(0, PrizeKind.gold, goods.gold, "remove_ads", text) { Label = text });        // no PrizeKind fits this item
        }
        Add(PrizeKind.gold, goods.gold);
        var lifeTime = GameUtils.FormatHours(goods.infiniteMinutesAdded / 60f);
        Add(PrizeKind.live, goods.infiniteMinutesAdded, lifeTime, Goods.PictureOf(PrizeKind.live_Infinite));
        Add(PrizeKind.prop_RandomPosRocket, goods.preProp1Minutes, GameUtils.FormatBoosterMinutes(goods.preProp1Minutes));
        Add(PrizeKind.prop_RandomPosBomb, goods.preProp2Minutes, GameUtils.FormatBoosterMinutes(goods.preProp2Minutes));
        Add(PrizeKind.prop_RandomPosBall, goods.preProp3Minutes, GameUtils.FormatBoosterMinutes(goods.preProp3Minutes));
        if (IPurchaseBonusSource.To(product) is { } bonus) Add(PrizeKind.gold, bonus.CountFor(product), icon: bonus.Picture);
        return items;

        void Add(PrizeKind kind, int count, string? text = null, string? icon = null)
        {
            if (count <= 0) return;
            icon ??= Goods.PictureOf(kind);
            var label = text ?? "";                          // without a label, "×60m" would be shown
            items.Add(new(0, kind, count, icon, text ?? $"{new Amount(count)}") { Label = label });
        }
    }
}

/// <summary>Implemented by windows and panels that show offers, prices or the player's items.</summary>
public interface IPurchaseWindow
{
    /// <summary>Called after each purchase, whether it was made in this window or elsewhere.</summary>
    void OnPurchased();

    /// <summary>
    /// Shows the bought items, and closes the window. Implemented by offers.
    /// Returns false if another window or the reward pop-up should show them, for example because this window sells another product.
    /// </summary>
    bool ShowPurchasedItems(ShopProductInfo product, IReadOnlyList<PrizeShowItem> items, int goldBefore) => false;
}
