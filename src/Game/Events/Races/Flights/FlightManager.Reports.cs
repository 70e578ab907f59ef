using System.Text.Json.Nodes;
namespace Cubegrove.Game.Events;

partial class FlightManager
{
    readonly Saved<DateTime> joinedAt = new($"_KeyJoinGroupTime_{name}");

    protected sealed override string? Result => HasWon ? "win" : IsOver ? "fail" : null;

    protected override JsonObject BuildJoinFacts()
    {
        joinedAt.Value = Clock.UtcNow;
        return new() { ["race_rank_num"] = Ranking.Count };
    }

    protected override JsonObject BuildResultFacts() => new()
    {
        ["race_rank_place"] = OwnPlace, ["race_rank_num"] = Ranking.Count,
        ["race_use_time"] = Math.Truncate((Clock.UtcNow - joinedAt).TotalMinutes * 100) / 100,
    };
}
