using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Rankings;

/// <summary>The ranking by newly won stars.</summary>
public sealed class StarRankingDataManager() : GradualRanking("StarRankingDataManager", ActivityRankType.star)
{
    public static StarRankingDataManager Instance => RunningGame.Get<StarRankingDataManager>();

    protected override IEnumerable<ContestManager> Contests => [NoviceStarCompetitionManager.Instance, StarCollectActivityManager.Instance];
}
