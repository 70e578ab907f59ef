using System.Text.Json.Nodes;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Backend;

/// <summary>
/// Builds the data that is sent to the servers about the player. Names and order of the fields are those of <see
/// cref="VantrelData"/>.
/// </summary>
public static class RemoteDataFieldBuilder
{
    /// <summary>Category on the servers of the clearance event, a race for players who have won all levels.</summary>
    const int Clearance = 3;

    /// <summary>Builds the fields that other players see.</summary>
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
        fields["PreProp1"] = has.randomPosRocket.Value;
        fields["PreProp2"] = has.randomPosBomb.Value;
        fields["PreProp3"] = has.randomPosBall.Value;
        fields["Prop1"] = has.hammerNum.Value;
        fields["Prop2"] = has.crossRocketNum.Value;
        fields["Prop3"] = has.ferrisWheelNum.Value;
        fields["Life"] = has.live.Value;
        fields["Life_Infinite"] = VantrelData.Dt2Str(player.GetInfiniteLifeEnd());
        fields["Remove_Ads"] = has.removeAds.Value ? 1 : 0;
        fields["HasRating"] = has.hasRate.Value ? 1 : 0;
        fields["TotalStarNum"] = ProgressManager.Instance.GetTotalStars();
        Add(fields, BuildTeamFields());
        // the rankings also show the score in the clearance event
        var clearance = Managers.All<IGroupEvent>().FirstOrDefault(static manager => manager.Category == Clearance);
        if (clearance != null) Add(fields, clearance.BuildScoreFields());
        return fields;
    }

    public static JsonObject BuildTeamFields() => new()
    {
        ["TeamId"] = VantrelHelper.Instance.TeamId,
        ["TeamName"] = VantrelHelper.Instance.TeamName,
    };

    static void Add(JsonObject fields, JsonObject more)
    {
        foreach (var (name, value) in more) fields[name] = value?.DeepClone();
    }
}
