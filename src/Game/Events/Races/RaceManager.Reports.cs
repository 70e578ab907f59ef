using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Events;

/// <summary>Sends two analytics events for each race: one when the player has joined, and one with the result.</summary>
partial class RaceManager
{
    /// <summary>
    /// True once the first event was sent. It isn't saved: if the player already has a group when the program starts, the event was sent
    /// before.
    /// </summary>
    bool isJoinReported = VantrelHelper.Instance.GetGroupId(category) != "";

    /// <summary>First part of the names of both events.</summary>
    protected virtual string ReportName => "cup";
    /// <summary>Last part of the second event's name; null until the result is known.</summary>
    protected virtual string? Result => CanClaimPrize ? "end" : null;

    protected virtual JsonObject BuildJoinFacts() => new() { ["first_cup_num"] = BestScore };
    protected virtual JsonObject BuildResultFacts() => new()
    {
        ["first_cup_num"] = BestScore, ["self_cup_num"] = Progress, ["race_rank_place"] = OwnPlace,
    };

    int BestScore => Ranking.Count > 0 ? Ranking[0].Score : int.MinValue;

    void Report()
    {
        if (!isJoinReported)
        {
            isJoinReported = true;
            Track("join", BuildJoinFacts());
        }
        if (isResultReported || Result is not { } result) return;
        isResultReported.Value = true;
        Track(result, BuildResultFacts());
    }

    void Track(string what, JsonObject facts)
    {
        facts["race_rank_id"] = Servers.GetGroupId(category);
        Report($"{ReportName}_{what}", facts);
    }
}
