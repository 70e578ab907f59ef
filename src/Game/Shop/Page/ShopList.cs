using Cubegrove.Game.Events;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Shop;

/// <summary>
/// List of the shop's products, for the shop window and the shop page of the home screen.
/// It shows only a few products until the player taps a button that shows all. This lasts until the program ends.
/// </summary>
public partial class ShopList : Element, IPurchaseWindow
{
    const int FewPacks = 2, FewCoins = 2;

    /// <summary>Remembers which windows and pages show all products.</summary>
    sealed class ExpandedLists
    {
        public readonly HashSet<string> Owners = [];
    }

    readonly string owner;

    static HashSet<string> ExpandedOwners => RunningGame.Get<ExpandedLists>().Owners;

    /// <summary>Returns the indexes of the products to show, from top to bottom.</summary>
    /// <param name="isPayer">If true, the most expensive packs come first.</param>
    /// <param name="hasFirstPack">True if the first pack was bought, which is sold only once.</param>
    /// <param name="showsPass">If true, the season pass is offered above the list, and replaces one pack of the short list.</param>
    public static IEnumerable<int> Arrange(bool isPayer, bool hasFirstPack, bool showsPass, bool showsAll)
    {
        int first = hasFirstPack ? Products.FirstPack + 1 : Products.FirstPack;
        var packs = Enumerable.Range(first, Products.LastPack - first + 1);
        var coins = Enumerable.Range(Products.FirstCoins, Products.LastCoins - Products.FirstCoins + 1);
        if (!showsAll) return [.. packs.Take(FewPacks).Skip(showsPass ? 1 : 0), .. coins.Take(FewCoins)];
        return [.. isPayer ? packs.Reverse() : packs, .. coins];
    }

    protected override void OnCreated() => mButtonShowAll.Clicked += () =>
    {
        if (MainGroupWindow.Instance is { dragAxis: not DragAxis.none }) return;     // the player was scrolling
        PlayClick();
        ShowAll();
    };

    protected override void OnShown()
    {
        Refresh();
        Every(1, RefreshAtEndOfSeason);
    }

    /// <summary>The season pass can begin or end while the shop is open.</summary>
    void RefreshAtEndOfSeason()
    {
        if (mPassElement.Active != PassManager.Instance.CanSellPass) Refresh();
    }

    public void ShowAll()
    {
        ExpandedOwners.Add(owner);
        Refresh();
    }

    /// <summary>Updates the list after a purchase, because the first pack is sold only once.</summary>
    void IPurchaseWindow.OnPurchased() => Refresh();

    void Refresh()
    {
        var player = PlayerDataManager.Instance;
        var showsAll = ExpandedOwners.Contains(owner);
        mPassElement.Active = PassManager.Instance.CanSellPass;
        mButtonShowAll.Active = !showsAll;

        foreach (var row in rows.Values) row.Active = false;
        foreach (var index in Arrange(!player.IsNonPayer(), player.inventory.hasBuyFirstPackInShop, mPassElement.Active, showsAll))
        {
            var row = rows[index];
            row.Setup(ShopManager.Instance.GetProduct(index)!);
            row.Active = true;
            row.ToFront();
        }
        mButtonShowAll.ToFront();
    }
}

/// <summary>Always shows all products. Intended for a window that only sells; not used yet.</summary>
public sealed class ShopPackList : ShopList
{
    public ShopPackList() : base(nameof(ShopPackList)) => ShowAll();
}
