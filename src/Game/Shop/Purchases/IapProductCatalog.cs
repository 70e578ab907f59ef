using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// The products in the store, with their names and prices. The list that comes with the program is updated with the store's own data.
/// </summary>
public sealed class IapProductCatalog
{
    /// <summary>The products that come with the program. Their prices are in dollars and are used for reports.</summary>
    readonly CommodityInfo[] packaged = ReadPackaged();
    /// <summary>The same products, with the names and prices of the store.</summary>
    readonly List<CommodityInfo> sold = [];

    public static IapProductCatalog Instance => RunningGame.Get<IapProductCatalog>();

    public IapProductCatalog() => sold.AddRange(packaged);

    /// <summary>Requests the products from the store. The store then also reports payments whose products weren't delivered yet.</summary>
    public void Init() => SetCommodities(Read(NativeSdkBridge.GetIapJson()));

    public void SetCommodities(IEnumerable<CommodityInfo> items)
    {
        foreach (var item in items)
        {
            item.int_id = packaged.FirstOrDefault(product => product.productId == item.productId)?.int_id ?? -1;
            sold.RemoveAll(product => product.productId == item.productId);
            sold.Add(item);
        }
    }

    public CommodityInfo? GetCommodity(int index) => sold.Find(product => product.int_id == index);
    public CommodityInfo? GetPackCommodity(int index) => packaged.FirstOrDefault(product => product.int_id == index);
    /// <summary>Price in the player's currency; empty if the store doesn't sell the product.</summary>
    public string GetPriceText(int index) => GetCommodity(index)?.GetPriceInfo() ?? "";
    /// <summary>Price in dollars, for reports and for the player's total payments.</summary>
    public float GetDollars(int index) => GetPackCommodity(index)?.GetPrice() ?? 0;
    public string GetSku(int index) => GetCommodity(index)?.productId ?? "";
    public int GetIndexBySku(string sku) => sold.Find(product => product.productId == sku)?.int_id ?? -1;

    /// <summary>Updates the products with new data from the store.</summary>
    public void SetCommodityInfo(string json) => SetCommodities(Read(json));

    /// <summary>
    /// Reads the products that come with the program. On iOS, one product has another name, and prices are in whole units.
    /// </summary>
    static CommodityInfo[] ReadPackaged()
    {
        var products = Read(GameUtils.ReadConfig("DefaultCommodityInfo.json") ?? "");
        if (!GameUtils.IsIosPlatform()) return products;
        foreach (var product in products)
        {
            product.productId = product.productId.Replace("removeads", "removead");
            product.price = CommodityInfo.InWholeUnits(product.price);
        }
        return products;
    }

    static CommodityInfo[] Read(string json) => json == "" ? [] : JsonUtil.TryDeserialize<CommodityInfo[]>(json) ?? [];
}

static class PriceTag
{
    /// <summary>Shows the price of a product on a button. If the price isn't known, the store shows it before the player pays.</summary>
    public static void ShowPrice(this TextButton button, int product)
    {
        var price = IapProductCatalog.Instance.GetPriceText(product);
        if (price != "") button.Caption.Show(price); else button.Caption.Localise("Buy");
        button.IsMain = false;                               // the Enter key must not start a purchase
    }
}
