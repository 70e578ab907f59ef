namespace Cubegrove.Game.Player;

/// <summary>Makes pre-level boosters free for some minutes. Each of the three boosters has its own time.</summary>
public sealed class ReturnRewardManager
{
    readonly ReturnRewardEntry[] entries =
        [new(PrizeKind.prop_RandomPosRocket), new(PrizeKind.prop_RandomPosBomb), new(PrizeKind.prop_RandomPosBall)];

    public static ReturnRewardManager Instance => RunningGame.Get<ReturnRewardManager>();

    ReturnRewardEntry? FindEntry(PrizeKind kind) => Array.Find(entries, entry => entry.Kind == kind);

    /// <summary>Adds minutes to the free time of a booster.</summary>
    public void SetEntryValue(PrizeKind kind, int minutes)
    {
        if (minutes > 0) FindEntry(kind)?.Extend(minutes);
    }

    /// <summary>Returns for how many seconds the booster is still free; −1 if it isn't.</summary>
    public int GetEntryValue(PrizeKind kind) => FindEntry(kind)?.GetSecondsLeft() ?? -1;
}

sealed class ReturnRewardEntry(PrizeKind kind)
{
    readonly Saved<DateTime> startTime = new($"KeyStartTime_ReturnRewardManager{kind}");
    readonly Saved<DateTime> endTime = new($"KeyEndTime_ReturnRewardManager{kind}");

    public PrizeKind Kind => kind;

    /// <summary>Returns the seconds left; −1 after the end, or if the clock was set back to before the start.</summary>
    public int GetSecondsLeft()
    {
        var now = HomeTime.Now;
        return startTime <= now && now < endTime ? (int)(endTime - now).TotalSeconds : -1;
    }

    /// <summary>Adds minutes to the time left, which is rounded down to whole minutes.</summary>
    public void Extend(int minutes)
    {
        var minutesLeft = Math.Max(GetSecondsLeft(), 0) / 60;
        (startTime.Value, endTime.Value) = (HomeTime.Now, HomeTime.In(TimeSpan.FromMinutes(minutes + minutesLeft)));
    }
}
