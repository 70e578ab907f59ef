using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>What the store sells, and under which names. It comes with the program; the store's own prices replace it.</summary>
public sealed class IapProductCatalog
{
    /// <summary>Prices in dollars, for reports.</summary>
    readonly CommodityInfo[] shipped = ReadShipped();
    readonly List<CommodityInfo> sold = [];

    public static IapProductCatalog Instance => RunningGame.Get<IapProductCatalog>();

    public IapProductCatalog() => sold.AddRange(shipped);

    /// <summary>Asks the store, which also answers for what was paid before and not delivered.</summary>
    public void Init() => SetCommodities(Read(NativeSdkBridge.GetIapJson()));

    public void SetCommodities(IEnumerable<CommodityInfo> items)
    {
        foreach (var item in items)
        {
            item.int_id = shipped.FirstOrDefault(product => product.productId == item.productId)?.int_id ?? -1;
            sold.RemoveAll(product => product.productId == item.productId);
            sold.Add(item);
        }
    }

    public CommodityInfo? GetCommodity(int index) => sold.Find(product => product.int_id == index);
    public CommodityInfo? GetPackCommodity(int index) => shipped.FirstOrDefault(product => product.int_id == index);
    /// <summary>As the store asks it of this player; empty if it doesn't sell the product.</summary>
    public string GetPriceText(int index) => GetCommodity(index)?.GetPriceInfo() ?? "";
    /// <summary>For reports and for what the player has paid in all.</summary>
    public float GetDollars(int index) => GetPackCommodity(index)?.GetPrice() ?? 0;
    public string GetSku(int index) => GetCommodity(index)?.productId ?? "";
    public int GetIndexBySku(string sku) => sold.Find(product => product.productId == sku)?.int_id ?? -1;

    /// <summary>The host's own message: the store has other prices now.</summary>
    public void SetCommodityInfo(string json) => SetCommodities(Read(json));

    /// <summary>The other phone's store calls one product otherwise and writes prices in whole units.</summary>
    static CommodityInfo[] ReadShipped()
    {
        var products = Read(GameUtils.ReadConfig("DefaultCommodityInfo.json") ?? "");
        if (GameUtils.IsIosPlatform())
            foreach (var product in products) (product.productId, product.price) = (product.productId.Replace("removeads", "removead"), CommodityInfo.InWholeUnits(product.price));
        return products;
    }

    static CommodityInfo[] Read(string json) => json == "" ? [] : JsonUtil.TryDeserialize<CommodityInfo[]>(json) ?? [];
}

/// <summary>Buttons that cost money say how much.</summary>
static class PriceTag
{
    /// <summary>Writes the price on a button. Where it isn't known here, the store tells it before the player pays.</summary>
    public static void ShowPrice(this TextButton button, int product)
    {
        var price = IapProductCatalog.Instance.GetPriceText(product);
        if (price != "") button.Caption.Show(price); else button.Caption.Say("Buy");
        button.IsMain = false;
    }
}
