using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Rankings;

/// <summary>
/// Base of rankings that show rivals with less than their real score at first.
/// Their shown scores begin just above the player's and rise step by step, so that no rival seems out of reach.
/// </summary>
public abstract class GradualRanking(string name, ActivityRankType type) : ActivityRanking(name, type)
{
    const int MostHours = 10;
    /// <summary>Points by which each rival begins further ahead of the player than the rival before.</summary>
    const float LeadPerRival = .2f;

    protected override void SetShownScores(IReadOnlyList<RankingEntryRecord> entries, int? hours)
    {
        var own = OwnProgress;
        var lead = 0f;
        var pace = hours is >= 1 and var passed ? 2 * Math.Min(passed, MostHours) + 5 : 1;
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            var entry = entries[i];
            if (entry.score <= own)
            {
                entry.shownScore = entry.score;
                continue;
            }
            if (hours < 0 && entry.shownScore > own) continue;           // rivals who are ahead get more points with the next answer
            long from = entry.shownScore < own ? own + (int)MathF.Ceiling(lead) : entry.shownScore;
            entry.shownScore = (int)Math.Min(entry.score, from + pace * (1 + Dice.Game.Below(3)));
            lead += LeadPerRival;
        }
    }
}
