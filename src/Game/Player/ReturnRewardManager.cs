namespace Cubegrove.Game.Player;

/// <summary>For some minutes a pre-level booster can cost nothing: one such time for each of the three.</summary>
public sealed class ReturnRewardManager
{
    readonly ReturnRewardEntry[] entries = [new(PrizeKind.prop_RandomPosRocket), new(PrizeKind.prop_RandomPosBomb), new(PrizeKind.prop_RandomPosBall)];

    public static ReturnRewardManager Instance => RunningGame.Get<ReturnRewardManager>();

    ReturnRewardEntry? FindEntry(PrizeKind kind) => Array.Find(entries, entry => entry.Kind == kind);

    /// <summary>Adds to the time that is left.</summary>
    public void SetEntryValue(PrizeKind kind, int minutes)
    {
        if (minutes > 0) FindEntry(kind)?.Extend(minutes);
    }

    /// <summary>Seconds left. While there are any, the booster is free; −1 when there are none.</summary>
    public int GetEntryValue(PrizeKind kind) => FindEntry(kind)?.GetSecondsLeft() ?? -1;
}

sealed class ReturnRewardEntry(PrizeKind kind)
{
    readonly Saved<DateTime> startTime = new($"KeyStartTime_ReturnRewardManager{kind}");
    readonly Saved<DateTime> endTime = new($"KeyEndTime_ReturnRewardManager{kind}");

    public PrizeKind Kind => kind;

    /// <summary>A clock that was set back to before its start stops it.</summary>
    public int GetSecondsLeft() => startTime <= Clock.Now && Clock.Now < endTime ? (int)(endTime - Clock.Now).TotalSeconds : -1;

    /// <summary>A minute that is partly used is lost.</summary>
    public void Extend(int minutes)
    {
        var left = Math.Max(GetSecondsLeft(), 0) / 60;
        (startTime.Value, endTime.Value) = (Clock.Now, Clock.In(TimeSpan.FromMinutes(minutes + left)));
    }
}
