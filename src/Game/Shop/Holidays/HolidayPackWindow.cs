using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Base of windows that sell the packs of a holiday. After a purchase, the window stays open and shows the next pack.</summary>
/// <param name="sign">Shown on the picture: a countdown or a label.</param>
public abstract class HolidayPackWindow(HolidayPackManager packs, string title, Paint paint, string hero, Node sign)
    : PackWindow(title, paint, hero, sign.At(TopLeft, over: 4))
{
    readonly Badge mDiscount = new(Red, "", "") { Scale = new(1.4f) }, mTextPrice_Original = Badge(Violet);

    /// <summary>The price before the discount; empty if none is shown.</summary>
    protected virtual string OldPrice => "";

    protected override void OnCreated()
    {
        base.OnCreated();
        mHero.Add(mDiscount.At(TopRight, over: 2));
        var strike = new Picture("ui/blank") { Floats = true, Wide = true, Height = 4, Turn = -8, Tint = 0xff4a3d }.In(Middle);
        mButtonBuy.Add(mTextPrice_Original.With(strike).At(TopRight, over: 16));
    }

    protected override void OnShown()
    {
        packs.ShowCounter.Add();
        base.OnShown();
    }

    /// <summary>Returns a pack also when its holiday is over, because the windows of some events open this window at any time.</summary>
    protected override ShopProductInfo? FindProduct() => packs.GetOffer();

    protected override void Refresh()
    {
        base.Refresh();
        mDiscount.Active = Product != null && packs.Discount != "";
        mDiscount.Caption.Show(packs.Discount);
        mTextPrice_Original.Active = OldPrice != "";
        mTextPrice_Original.Caption.Show(OldPrice);
    }

    protected override void Show(ShopProductInfo product)
    {
        base.Show(product);
        if (product.productIndex is not (Products.FirstHolidayPack or Products.LastHolidayPack)) return;
        if (IapProductCatalog.Instance.GetPackCommodity(product.productIndex) is { } commodity)
            AnalyticsSdkBridge.TrackEvent("click_holidaypack", new() { ["holidaypack_id"] = commodity.productId });
    }

    /// <summary>Returns false, so that the reward pop-up shows the bought items and this window stays open.</summary>
    protected override bool ShowPurchasedItems(IReadOnlyList<PrizeShowItem> items, int goldBefore) => false;

    public override void OnPurchased() => Refresh();
}

/// <summary>Sells the packs of the harbour festival; see <see cref="FatherDayPackManager"/>.</summary>
public sealed class FatherDayPackWindow() : HolidayPackWindow(
    FatherDayPackManager.Instance, "MaritimeFestivalPack", Blue, "shop/harbour", Badge(Violet, "New"))
{
    readonly Badge mBest = Badge(Orange, "Best", "ui/star");

    protected override void OnCreated()
    {
        base.OnCreated();
        mHero.Add(mBest.At(Bottom, over: 12));
    }

    protected override void Show(ShopProductInfo product)
    {
        base.Show(product);
        mBest.Active = product.productIndex == Products.LastHolidayPack;
    }
}

/// <summary>Sells the New Year packs; see <see cref="MotherDayPackManager"/>.</summary>
public sealed class MotherDayPackWindow() : HolidayPackWindow(
    RunningGame.Get<MotherDayPackManager>(), "HardPackTitle", Violet, "shop/fireworks", Badge(Red, "New"))
{
    protected override string OldPrice => Product?.productIndex == Products.LastHolidayPack ? "$11.99" : "$2.99";
}

public sealed class SummerDayPackWindow() : HolidayPackWindow(
    RunningGame.Get<SummerDayPackManager>(), "SummerDay", Gold, "shop/summer",
    Countdown.New(RunningGame.Get<SummerDayPackManager>().GetRemainingSeconds, GameUtils.FormatTimeLeftWithHours));

/// <summary>Sells the summer pack under another name and in other colours. Nothing opens this window yet.</summary>
public sealed class IndependencePackWindow() : HolidayPackWindow(
    RunningGame.Get<SummerDayPackManager>(), "IndependenceDay", Blue, "shop/independence",
    Countdown.New(RunningGame.Get<SummerDayPackManager>().GetRemainingSeconds, GameUtils.FormatTimeLeftWithHours));

public sealed class ThanksgivingPackWindow() : HolidayPackWindow(
    RunningGame.Get<ThanksgivingPackManager>(), "ThanksgivingPackTitle", Orange, "shop/thanksgiving", new());
