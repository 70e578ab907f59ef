using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Base of bars that slide in at the lower edge of a window and sell the removal of adverts. No window uses one yet.</summary>
public abstract class SlideInBar : Element
{
    const float SecondsBeforeSlide = .5f, SlideSeconds = .2f;

    protected readonly TextButton mButtonBuy = PriceButton("");
    protected readonly Picture mBG = new("ui/footer") { Wide = true };

    protected static ShopProductInfo Product => ShopManager.Instance.GetProduct(Products.RemoveAds)!;

    /// <summary>Height from which the bar slides in.</summary>
    protected abstract float From { get; }
    /// <summary>Height at which the bar stops, or null if it isn't shown.</summary>
    protected abstract float? To { get; }

    protected override void OnCreated() => mButtonBuy.OnTap(static () => GameInterfaceManager.Instance.BuyProduct(Products.RemoveAds));

    protected override void OnShown()
    {
        mButtonBuy.ShowPrice(Products.RemoveAds);
        mBG.Active = false;
        After(SecondsBeforeSlide, SlideIn);
        Run(WatchRemoveAdsTask());
    }

    void SlideIn()
    {
        if (To is not { } to) return;
        (mBG.Active, mBG.Position.Y) = (true, From);
        Slide(to);
    }

    protected void Slide(float to) => mBG.MoveYTo(to, SlideSeconds).Ease(Ease.OutSine);

    /// <summary>Waits until the adverts are removed, in this bar or elsewhere. Then nothing remains to be sold.</summary>
    IEnumerator<Wait> WatchRemoveAdsTask()
    {
        while (!PlayerFacts.IsAdsRemoved) yield return Wait.Seconds(1);
        OnAdsRemoved();
    }

    protected abstract void OnAdsRemoved();
}
