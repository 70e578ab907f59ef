using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rewards;

/// <summary>Gives boosters, once, to players who follow the game's page.</summary>
public sealed class FaceBookPrizeManager
{
    readonly Saved<int> popCount = new("zvq_KeyPopCount_FaceBookPrize");
    readonly Saved<bool> hasGotPrize = new("zvq_KeyHasGetPrize_FaceBookPrize");

    public static FaceBookPrizeManager Instance => RunningGame.Get<FaceBookPrizeManager>();

    public static RewardBundle Prize => Goods.Of(rockets: 2, bombs: 2, colourBalls: 2, lifeMinutes: 120);

    public bool HasGotPrize => hasGotPrize;
    /// <summary>Always false, because this prize is switched off: no button opens its window.</summary>
    public bool IsEntryVisible => false;
    /// <summary>Number of times the window was opened.</summary>
    public int PopCount => popCount;
    public void AddPopCount() => popCount.Value++;

    /// <summary>Grants the prize and returns it. Returns an empty bundle if the player has it already.</summary>
    public RewardBundle ClaimPrize()
    {
        if (hasGotPrize) return new();
        hasGotPrize.Value = true;
        PlayerDataManager.Instance.Grant(Prize, ItemChangeReason.other, CoinGainSource.other);
        return Prize;
    }
}
