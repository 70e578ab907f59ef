using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Rankings;

/// <summary>Base of rankings in which rivals don't run away at once: what is shown of them begins just above the player and climbs up to what they really have.</summary>
public abstract class CreepingRanking(string name, ActivityRankType type) : ActivityRanking(name, type)
{
    const int MostHours = 10;
    const float BetweenRivals = .2f;

    protected override void SetShownScores(IReadOnlyList<RankingEntryRecord> entries, int? hours)
    {
        var (own, lead, pace) = (OwnProgress, 0f, hours is >= 1 and var passed ? 2 * Math.Min(passed, MostHours) + 5 : 1);
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            var entry = entries[i];
            if (entry.score <= own)
            {
                entry.shownScore = entry.score;
                continue;
            }
            if (hours < 0 && entry.shownScore > own) continue;           // who was overtaken shows a little more at once, the others wait for an answer
            long from = entry.shownScore < own ? own + (int)MathF.Ceiling(lead) : entry.shownScore;
            entry.shownScore = (int)Math.Min(entry.score, from + pace * (1 + Dice.Game.Below(3)));
            lead += BetweenRivals;
        }
    }
}
