using Cubegrove.Game.Backend;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>Ranking of the September and the New Year bell contests.</summary>
public sealed class BellRankingDataManager() : ActivityRanking("BellRankingDataManager", ActivityRankType.collect_activity)
{
    public static BellRankingDataManager Instance => RunningGame.Get<BellRankingDataManager>();

    protected override IEnumerable<ContestManager> Contests =>
        [CollectActivityNewYear2023Manager.Instance, CollectActivityManager.Instance];
}
