using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of holidays on which a trail begins at the level where the player is: so many levels further lies a present, and then the next one.
/// They are taken one after the other, and what was not taken by the last day is gone.
/// </summary>
public abstract class TrailManager(string name, EventDate date)
    : DatedEventManager($"zvq_KeyIsValid_{name}", $"zvq_KeyEndTime_{name}", $"zvq_KeyOpenStatus_{name}", date)
{
    readonly SavedCount getPrizeCount = new($"zvq_KeyGetPrizeCount_{name}"), startLv = new($"zvq_KeyStartLv_{name}");

    /// <summary>The nearest first.</summary>
    public abstract IReadOnlyList<TrailStep> Steps { get; }

    public int GetPrizeCount => getPrizeCount;
    public int StartLv => startLv;
    /// <summary>Levels since the trail began.</summary>
    public int Passed => ProgressManager.Instance.currentLevelIndex - startLv;

    protected override int FirstLevel => EventGate.From(0);
    protected override bool HoldsOn => false;

    protected override void Reset() => (getPrizeCount.Value, startLv.Value) = (0, ProgressManager.Instance.currentLevelIndex);

    public override bool CanClaimPrize => IsUnlocked && IsValid && getPrizeCount < Steps.Count && Passed >= Steps[getPrizeCount].Levels;

    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = Steps[getPrizeCount].Prize;
        Give(prize);
        getPrizeCount.Value++;
        OnClaimed();
        return prize;
    }

    protected virtual void OnClaimed() { }
}

/// <param name="Levels">From where the trail began.</param>
public readonly record struct TrailStep(int Levels, RewardBundle Prize);
