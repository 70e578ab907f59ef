using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of festivals that ask for five new levels in a row, each day anew. Who loses one begins again; after the fifth the present is safe,
/// and waits for as long as it takes.
/// </summary>
public abstract class SeriesManager(string prefix, string name, string openedKey, RewardBundle prize, params EventDate[] days)
    : DatedEventManager($"{prefix}_KeyIsValid_{name}", $"{prefix}_KeyEndTime_{name}", openedKey, days), IWinsWithLevel, ILosesWithLevel
{
    public const int Wins = 5;

    readonly SavedCount progress = new($"{prefix}_KeyProgress_{name}"), hasGetPrizeCount = new($"{prefix}_KeyHasGetPrizeCount_{name}");

    /// <summary>Levels won in a row. It goes on after the fifth.</summary>
    public int Progress => progress;
    public bool IsTaken => hasGetPrizeCount > 0;
    public RewardBundle Prize => prize;

    protected override int FirstLevel => EventGate.From(0);
    public override bool IsOver => Now > EndTime;
    protected override void Reset() => progress.Value = hasGetPrizeCount.Value = 0;

    void IWinsWithLevel.OnLevelWon(int stars)
    {
        if (!IsValid) return;
        progress.Value++;
        if (progress <= Wins) AdjustEventTable.TrackMoment($"series_win_{progress.Value}");
    }

    void ILosesWithLevel.OnLevelLost()
    {
        if (progress < Wins) progress.Value = 0;
    }

    public override bool CanClaimPrize => IsUnlocked && IsValid && !IsTaken && progress >= Wins;

    /// <summary>A day that is over ends with it.</summary>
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
