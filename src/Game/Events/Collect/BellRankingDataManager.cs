using Cubegrove.Game.Backend;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>The ranking by collected bells.</summary>
public sealed class BellRankingDataManager() : ActivityRanking("BellRankingDataManager", ActivityRankType.collect_activity)
{
    public static BellRankingDataManager Instance => RunningGame.Get<BellRankingDataManager>();

    protected override IEnumerable<ContestManager> Contests =>
        [CollectActivityNewYear2023Manager.Instance, CollectActivityManager.Instance];
}
