namespace Cubegrove.Game.Shop;

/// <summary>Sells the bundle that is on sale for a day.</summary>
public sealed class GiftPackageWindow() : PackWindow("Beginner'sBundle", Violet, "ui/blank",
    Countdown.New(GiftPackageManager.Instance.GetRemainingSeconds, GameUtils.FormatSeconds).At(TopLeft, over: 4),
    Badge(Red, "OnlyOnce", "ui/star").At(TopRight, over: 4))
{
    protected override string TagInLevel => "G8";

    protected override ShopProductInfo? FindProduct() =>
        GiftPackageManager.Instance.GetRemainingSeconds() > 0 ? GiftPackageManager.Instance.GetCurrentGift() : null;

    protected override void Show(ShopProductInfo product)
    {
        base.Show(product);
        var look = PackLook.Of(product);
        mTextTitle.Localise(look.Name);
        (mHero.Paint, mHero.Hero.Image) = (look.Paint, look.Picture);
    }

    protected override void OnShown()
    {
        base.OnShown();
        GiftPackageManager.TrackImpression();
    }
}
