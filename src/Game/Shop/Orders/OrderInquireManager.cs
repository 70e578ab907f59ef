using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Lets players claim items that the support has promised them. The remote configuration lists the items under an order id, which the
/// support tells the player.
/// </summary>
public sealed class OrderInquireManager : IMapPreparation
{
    /// <summary>Orders for tests. They can be claimed only in the editor.</summary>
    static readonly string[] TestOrders = ["test_order_0", "test_order_1", "test_order_2"];

    readonly SavedSet<string> claimed = new("zvq_KeyHasGetPrize_OrderInquireManager");
    IReadOnlyList<OrderInquireEntry> orders = [];

    public static OrderInquireManager Instance => RunningGame.Get<OrderInquireManager>();

    public IReadOnlyList<OrderInquireEntry> GetOrders() => orders;

    /// <summary>Loads the orders. The first list that isn't empty is kept until the program ends.</summary>
    void IMapPreparation.PrepareForMap()
    {
        if (orders.Count > 0) return;
        var all = OnlineConfigStore.Instance.GetValue(ConfigTableId.orders, "orders").AsArray().Select(OrderInquireEntry.Read);
        orders = [.. all.Where(static order => order.Id != "")];
    }

    public bool HasOrder(string id) => Find(id) != null;
    OrderInquireEntry? Find(string id) => orders.FirstOrDefault(order => order.Id == id);

    public bool IsOrderClaimed(string id) => claimed.Contains(id) || !RunningGame.Current.IsInsideEditor && TestOrders.Contains(id);

    /// <summary>Grants the contents of an order, once. Returns null if the order doesn't exist or has been claimed before.</summary>
    public RewardBundle? ClaimOrder(string id)
    {
        if (Find(id) is not { } order || IsOrderClaimed(id)) return null;
        claimed.Add(id);
        var player = PlayerDataManager.Instance;
        player.Grant(order.Goods, ItemChangeReason.OrderInquire, CoinGainSource.other);
        if (order.RemovesAds) player.inventory.SetRemoveAds(true);
        if (order.Level > ProgressManager.Instance.currentLevelIndex)
        {
            ProgressManager.Instance.UpdateLevelStars(order.Level - 1, 1);
            GamePlay.mGameStatus.PutAvatarAt(ProgressManager.Instance.currentLevelIndex);
            player.NotifyRefresh();
        }
        return order.Goods;
    }
}

/// <summary>Items that the support has promised to a player.</summary>
/// <param name="Level">Zero-based index of the level to which the player is advanced; 0 for no change.</param>
public sealed record OrderInquireEntry(string Id, RewardBundle Goods, bool RemovesAds, int Level)
{
    public static OrderInquireEntry Read(GlboalConfigData order)
    {
        int Number(string key) => order[key].AsInt();
        var goods = Player.Goods.Of(
            Number("GoldNum"),
            Number("PreProp1"), Number("PreProp2"), Number("PreProp3"),
            Number("GameProp1"), Number("GameProp2"), Number("GameProp3"),
            lifeMinutes: Number("Life_Minute"),
            rocketMinutes: Number("PreProp1_Minute"),
            bombMinutes: Number("PreProp2_Minute"),
            colourBallMinutes: Number("PreProp3_Minute"));
        return new(order["OrderID"].AsString(), goods, Number("HasRemoveAds") == 1, ProgressManager.Sanitize(Number("Level_Progress")));
    }
}
