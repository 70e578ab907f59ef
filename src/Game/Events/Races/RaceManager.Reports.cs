using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Events;

/// <summary>Tells analytics, once for each race, that the player has joined and how it ended.</summary>
partial class RaceManager
{
    /// <summary>
    /// True once it was reported that the player has joined. A group that was joined before the start of the game counts as reported.
    /// </summary>
    bool hasJoined = VantrelHelper.Instance.GetGroupId(category) != "";

    /// <summary>First word in the names of the race's reports.</summary>
    protected virtual string ReportName => "cup";
    /// <summary>Result for the report; null until it is known.</summary>
    protected virtual string? Result => CanClaimPrize ? "end" : null;

    protected virtual JsonObject BuildJoinFacts() => new() { ["first_cup_num"] = BestScore };
    protected virtual JsonObject BuildResultFacts() => new()
    {
        ["first_cup_num"] = BestScore, ["self_cup_num"] = Progress, ["race_rank_place"] = OwnPlace,
    };

    int BestScore => Ranking.Count > 0 ? Ranking[0].Score : int.MinValue;

    void Report()
    {
        if (!hasJoined)
        {
            hasJoined = true;
            Track("join", BuildJoinFacts());
        }
        if (hasResult || Result is not { } result) return;
        hasResult.Value = true;
        Track(result, BuildResultFacts());
    }

    void Track(string what, JsonObject facts)
    {
        facts["race_rank_id"] = Servers.GetGroupId(category);
        Report($"{ReportName}_{what}", facts);
    }
}
