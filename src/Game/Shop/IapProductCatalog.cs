using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>What the store sells, and under which names. It comes with the program; the store's own prices replace it.</summary>
public sealed class IapProductCatalog
{
    /// <summary>Prices in dollars, for reports.</summary>
    readonly CommodityInfo[] shipped = Read(GameUtils.ReadConfig("DefaultCommodityInfo.json") ?? "");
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
    public string GetSku(int index) => GetCommodity(index)?.productId ?? "";
    public int GetIndexBySku(string sku) => sold.Find(product => product.productId == sku)?.int_id ?? -1;

    static CommodityInfo[] Read(string json) => json == "" ? [] : JsonUtil.TryDeserialize<CommodityInfo[]>(json) ?? [];
}
