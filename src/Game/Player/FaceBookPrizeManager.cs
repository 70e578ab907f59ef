using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Player;

/// <summary>Thanks for the first log-in with a social account. Nobody is offered it in this build.</summary>
public sealed class FaceBookPrizeManager
{
    readonly Saved<int> popCount = new("zvq_KeyPopCount_FaceBookPrize");
    readonly Saved<bool> hasGetPrize = new("zvq_KeyHasGetPrize_FaceBookPrize");

    public static FaceBookPrizeManager Instance => RunningGame.Get<FaceBookPrizeManager>();

    public bool IsEntryVisible => false;
    public bool HasGetPrize => hasGetPrize;

    /// <summary>How often its window was opened.</summary>
    public int PopCount => popCount;
    public void AddPopCount() => popCount.Value++;

    /// <summary>What the player got: nothing the second time.</summary>
    public RewardBundle ClaimPrize()
    {
        if (hasGetPrize) return new();
        hasGetPrize.Value = true;
        var prize = Goods.Of(lifeMinutes: 120, rockets: 2, bombs: 2, colourBalls: 2);
        PlayerDataManager.Instance.Grant(prize, ItemChangeReason.other, CoinGainSource.other);
        return prize;
    }
}
