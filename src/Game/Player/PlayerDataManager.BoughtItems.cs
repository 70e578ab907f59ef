using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Player;

/// <summary>Shows what was bought.</summary>
partial class PlayerDataManager
{
    /// <summary>An open offer shows it itself, else the pop-up does. All open windows learn of it.</summary>
    public void ShowPurchaseRewards(ShopProductInfo product, int goldBefore)
    {
        var items = ListItems(product);
        var windows = OpenPurchaseWindows();
        if (!windows.Any(window => window.ShowPurchasedItems(items, goldBefore)) && items.Count > 0) ShopManager.Instance.ShowBought(items, goldBefore);
        foreach (var window in windows) window.OnPurchased();
    }

    /// <summary>For what is no list of items: whoever delivers it shows it.</summary>
    public static void TellPurchaseWindows()
    {
        foreach (var window in OpenPurchaseWindows()) window.OnPurchased();
    }

    static IPurchaseWindow[] OpenPurchaseWindows() =>
        [.. RunningGame.Current.Screen.All<IPurchaseWindow>()
            .Where(static window => window is Component { Shown: true })
            .OrderBy(static window => window is not WindowBase)];                // a panel may offer the same as a window over it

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
            items.Add(new(0, PrizeKind.gold, goods.gold, "remove_ads", text) { Label = text });
        }
        Add(PrizeKind.gold, goods.gold);
        Add(PrizeKind.live, goods.infiniteMinutesAdded / 60, GameUtils.FormatHours(goods.infiniteMinutesAdded / 60f), Goods.PictureOf(PrizeKind.live_Infinite));
        Add(PrizeKind.prop_RandomPosRocket, goods.preProp1Minutes, GameUtils.FormatBoosterMinutes(goods.preProp1Minutes));
        Add(PrizeKind.prop_RandomPosBomb, goods.preProp2Minutes, GameUtils.FormatBoosterMinutes(goods.preProp2Minutes));
        Add(PrizeKind.prop_RandomPosBall, goods.preProp3Minutes, GameUtils.FormatBoosterMinutes(goods.preProp3Minutes));
        if (IAddsToPurchases.To(product) is { } added) Add(PrizeKind.gold, added.CountWith(product), icon: added.Picture);
        return items;

        void Add(PrizeKind kind, int count, string? text = null, string? icon = null)
        {
            if (count > 0) items.Add(new(0, kind, count, icon ?? Goods.PictureOf(kind), text ?? $"{count}") { Label = text ?? "" });     // no ×60m
        }
    }
}

/// <summary>A window that shows offers, prices or counts.</summary>
public interface IPurchaseWindow
{
    /// <summary>Something was bought, here or elsewhere.</summary>
    void OnPurchased();

    /// <summary>True for an offer that closes and shows itself what it sold.</summary>
    bool ShowPurchasedItems(IReadOnlyList<PrizeShowItem> items, int goldBefore) => false;
}
