using Cubegrove.Game.Events;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Shop;

/// <summary>All that the shop sells, for its window and for its page on the home screen. Each begins with a few things; a button shows the others, and they stay until the program ends.</summary>
public partial class ShopList : Element, IPurchaseWindow
{
    const int FewPacks = 2, FewCoins = 2;

    sealed class Unfolded
    {
        public readonly HashSet<string> Owners = [];
    }

    readonly string owner;

    static HashSet<string> UnfoldedOwners => RunningGame.Get<Unfolded>().Owners;

    /// <summary>The numbers of the products, from top to bottom.</summary>
    /// <param name="isPayer">Has the dearest packs on top.</param>
    /// <param name="hasFirstPack">It is sold once.</param>
    /// <param name="showsPass">It takes the place of a pack where there is room for few.</param>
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
        if (MainGroupWindow.Instance is { dragAxis: not DragAxis.none }) return;     // the end of a swipe is no tap
        PlayClick();
        ShowAll();
    };

    protected override void OnShown() => Refresh();

    public void ShowAll()
    {
        UnfoldedOwners.Add(owner);
        Refresh();
    }

    /// <summary>Something was bought: the first pack goes.</summary>
    void IPurchaseWindow.OnPurchased() => Refresh();

    void Refresh()
    {
        var player = PlayerDataManager.Instance;
        var showsAll = UnfoldedOwners.Contains(owner);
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

/// <summary>Everything at once, for a window that only sells. There is none yet.</summary>
public sealed class ShopPackList : ShopList
{
    public ShopPackList() : base(nameof(ShopPackList)) => ShowAll();
}
