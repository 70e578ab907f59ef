namespace Cubegrove.Game.Shop;

/// <summary>Name, colour and picture of a pack or bundle, used wherever it is offered.</summary>
/// <param name="Impressions">Attribution events to report when the player sees the product.</param>
public sealed record PackLook(string Name, Paint Paint, string Picture, params string[] Impressions)
{
    static readonly PackLook[] Packs =
    [
        new("NovicePack", Green, "shop/pack-1"),
        new("AdvancedPack", Blue, "shop/pack-2"),
        new("PreferentialPack", Orange, "shop/pack-3"),
        new("SupervalvePack", Blue, "shop/pack-4"),
        new("DeluxePack", Red, "shop/pack-5"),
        new("UltimatePack", Violet, "shop/pack-6"),
    ];

    static readonly PackLook[] Gifts =
    [
        new("Beginner'sBundle", Green, "shop/pack-1", "2_Beginner_iap_imp"),
        new("MegaBundle", Blue, "shop/pack-2", "2_Mega_iap_imp"),
        new("LuxuryBundle", Orange, "shop/pack-3", "2_Luxury_iap_imp"),
        new("SuperBundle", Blue, "shop/pack-4", "2_Super_iap_imp", "2_2_Super_iap_imp"),
        new("GiantBundle", Red, "shop/pack-5", "2_Giant_iap_imp", "2_2_Giant_iap_imp"),
        new("Champion'sBundle", Violet, "shop/pack-6", "2_Champion_iap_imp", "2_2_Champion_iap_imp"),
    ];

    public static PackLook Of(ShopProductInfo product)
    {
        var index = product.productIndex;
        return index >= Products.FirstGift ? Gifts[index - Products.FirstGift] : Packs[index - Products.FirstPack];
    }
}
