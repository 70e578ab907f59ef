using Cubegrove.Game.Events;
namespace Cubegrove.Game.Shop;

/// <summary>Base of rows that sell one product.</summary>
public abstract class ShopRow : Element
{
    protected readonly TextButton mButtonBuy = PriceButton("");

    protected ShopProductInfo? Product { get; private set; }

    protected override void OnCreated() => mButtonBuy.OnTap(() =>
    {
        if (Product is not { } product) return;
        OnBuying();
        GameInterfaceManager.Instance.BuyProduct(product.productIndex);
    });

    protected virtual void OnBuying() { }

    public void Setup(ShopProductInfo product)
    {
        Product = product;
        mButtonBuy.ShowPrice(product.productIndex);
        Show(product);
    }

    protected abstract void Show(ShopProductInfo product);
}

/// <summary>Row that sells coins only.</summary>
public sealed partial class ShopCoinsElement : ShopRow
{
    protected override void Show(ShopProductInfo product)
    {
        mHero.Image = $"shop/coins-{product.productIndex - Products.FirstCoins + 1}";
        mTextGold.Show(product.goods.gold);
    }
}

/// <summary>Base of rows that sell packs. Shows the name and all contents, on a large card.</summary>
public abstract partial class PackRow : ShopRow
{
    protected override void OnCreated()
    {
        base.OnCreated();
        mHero.Attach(new Hopping());
    }

    protected void Show(ShopProductInfo product, PackLook look)
    {
        mCard.Image = $"shop/{(product.mark == ShopMark.none ? "card" : "best")}-{look.Paint.Name}";
        mHero.Image = look.Picture;
        mTextName.Localise(look.Name);
        mTextGold.Show(product.goods.gold);
        mGoods.Show(product);
    }
}

/// <summary>Row that sells a pack in the shop. Recommended packs have a label.</summary>
public sealed partial class MainGroup_ShopElement : PackRow
{
    protected override void Show(ShopProductInfo product)
    {
        Show(product, PackLook.Of(product));
        mBest.Active = product.mark == ShopMark.Best;
        mHot.Active = product.mark == ShopMark.Hot;
        mValue.Active = product.mark == ShopMark.Value;
    }
}

/// <summary>Opens the window that sells the season's golden pass. Shown while the pass can be bought.</summary>
public sealed partial class MainGroup_PassElement : Element
{
    protected override void OnCreated() => mButtonBuy.OnTap(static () => PanelHelper.ShowPanel<PassBuyWindow>());

    protected override void OnShown() => mButtonBuy.ShowPrice(Products.GoldenPass);
}
