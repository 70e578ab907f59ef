using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>The bundle that is on sale for a day.</summary>
public sealed partial class GiftPackageWindow : OfferWindow
{
    protected override string TagInLevel => "G8";

    protected override ShopProductInfo? FindProduct() => GiftPackageManager.Instance.GetCurrentGift();

    protected override void Show(ShopProductInfo product)
    {
        var look = GiftLook.Of(product);
        mTextTitle.Say(look.Name);
        (mHero.Paint, mHero.Hero.Image) = (look.Paint, look.Picture);
        mTextGold.Show(product.goods.gold);
        mGoods.Show(product.goods);
    }

    protected override void OnShown()
    {
        base.OnShown();
        GiftLook.TrackImpression(Product);
    }
}

/// <summary>How a bundle presents itself, wherever it is offered.</summary>
/// <param name="Impressions">What the attribution service hears when somebody sees it.</param>
public sealed record GiftLook(string Name, Paint Paint, string Picture, params string[] Impressions)
{
    static readonly GiftLook[] All =
    [
        new("Beginner'sBundle", Green, "shop/pack-1", "2_Beginner_iap_imp"),
        new("MegaBundle", Blue, "shop/pack-2", "2_Mega_iap_imp"),
        new("LuxuryBundle", Orange, "shop/pack-3", "2_Luxury_iap_imp"),
        new("SuperBundle", Blue, "shop/pack-4", "2_Super_iap_imp", "2_2_Super_iap_imp"),
        new("GiantBundle", Red, "shop/pack-5", "2_Giant_iap_imp", "2_2_Giant_iap_imp"),
        new("Champion'sBundle", Violet, "shop/pack-6", "2_Champion_iap_imp", "2_2_Champion_iap_imp"),
    ];

    public static GiftLook Of(ShopProductInfo gift) => All[gift.productIndex - Products.FirstGift];

    public static void TrackImpression(ShopProductInfo? gift)
    {
        if (gift == null) return;
        foreach (var name in Of(gift).Impressions) AdjustEventTable.TrackEvent(name);
    }
}
