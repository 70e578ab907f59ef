using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of events that ask the player to win five new levels in a row, every day again. A lost level starts the count anew. After the fifth
/// win the prize is safe, and can be claimed at any time.
/// </summary>
public abstract class SeriesManager(string prefix, string name, string openedKey, RewardBundle prize, params EventDate[] days)
    : DatedEventManager($"{prefix}_KeyIsValid_{name}", $"{prefix}_KeyEndTime_{name}", openedKey, days),
    ILevelWonListener, ILevelLostListener
{
    public const int Wins = 5;

    readonly SavedCount progress = new($"{prefix}_KeyProgress_{name}"), hasGetPrizeCount = new($"{prefix}_KeyHasGetPrizeCount_{name}");

    /// <summary>Levels won in a row. Counts on after the fifth.</summary>
    public int Progress => progress;
    public bool IsTaken => hasGetPrizeCount > 0;
    public RewardBundle Prize => prize;

    protected override int FirstLevel => EventGate.From(0);
    public override bool IsOver => Now > EndTime;
    protected override void Reset() => progress.Value = hasGetPrizeCount.Value = 0;

    void ILevelWonListener.OnLevelWon(int stars)
    {
        if (!IsValid) return;
        progress.Value++;
        if (progress <= Wins) AdjustEventTable.TrackMoment($"series_win_{progress.Value}");
    }

    void ILevelLostListener.OnLevelLost()
    {
        if (progress < Wins) progress.Value = 0;
    }

    public override bool CanClaimPrize => IsUnlocked && IsValid && !IsTaken && progress >= Wins;

    /// <summary>
    /// Gives the prize and returns it; returns an empty bundle if it can't be claimed. Ends the event if its day is over.
    /// </summary>
    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        Give(prize);
        hasGetPrizeCount.Value++;
        OnClaimed();
        CheckExpire();
        return prize;
    }

    protected virtual void OnClaimed() { }
}
