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
        mButtonBuy.Caption.Show(product.GetPriceText());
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
        (mBest.Active, mHot.Active, mValue.Active) = (product.mark == ShopMark.Best, product.mark == ShopMark.Hot, product.mark == ShopMark.Value);
        mCard.Image = $"shop/{(product.mark == ShopMark.none ? "card" : "best")}-{Paints[place].Name}";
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

/// <summary>The way to the season's golden pass, as long as it can be bought.</summary>
public sealed partial class MainGroup_PassElement : Element
{
    protected override void OnCreated() => mButtonBuy.Clicked += static () =>
    {
        PlayClick();
        PanelHelper.ShowPanel("PassBuyWindow");
    };

    protected override void OnShown() => mButtonBuy.Caption.Show(IapProductCatalog.Instance.GetPriceText(Products.GoldenPass));
}
