using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rewards;

/// <summary>A gift for those who follow the game's page, once in a life.</summary>
public sealed class FaceBookPrizeManager
{
    readonly Saved<int> popCount = new("zvq_KeyPopCount_FaceBookPrize");
    readonly Saved<bool> hasGotPrize = new("zvq_KeyHasGetPrize_FaceBookPrize");

    public static FaceBookPrizeManager Instance => RunningGame.Get<FaceBookPrizeManager>();

    public static RewardBundle Prize => Goods.Of(rockets: 2, bombs: 2, colourBalls: 2, lifeMinutes: 120);

    public bool HasGotPrize => hasGotPrize;
    /// <summary>It is switched off: nobody is led there.</summary>
    public bool IsEntryVisible => false;
    /// <summary>How often its window was opened.</summary>
    public int PopCount => popCount;
    public void AddPopCount() => popCount.Value++;

    /// <summary>Gives what the player got: nothing the second time.</summary>
    public RewardBundle ClaimPrize()
    {
        if (hasGotPrize) return new();
        hasGotPrize.Value = true;
        PlayerDataManager.Instance.Grant(Prize, ItemChangeReason.other, CoinGainSource.other);
        return Prize;
    }
}
