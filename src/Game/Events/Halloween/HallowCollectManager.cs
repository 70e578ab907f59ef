using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>Around Halloween each level that is won for the first time brings a sweet, and four presents wait for those who collect them. Once a year.</summary>
public sealed class HallowCollectManager() : EventManager("zvq_KeyIsValid_HallowCollectManager", "zvq_KeyEndTime_HallowCollectManager"), IWinsWithLevel
{
    /// <summary>From there on levels take longer: fewer of them are asked for.</summary>
    const int Far = 100;

    static readonly int[][] Targets = [[10, 30, 60, 100], [10, 20, 30, 50]];

    public static readonly IReadOnlyList<RewardBundle> Prizes =
        [Goods.Of(coins: 100, rockets: 1, bombs: 1), Goods.Of(coins: 200, rockets: 1, bombs: 1), Goods.Of(coins: 500, rockets: 1, bombs: 1), Goods.Of(coins: 1000, bombs: 1, hammers: 1)];

    /// <summary>The years in which a present was taken.</summary>
    readonly SavedSet<int> prizeStatus = new("zvq_KeyPrizeStatus_HallowCollectManager");
    readonly SavedCount type = new("zvq_KeyType_HallowCollectManager"), progress = new("zvq_KeyProgress_HallowCollectManager"), hasGetPrizeCount = new("zvq_KeyHasGetPrizeCount_HallowCollectManager");

    public static HallowCollectManager Instance => RunningGame.Get<HallowCollectManager>();

    /// <summary>Sweets for each of the presents.</summary>
    public IReadOnlyList<int> StageTargets => Targets[Math.Clamp(type, 0, 1)];
    public int Progress => progress;
    public int HasGetPrizeCount => hasGetPrizeCount;

    protected override int FirstLevel => EventGate.From(0);
    public override bool IsOver => IsEnded || hasGetPrizeCount >= Prizes.Count;

    protected override Period? FindPeriod() => Period.Halloween(Now.Year) is var period && period.Holds(Now) && !prizeStatus.Contains(Now.Year) ? period : null;

    public override void Begin(Period period)
    {
        base.Begin(period);
        type.Value = ProgressManager.Instance.currentLevelIndex < Far ? 0 : 1;
    }

    protected override void Reset() => progress.Value = hasGetPrizeCount.Value = 0;

    /// <summary>What is won on other days is gone when it begins.</summary>
    void IWinsWithLevel.OnLevelWon(int stars) => progress.Value++;

    // ---- the presents, one after the other

    public override bool CanClaimPrize => IsUnlocked && IsValid && hasGetPrizeCount < Prizes.Count && progress >= StageTargets[hasGetPrizeCount];

    /// <summary>The last one ends it.</summary>
    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = Prizes[hasGetPrizeCount];
        Give(prize);
        hasGetPrizeCount.Value++;
        prizeStatus.Add(EndTime.Year);                       // it may be taken after New Year
        AdjustEventTable.TrackMoment($"halloween_present_{hasGetPrizeCount}");
        CheckExpire();
        return prize;
    }
}
