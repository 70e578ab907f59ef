using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Base of bars that come in at the lower edge of a window and sell the end of the adverts. No window has one yet.</summary>
public abstract class SlideInBar : Element
{
    const float Pause = .5f, Seconds = .2f;

    protected readonly TextButton mButtonBuy = PriceButton("");
    protected readonly Picture mBG = new("ui/footer") { Wide = true };

    protected static ShopProductInfo Product => ShopManager.Instance.GetProduct(Products.RemoveAds)!;

    /// <summary>Where it comes from, and how far up it stands with and without something to buy; nothing if it stays away.</summary>
    protected abstract float From { get; }
    protected abstract float? To { get; }

    protected override void OnCreated() => mButtonBuy.OnTap(static () => GameInterfaceManager.Instance.BuyProduct(Products.RemoveAds));

    protected override void OnShown()
    {
        mButtonBuy.ShowPrice(Products.RemoveAds);
        mBG.Active = false;
        After(Pause, SlideIn);
        Run(WatchRemoveAdsTask());
    }

    void SlideIn()
    {
        if (To is not { } to) return;
        (mBG.Active, mBG.Position.Y) = (true, From);
        Slide(to);
    }

    protected void Slide(float to) => mBG.MoveYTo(to, Seconds).Ease(Ease.OutSine);

    /// <summary>Closes the bar once adverts are gone: nobody has to be asked any more.</summary>
    IEnumerator<Wait> WatchRemoveAdsTask()
    {
        while (!PlayerFacts.IsAdsRemoved) yield return Wait.Seconds(1);
        OnAdsRemoved();
    }

    protected abstract void OnAdsRemoved();
}
