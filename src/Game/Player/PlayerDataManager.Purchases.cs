using Cubegrove.Game.Events;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Player;

/// <summary>Grants what was won or bought. All items are granted in one step; then they are reported and shown.</summary>
partial class PlayerDataManager
{
    /// <summary>Adds the contents of a bundle to the player's inventory. All rewards and purchases go through this method.</summary>
    public void Grant(RewardBundle bundle, ItemChangeReason reason, CoinGainSource source)
    {
        bundle = bundle with { livesBefore = inventory.live, infiniteMinutesBefore = GetInfiniteLifeMinutesLeft() };

        inventory.SetPreProp1(inventory.randomPosRocket + bundle.preProp1);
        inventory.SetPreProp2(inventory.randomPosBomb + bundle.preProp2);
        inventory.SetPreProp3(inventory.randomPosBall + bundle.preProp3);
        inventory.SetGameProp1(inventory.hammerNum + bundle.gameProp1);
        inventory.SetGameProp2(inventory.crossRocketNum + bundle.gameProp2);
        inventory.SetGameProp3(inventory.ferrisWheelNum + bundle.gameProp3);
        inventory.SetGold(inventory.gold + bundle.gold);
        inventory.live.Value += bundle.livesAdded;
        AddInfiniteLifeHours(bundle.infiniteMinutesAdded / 60f);
        var boosters = ReturnRewardManager.Instance;
        boosters.SetEntryValue(PrizeKind.prop_RandomPosRocket, bundle.preProp1Minutes);
        boosters.SetEntryValue(PrizeKind.prop_RandomPosBomb, bundle.preProp2Minutes);
        boosters.SetEntryValue(PrizeKind.prop_RandomPosBall, bundle.preProp3Minutes);
        if (bundle.doubleMinutes > 0) DoublePrizeManager.Instance.AddMinutes(bundle.doubleMinutes);

        PlayerInventory.TrackCoinGain(source, bundle.gold);
        PlayerInventory.TrackRewardItems(bundle, reason);
    }

    /// <summary>
    /// Takes coins from the player. Returns false, without any effect, if there are too few.
    /// All payments with coins go through this method.
    /// </summary>
    public bool Pay(int price, CoinCostUseType use, ItemChangeReason reason)
    {
        if (inventory.gold < price) return false;
        inventory.SetGold(inventory.gold - price);
        PlayerInventory.TrackCoinCost(use, price);
        PlayerInventory.TrackRewardItems(new() { gold = -price }, reason);
        NotifyGoldChanged(inventory.gold);
        return true;
    }

    /// <summary>Delivers a product. Called once for each completed payment.</summary>
    public void OnPurchaseSuccess(int productIndex)
    {
        var goldBefore = inventory.gold.Value;
        CountPayment();
        TrackPayment(productIndex);
        TrackFirstPurchaseKind(productIndex);

        if (FindSeller(productIndex) is var (seller, product))
        {
            GrantProduct(product);
            seller.OnBought(product);
            ShowPurchaseRewards(product, goldBefore);
            return;
        }

        var isSpecial = productIndex is Products.PiggyBank or Products.ExtraMoves or Products.GoldenPass
            or >= Products.FirstTreasure and <= Products.LastTreasure;
        if (isSpecial) GrantSpecialProduct(productIndex);
        else Log.Error($"Unknown product {productIndex}: it was paid, but nothing was delivered.");
        TrackRevenue();
    }

    /// <summary>
    /// Returns the first seller that sells the product now, because its contents are those that the player has seen. If there is none,
    /// returns the first one that sells it at other times. An error in one seller doesn't prevent the others from being asked.
    /// </summary>
    static (ISeller Seller, ShopProductInfo Product)? FindSeller(int productIndex)
    {
        (ISeller Seller, ShopProductInfo Product)? found = null;
        Managers.Notify<ISeller>(seller =>
        {
            if (found is { Seller.IsSelling: true } || seller.GetProduct(productIndex) is not { } product) return;
            if (found == null || seller.IsSelling) found = (seller, product);
        });
        return found;
    }

    void GrantProduct(ShopProductInfo product)
    {
        Grant(product.goods, ItemChangeReason.pay, CoinGainSource.pay);
        if (product.RemovesAds) inventory.SetRemoveAds(true);
        if (product.productIndex == Products.FirstPack) inventory.hasBuyFirstPackInShop.Value = true;
        if (IPurchaseBonusSource.To(product) is { } bonus) bonus.Take(bonus.CountFor(product));
        AddPayment(product.productIndex);

        TrackRevenue();
        TrackPurchase(product.productIndex);
        TrackFirstPurchases();
        TrackAnyPurchase();
    }

    /// <summary>Delivers a product that isn't a list of items. If no manager can deliver it now, it is saved and delivered later.</summary>
    void GrantSpecialProduct(int productIndex)
    {
        if (!Managers.Ask<IProductDeliverer>(manager => manager.Deliver(productIndex))) UndeliveredProducts.Add(productIndex);
        AddPayment(productIndex);

        TrackPurchase(productIndex);
        if (productIndex < Products.FirstTreasure) TrackAnyPurchase();
    }
}
