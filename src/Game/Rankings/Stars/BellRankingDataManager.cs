using Cubegrove.Game.Backend;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.Rankings;

/// <summary>The ranking by collected bells.</summary>
public sealed class BellRankingDataManager() : ActivityRanking(nameof(BellRankingDataManager), ActivityRankType.collect_activity)
{
    public static BellRankingDataManager Instance => RunningGame.Get<BellRankingDataManager>();

    protected override int OwnProgress => CollectActivityManager.Instance.Progress;

    /// <summary>A late answer speaks of an activity that is over.</summary>
    public override void MergeServerRanking(List<ActivityRankField> players, int ownPlace)
    {
        if (CollectActivityManager.Instance.IsValid) base.MergeServerRanking(players, ownPlace);
    }

    protected override void SetShownScores(IReadOnlyList<RankingEntryRecord> entries, int? hours)
    {
        foreach (var entry in entries) entry.shownScore = entry.score;
    }
}
