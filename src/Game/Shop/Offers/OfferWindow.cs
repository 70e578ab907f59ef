using Cubegrove.Game.Player;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Base of windows that sell one product. Handles the price on the button, the purchase, and closing the window afterwards.
/// </summary>
public abstract class OfferWindow(string title = "") : WindowBase(title), IPurchaseWindow
{
    protected readonly TextButton mButtonBuy = Button(Green, size: Huge);

    /// <summary>The product on sale; null if there is none, which hides the button.</summary>
    protected ShopProductInfo? Product { get; private set; }

    /// <summary>Returns the product to sell, or null if nothing is on sale. Called once a second, because an offer can end.</summary>
    protected abstract ShopProductInfo? FindProduct();
    /// <summary>Shows the contents of the product.</summary>
    protected abstract void Show(ShopProductInfo product);

    protected override void OnCreated()
    {
        mButtonBuy.Attach(new Breathing());
        mButtonBuy.Clicked += OnBuyClicked;
    }

    protected override void OnShown()
    {
        Refresh();
        Every(1, () =>
        {
            if (FindProduct() != Product) Refresh();
        });
    }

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
        if (TagInLevel != null && LevelManager.Instance.targetScene == SceneId.level_GamePlay)
            PurchaseContextBuilder.Instance.SetTag(TagInLevel);
        GameInterfaceManager.Instance.BuyProduct(product.productIndex);
    }

    /// <summary>Short code that identifies this offer in reports, if the player buys it during a level. Null if it has none.</summary>
    protected virtual string? TagInLevel => null;

    // ---- after the purchase

    public virtual void OnPurchased() { }

    /// <summary>
    /// Ignores a purchase of another product, which the store may confirm while this window is open. If the offer has ended since the
    /// player paid, the window has no product any more, and closes with any purchase.
    /// </summary>
    bool IPurchaseWindow.ShowPurchasedItems(ShopProductInfo product, IReadOnlyList<PrizeShowItem> items, int goldBefore) =>
        (Product == null || Product.productIndex == product.productIndex) && ShowPurchasedItems(items, goldBefore);

    /// <summary>
    /// Closes the window and shows the bought items in the reward pop-up. The window's OnClosed callback is called after the pop-up.
    /// </summary>
    protected virtual bool ShowPurchasedItems(IReadOnlyList<PrizeShowItem> items, int goldBefore)
    {
        LeaveWithItems(items, goldBefore);
        return true;
    }
}
