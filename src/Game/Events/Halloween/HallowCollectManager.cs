using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Yearly Halloween event. Each new level that the player wins brings a sweet. He gets four presents, each for a certain number of sweets.
/// Not released yet: see <see cref="EventGate"/>.
/// </summary>
public sealed class HallowCollectManager() : EventManager(
    "zvq_KeyIsValid_HallowCollectManager", "zvq_KeyEndTime_HallowCollectManager"), ILevelWonListener
{
    /// <summary>From this level index on, presents need fewer sweets, because levels take longer.</summary>
    const int FewerSweetsFrom = 100;

    static readonly int[][] Targets = [[10, 30, 60, 100], [10, 20, 30, 50]];

    public static readonly IReadOnlyList<RewardBundle> Prizes =
    [
        Goods.Of(coins: 100, rockets: 1, bombs: 1),
        Goods.Of(coins: 200, rockets: 1, bombs: 1),
        Goods.Of(coins: 500, rockets: 1, bombs: 1),
        Goods.Of(coins: 1000, bombs: 1, hammers: 1),
    ];

    /// <summary>Years in which the player has taken a present. The event doesn't begin a second time in such a year.</summary>
    readonly SavedSet<int> yearsWithPresent = new("zvq_KeyPrizeStatus_HallowCollectManager");
    readonly SavedCount
        type = new("zvq_KeyType_HallowCollectManager"),
        progress = new("zvq_KeyProgress_HallowCollectManager"),
        presentsTaken = new("zvq_KeyHasGetPrizeCount_HallowCollectManager");

    public static HallowCollectManager Instance => RunningGame.Get<HallowCollectManager>();

    /// <summary>Numbers of sweets for the presents.</summary>
    public IReadOnlyList<int> StageTargets => Targets[Math.Clamp(type, 0, 1)];
    public int Progress => progress;
    public int HasGetPrizeCount => presentsTaken;

    protected override int FirstLevel => EventGate.UnlockLevel;
    public override bool IsOver => IsEnded || presentsTaken >= Prizes.Count;

    protected override Period? FindPeriod()
    {
        var period = Period.Halloween(Now.Year);
        return period.Contains(Now) && !yearsWithPresent.Contains(Now.Year) ? period : null;
    }

    public override void Begin(Period period)
    {
        base.Begin(period);
        type.Value = ProgressManager.Instance.currentLevelIndex < FewerSweetsFrom ? 0 : 1;
    }

    protected override void Reset() => progress.Value = presentsTaken.Value = 0;

    /// <summary>Also counts levels while the event doesn't run. The count is set to 0 when the event begins.</summary>
    void ILevelWonListener.OnLevelWon(int stars) => progress.Value++;

    // ---- presents

    public override bool CanClaimPrize =>
        IsUnlocked && IsValid && presentsTaken < Prizes.Count && progress >= StageTargets[presentsTaken];

    /// <summary>Gives the next present. The last one ends the event.</summary>
    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = Prizes[presentsTaken];
        Give(prize);
        presentsTaken.Value++;
        yearsWithPresent.Add(EndTime.Year);                  // the player may take the present after New Year
        AdjustEventTable.TrackMoment($"halloween_present_{presentsTaken}");
        CheckExpire();
        return prize;
    }
}
