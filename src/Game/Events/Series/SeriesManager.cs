using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of events in which players win a prize each day for five new levels in a row. A lost level sets
/// the count back to zero, but not after the fifth win: the prize can then be claimed at any time.
/// None of these events is released yet: see <see cref="EventGate"/>.
/// </summary>
public abstract class SeriesManager(string prefix, string name, string openedKey, RewardBundle prize, params EventDate[] days)
    : DatedEventManager($"{prefix}_KeyIsValid_{name}", $"{prefix}_KeyEndTime_{name}", openedKey, days),
    ILevelWonListener, ILevelLostListener
{
    public const int WinsForPrize = 5;

    readonly SavedCount progress = new($"{prefix}_KeyProgress_{name}"), prizesClaimed = new($"{prefix}_KeyHasGetPrizeCount_{name}");

    /// <summary>Number of levels won in a row, which can be larger than five.</summary>
    public int Progress => progress;
    public bool IsPrizeClaimed => prizesClaimed > 0;
    public RewardBundle Prize => prize;

    protected override int FirstLevel => EventGate.UnlockLevel;
    public override bool IsOver => Now > EndTime;
    protected override void Reset() => progress.Value = prizesClaimed.Value = 0;

    void ILevelWonListener.OnLevelWon(int stars)
    {
        if (!IsValid) return;
        progress.Value++;
        if (progress <= WinsForPrize) AdjustEventTable.TrackMoment($"series_win_{progress.Value}");
    }

    void ILevelLostListener.OnLevelLost()
    {
        if (progress < WinsForPrize) progress.Value = 0;
    }

    public override bool CanClaimPrize => IsUnlocked && IsValid && !IsPrizeClaimed && progress >= WinsForPrize;

    /// <summary>
    /// Gives the prize and returns it; returns an empty bundle if it can't be claimed. If the day of the event is over, the event ends.
    /// </summary>
    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        Give(prize);
        prizesClaimed.Value++;
        OnClaimed();
        CheckExpire();
        return prize;
    }

    protected virtual void OnClaimed() { }
}
