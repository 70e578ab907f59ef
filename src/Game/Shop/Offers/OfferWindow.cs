using Cubegrove.Game.Player;
namespace Cubegrove.Game.Shop;

/// <summary>Base of windows that sell one product: its price on the button, the purchase, and the way out with what was bought.</summary>
public abstract class OfferWindow(string title = "") : WindowBase(title), IPurchaseWindow
{
    protected readonly TextButton mButtonBuy = Button(Green, size: Huge);

    /// <summary>What is sold now; without anything the button does nothing.</summary>
    protected ShopProductInfo? Product { get; private set; }

    /// <summary>Asked at every showing.</summary>
    protected abstract ShopProductInfo? FindProduct();
    /// <summary>The rest of the window, for this product.</summary>
    protected abstract void Show(ShopProductInfo product);

    protected override void OnCreated()
    {
        mButtonBuy.Attach(new Breathing());
        mButtonBuy.Clicked += OnBuyClicked;
    }

    protected override void OnShown() => Refresh();

    protected override void Refresh()
    {
        Product = FindProduct();
        mButtonBuy.Active = Product != null;
        if (Product is not { } product) return;
        mButtonBuy.ShowPrice(product.productIndex);
        Show(product);
    }

    protected virtual void OnBuyClicked()
    {
        PlayClick();
        if (Product is not { } product) return;
        if (TagInLevel != null && LevelManager.Instance.targetScene == SceneId.level_GamePlay) PurchaseContextBuilder.Instance.SetTag(TagInLevel);
        GameInterfaceManager.Instance.BuyProduct(product.productIndex);
    }

    /// <summary>Tells reports what was offered in the middle of a level.</summary>
    protected virtual string? TagInLevel => null;

    // ---- what was bought

    public virtual void OnPurchased() { }

    /// <summary>The window goes, and what was to follow it follows the reward pop-up.</summary>
    public virtual bool ShowPurchasedItems(IReadOnlyList<PrizeShowItem> items, int goldBefore)
    {
        LeaveWithItems(items, goldBefore);
        return true;
    }
}
