using System.Text.Json.Nodes;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Player;

/// <summary>Reports to analytics what the player has gained and spent.</summary>
partial class PlayerInventory
{
    public static void TrackCoinGain(CoinGainSource source, int amount)
    {
        if (amount != 0) TrackCoins("coin_gain", "获得", "source", $"{source}", amount);
    }

    public static void TrackCoinCost(CoinCostUseType useType, int amount) =>
        TrackCoins("coin_cost", "花费", "use_type", $"{useType}", amount);

    static void TrackCoins(string name, string verb, string kind, string value, int amount)
    {
        var group = GameConfigTypeManager.Instance.GetGroupName();
        Log.InEditor($"仅编辑器，ta 统计，{verb}金币：{value} {amount}");
        AnalyticsSdkBridge.TrackEvent(name, new()
        {
            ["current_level"] = PlayerFacts.ShownLevel, ["user_label"] = group, ["level_type"] = group, [kind] = value, ["amount"] = amount,
        });
    }

    /// <summary>Reports one event for each kind of item in the bundle.</summary>
    public static void TrackRewardItems(RewardBundle bundle, ItemChangeReason reason)
    {
        var player = PlayerDataManager.Instance;
        var inventory = player.inventory;
        var lifeMinutes = player.GetInfiniteLifeMinutesLeft();
        ItemChangeRecord[] changes =
        [
            Changed(ItemResourceKind.gold, bundle.gold, inventory.gold),
            Changed(ItemResourceKind.rocket, bundle.preProp1, inventory.randomPosRocket),
            Changed(ItemResourceKind.bomb, bundle.preProp2, inventory.randomPosBomb),
            Changed(ItemResourceKind.color_ball, bundle.preProp3, inventory.randomPosBall),
            Changed(ItemResourceKind.hammer, bundle.gameProp1, inventory.hammerNum),
            Changed(ItemResourceKind.cross_rocket, bundle.gameProp2, inventory.crossRocketNum),
            Changed(ItemResourceKind.ferris_wheel, bundle.gameProp3, inventory.ferrisWheelNum),
            new(ItemResourceKind.life, bundle.livesAdded, bundle.livesBefore, inventory.live),
            new(ItemResourceKind.life_minute, bundle.infiniteMinutesAdded, bundle.infiniteMinutesBefore, lifeMinutes),
        ];
        foreach (var change in changes)
            if (change.changeNum != 0) Track(change, reason);
    }

    static ItemChangeRecord Changed(ItemResourceKind kind, int count, int now) => new(kind, count, now - count, now);

    static void Track(ItemChangeRecord change, ItemChangeReason reason)
    {
        JsonObject properties = new()
        {
            ["resource_id"] = $"{change.resourceId}", ["change_type"] = $"{change.changeType}", ["change_num"] = change.changeNum,
            ["change_before"] = change.changeBefore, ["change_after"] = change.changeAfter, ["change_reason"] = $"{reason}",
            ["level_id"] = ProgressManager.Instance.currentLevelIndex, ["level_type"] = GameConfigTypeManager.Instance.GetGroupName(),
        };
        Log.InEditor($"资源与道具变动 {JsonUtil.Serialize(properties)}");
        AnalyticsSdkBridge.TrackEvent("resource_change", properties);
    }
}
