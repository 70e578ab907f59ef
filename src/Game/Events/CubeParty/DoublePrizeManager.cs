namespace Cubegrove.Game.Events;

/// <summary>Time during which everything that levels bring to events counts twice. Minutes won meanwhile extend it.</summary>
public sealed class DoublePrizeManager
{
    const int Over = -1;

    /// <summary>When minutes were added last. If the clock is set back to an earlier time, nothing counts twice until then.</summary>
    readonly Saved<DateTime> startTime = new("_KeyStartTime_DoublePrizeManager", DateTime.MaxValue);
    readonly Saved<DateTime> endTime = new("_KeyEndTime_DoublePrizeManager");

    public static DoublePrizeManager Instance => RunningGame.Get<DoublePrizeManager>();

    public void AddMinutes(int minutes)
    {
        var now = Clock.Now;
        endTime.Value = (endTime < now ? now : endTime).AddMinutes(minutes);
        startTime.Value = now;
    }

    public bool IsRunning => GetRemainingSeconds() > 0;

    public int GetRemainingSeconds() => Clock.Now < startTime || Clock.Now >= endTime ? Over : (int)(endTime - Clock.Now).TotalSeconds;

    public string GetRemainingTimeText() => GameUtils.FormatDays(GetRemainingSeconds());
}
