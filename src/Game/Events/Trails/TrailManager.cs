using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of holiday events with a trail that begins at the player's current level, and has a prize after certain numbers of levels. Prizes
/// are claimed in order; those that weren't claimed by the last day are lost.
/// </summary>
public abstract class TrailManager(string name, EventDate date)
    : DatedEventManager($"zvq_KeyIsValid_{name}", $"zvq_KeyEndTime_{name}", $"zvq_KeyOpenStatus_{name}", date)
{
    readonly SavedCount getPrizeCount = new($"zvq_KeyGetPrizeCount_{name}"), startLv = new($"zvq_KeyStartLv_{name}");

    /// <summary>Steps of the trail, each with a prize, the nearest first.</summary>
    public abstract IReadOnlyList<TrailStep> Steps { get; }

    public int GetPrizeCount => getPrizeCount;
    public int StartLv => startLv;
    /// <summary>Levels won since the trail began.</summary>
    public int Passed => ProgressManager.Instance.currentLevelIndex - startLv;

    protected override int FirstLevel => EventGate.From(0);
    protected override bool IsEndDelayed => false;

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

/// <param name="Levels">Number of levels to win, counted from the start of the trail.</param>
public readonly record struct TrailStep(int Levels, RewardBundle Prize);
