using System.Text.Json.Nodes;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Backend;

/// <summary>What the servers are told about the player, in the names and the order of <see cref="VantrelData"/>.</summary>
public static class RemoteDataFieldBuilder
{
    const int Clearance = 3;

    /// <summary>What others see of the player, wherever they meet.</summary>
    public static JsonObject BuildIntroduction() => new()
    {
        ["PortraitId"] = UserPortraitManager.Instance.PortraitId,
        ["Name"] = UserNameManager.Instance.UserName,
        ["FbId"] = VantrelHelper.Instance.UserIdMD5,
        ["GoldPortrait"] = VantrelData.Dt2Str(PassManager.Instance.GoldenUntil),
    };

    public static JsonObject BuildFullProfileFields()
    {
        var player = PlayerDataManager.Instance;
        var has = player.inventory;
        var fields = BuildIntroduction();
        fields["CurLevel"] = ProgressManager.Instance.currentLevelIndex;
        fields["Coin"] = has.gold.Value;
        (fields["PreProp1"], fields["PreProp2"], fields["PreProp3"]) = (has.randomPosRocket.Value, has.randomPosBomb.Value, has.randomPosBall.Value);
        (fields["Prop1"], fields["Prop2"], fields["Prop3"]) = (has.hammerNum.Value, has.crossRocketNum.Value, has.ferrisWheelNum.Value);
        (fields["Life"], fields["Life_Infinite"]) = (has.live.Value, VantrelData.Dt2Str(player.GetInfiniteLifeEnd()));
        fields["Remove_Ads"] = has.removeAds.Value ? 1 : 0;
        fields["HasRating"] = has.hasRate.Value ? 1 : 0;
        fields["TotalStarNum"] = ProgressManager.Instance.GetTotalStars();
        Add(fields, BuildTeamFields());
        // crowns stand in the ranking, too
        if (Managers.All<IPlaysInGroup>().FirstOrDefault(static manager => manager.Category == Clearance) is { } clearance) Add(fields, clearance.BuildScoreFields());
        return fields;
    }

    public static JsonObject BuildTeamFields() => new() { ["TeamId"] = VantrelHelper.Instance.TeamId, ["TeamName"] = VantrelHelper.Instance.TeamName };

    static void Add(JsonObject fields, JsonObject more)
    {
        foreach (var (name, value) in more) fields[name] = value?.DeepClone();
    }
}
