namespace Cubegrove.Game.Shop;

/// <summary>How a pack of the shop or a bundle presents itself, wherever it is offered.</summary>
/// <param name="Impressions">What the attribution service hears when somebody sees it.</param>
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

    public static PackLook Of(ShopProductInfo product) =>
        product.productIndex >= Products.FirstGift ? Gifts[product.productIndex - Products.FirstGift] : Packs[product.productIndex - Products.FirstPack];
}
