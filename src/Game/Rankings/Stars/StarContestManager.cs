using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>Base of contests that count newly won stars. Stars of an earlier win of the same level don't count again.</summary>
public abstract class StarContestManager(string name, RewardBundle[] prizes)
    : ContestManager($"zvq_Key*_{name}", $"zvq_KeyOpenStatus_{name}", prizes), IStarListener
{
    protected override ActivityRanking Players => StarRankingDataManager.Instance;
    public override string TokenPicture => "ui/star";

    void IStarListener.OnStarsWon(int count)
    {
        if (IsValid && GamePlay.mLevelInfo is { kind: LevelKind.normal } level) AddProgress(count, level.index);
    }
}
