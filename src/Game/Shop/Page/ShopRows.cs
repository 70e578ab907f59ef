using Cubegrove.Game.Events;
namespace Cubegrove.Game.Shop;

/// <summary>Something that is sold, with its price.</summary>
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
        Dress(product);
    }

    protected abstract void Dress(ShopProductInfo product);
}

/// <summary>Coins, and nothing else.</summary>
public sealed partial class ShopCoinsElement : ShopRow
{
    protected override void Dress(ShopProductInfo product)
    {
        mHero.Image = $"shop/coins-{product.productIndex - Products.FirstCoins + 1}";
        mTextGold.Show(product.goods.gold);
    }
}

/// <summary>A card for anything that holds more than coins: what it is called, and all that is in it. The dearer it is, the richer it looks.</summary>
public abstract partial class PackRow : ShopRow
{
    protected override void OnCreated()
    {
        base.OnCreated();
        mHero.Attach(new Hopping());
    }

    protected void Dress(ShopProductInfo product, PackLook look)
    {
        mCard.Image = $"shop/{(product.mark == ShopMark.none ? "card" : "best")}-{look.Paint.Name}";
        mHero.Image = look.Picture;
        mTextName.Say(look.Name);
        mTextGold.Show(product.goods.gold);
        mGoods.Show(product);
    }
}

/// <summary>A pack of the shop. Some are recommended.</summary>
public sealed partial class MainGroup_ShopElement : PackRow
{
    protected override void Dress(ShopProductInfo product)
    {
        Dress(product, PackLook.Of(product));
        (mBest.Active, mHot.Active, mValue.Active) = (product.mark == ShopMark.Best, product.mark == ShopMark.Hot, product.mark == ShopMark.Value);
    }
}

/// <summary>The way to the season's golden pass, as long as it can be bought.</summary>
public sealed partial class MainGroup_PassElement : Element
{
    protected override void OnCreated() => mButtonBuy.OnTap(static () => PanelHelper.ShowPanel<PassBuyWindow>());

    protected override void OnShown() => mButtonBuy.ShowPrice(Products.GoldenPass);
}
