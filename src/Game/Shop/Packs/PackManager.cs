using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Base of packs that are offered before or during a level.
/// After each purchase, the next pack is offered; after the last one, the first again.
/// Their contents aren't defined yet; until then nothing is offered.
/// </summary>
public abstract class PackManager(string lastPopKey, string indexKey, int first, int last, int minutesBetween) : ISeller, IPackOffer
{
    readonly Saved<DateTime> lastPopTime = new(lastPopKey);
    readonly Saved<int> index = new(indexKey, first);

    public IReadOnlyList<ShopProductInfo> Packs { get; set; } = [];

    public abstract string WindowName { get; }

    public bool ShouldPop() =>
        PlayerFacts.CurrentLevelIndex >= EventGate.UnlockLevel
        && CurrentPack != null
        && (Clock.Now - lastPopTime).TotalMinutes > minutesBetween;

    public void MarkPopped() => lastPopTime.Value = Clock.Now;

    /// <summary>The pack to offer now; null while the packs aren't defined.</summary>
    public ShopProductInfo? CurrentPack => GetProduct(Math.Clamp(index, first, last));
    public ShopProductInfo? GetProduct(int index) => Packs.FirstOrDefault(pack => pack.productIndex == index);

    void ISeller.OnBought(ShopProductInfo product) => index.Value = product.productIndex < last ? product.productIndex + 1 : first;
}

/// <summary>Offers a pack before a hard level.</summary>
public sealed class HardPackManager() : PackManager(
    "zvq_KeyLastPopTime_HardPackManager", "zvq_hard_lv_pack_index_",
    Products.FirstHardPack, Products.LastHardPack, minutesBetween: 15), IPackOfferBeforeLevel
{
    public override string WindowName => nameof(HardPackWindow);
}

/// <summary>Offers a pack when the player is out of moves.</summary>
public sealed class RelivePackManager() : PackManager(
    "zvq_KeyLastPopTime_RelivePackManager", "zvq_relive_pack_index_",
    Products.FirstRelivePack, Products.LastRelivePack, minutesBetween: 10), IPackOfferBeforeLoss
{
    public override string WindowName => nameof(RelivePackWindow);
}
