using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of holiday events with a trail of levels. It begins at the player's current level, and has prizes after certain numbers of won
/// levels. Prizes are claimed one after the other, the nearest first. They are lost if the player doesn't claim them before the event ends.
/// None of these events is released yet: see <see cref="EventGate"/>.
/// </summary>
public abstract class TrailManager(string name, EventDate date)
    : DatedEventManager($"zvq_KeyIsValid_{name}", $"zvq_KeyEndTime_{name}", $"zvq_KeyOpenStatus_{name}", date)
{
    readonly SavedCount getPrizeCount = new($"zvq_KeyGetPrizeCount_{name}"), startLv = new($"zvq_KeyStartLv_{name}");

    /// <summary>Prizes of the trail, the nearest first.</summary>
    public abstract IReadOnlyList<TrailStep> Steps { get; }

    public int GetPrizeCount => getPrizeCount;
    public int StartLv => startLv;
    /// <summary>Number of levels won on the trail.</summary>
    public int LevelsWon => ProgressManager.Instance.currentLevelIndex - startLv;

    protected override int FirstLevel => EventGate.UnlockLevel;
    protected override bool IsEndDelayed => false;

    /// <summary>
    /// The event ends only at a visit to the map, not as soon as a window closes: the player can claim all reached prizes until then.
    /// </summary>
    public override void OnMapEntered() => CheckExpire();

    protected override void Reset() => (getPrizeCount.Value, startLv.Value) = (0, ProgressManager.Instance.currentLevelIndex);

    public override bool CanClaimPrize => IsUnlocked && IsValid && getPrizeCount < Steps.Count && LevelsWon >= Steps[getPrizeCount].Levels;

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

/// <summary>Prize of a trail.</summary>
/// <param name="Levels">Number of levels that must be won on the trail.</param>
public readonly record struct TrailStep(int Levels, RewardBundle Prize);
