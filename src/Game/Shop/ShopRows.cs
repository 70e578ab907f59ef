namespace Cubegrove.Game.Shop;

/// <summary>Something that the shop sells, with its price.</summary>
public abstract class ShopRow : Element
{
    protected readonly TextButton mButtonBuy = PriceButton("");
    ShopProductInfo product = null!;

    protected override void OnCreated() => mButtonBuy.Clicked += () =>
    {
        PlayClick();
        GameInterfaceManager.Instance.BuyProduct(product.productIndex);
    };

    /// <param name="place">Among its like: the first one costs least.</param>
    public void Setup(ShopProductInfo product, int place)
    {
        this.product = product;
        var price = IapProductCatalog.Instance.GetCommodity(product.productIndex)?.GetPriceInfo() ?? "";
        mButtonBuy.Caption.Show(price);
        Dress(product, place);
    }

    protected abstract void Dress(ShopProductInfo product, int place);
}

/// <summary>A pack. The dearer it is, the richer it looks.</summary>
public sealed partial class MainGroup_ShopElement : ShopRow
{
    static readonly string[] Names = ["NovicePack", "AdvancedPack", "PreferentialPack", "SupervalvePack", "DeluxePack", "UltimatePack"];
    static readonly Paint[] Paints = [Green, Blue, Orange, Blue, Red, Violet];

    protected override void Dress(ShopProductInfo product, int place)
    {
        (mBest.Active, mHot.Active, mValue.Active) = (place == 0, place == 2, place == 5);
        mCard.Image = $"shop/{(mBest.Active || mHot.Active || mValue.Active ? "best" : "card")}-{Paints[place].Name}";
        mHero.Image = $"shop/pack-{place + 1}";
        mTextName.Say(Names[place]);
        mTextGold.Show(product.goods.gold);
        mGoods.Show(product.goods);
    }
}

public sealed partial class ShopCoinsElement : ShopRow
{
    protected override void Dress(ShopProductInfo product, int place)
    {
        mHero.Image = $"shop/coins-{place + 1}";
        mTextGold.Show(product.goods.gold);
    }
}

/// <summary>The way to the season pass, as long as it can be bought.</summary>
public sealed partial class MainGroup_PassElement : Element
{
    protected override void OnCreated() => mButton.Clicked += static () =>
    {
        PlayClick();
        PanelHelper.ShowPanel("PassWindow");
    };

    public void Show(int done, int of)
    {
        Active = true;
        mProgress.Show(done, of);
    }
}

/// <summary>All that is sold, for the shop's window and for its page on the home screen.</summary>
public sealed partial class ShopList : Element
{
    const int FewPacks = 2, FewCoins = 2;

    bool showsAll;

    protected override void OnCreated() => mButtonShowAll.Clicked += () =>
    {
        PlayClick();
        ShowAll();
    };

    protected override void OnShown() => Refresh();

    public void ShowPass(int done, int of) => mPassElement.Show(done, of);

    public void ShowAll()
    {
        showsAll = true;
        Refresh();
    }

    void Refresh()
    {
        var products = ShopManager.Instance.GetProducts();
        for (var i = 0; i < mPacks.Length; i++) Show(mPacks[i], products[i], i, FewPacks);
        for (var i = 0; i < mCoins.Length; i++) Show(mCoins[i], products[mPacks.Length + i], i, FewCoins);
        mButtonShowAll.Active = !showsAll;
    }

    void Show(ShopRow row, ShopProductInfo product, int place, int few)
    {
        row.Active = showsAll || place < few;
        row.Setup(product, place);
    }
}
