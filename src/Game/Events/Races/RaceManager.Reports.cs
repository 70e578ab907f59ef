using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>Tells analytics, once for each race, that the player has joined and how it ended.</summary>
partial class RaceManager
{
    /// <summary>Who comes back into a group has joined it before.</summary>
    bool hasJoined = VantrelHelper.Instance.GetGroupId(category) != "";

    void Report()
    {
        var best = Ranking.Count > 0 ? Ranking[0].Score : int.MinValue;
        if (!hasJoined)
        {
            hasJoined = true;
            Track("cup_join", new() { ["first_cup_num"] = best });
        }
        if (hasResult || !CanClaimPrize) return;
        hasResult.Value = true;
        Track("cup_end", new() { ["first_cup_num"] = best, ["self_cup_num"] = Progress, ["race_rank_place"] = OwnPlace });
    }

    void Track(string name, JsonObject facts)
    {
        (facts["level_id"], facts["race_rank_id"]) = (PlayerFacts.CurrentLevelIndex, Servers.GetGroupId(category));
        (facts["current_gold"], facts["level_type"]) = (PlayerFacts.Gold, GameConfigTypeManager.Instance.GetGroupName());
        AnalyticsSdkBridge.TrackEvent(name, facts);
    }
}
