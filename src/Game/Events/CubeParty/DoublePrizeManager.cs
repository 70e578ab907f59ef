namespace Cubegrove.Game.Events;

/// <summary>For some minutes all that levels bring to events counts twice. Minutes that are won while it runs are added to it.</summary>
public sealed class DoublePrizeManager
{
    const int Over = -1;

    /// <summary>When minutes were won last. Whoever sets the clock back before that must wait for it.</summary>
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
