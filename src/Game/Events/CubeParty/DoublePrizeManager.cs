using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Bonus time in which everything that a level brings to events counts twice, such as cups for a race.</summary>
public sealed class DoublePrizeManager
{
    const int NotRunning = -1;

    /// <summary>
    /// When minutes were last added. At any earlier time the bonus is off, so that setting the clock back doesn't extend it.
    /// </summary>
    readonly Saved<DateTime> startTime = new("_KeyStartTime_DoublePrizeManager", DateTime.MaxValue);
    readonly Saved<DateTime> endTime = new("_KeyEndTime_DoublePrizeManager");

    public static DoublePrizeManager Instance => RunningGame.Get<DoublePrizeManager>();

    public void AddMinutes(int minutes)
    {
        var now = HomeTime.Now;
        endTime.Value = (IsRunning ? endTime : now).AddMinutes(minutes);
        startTime.Value = now;
    }

    public bool IsRunning => GetRemainingSeconds() > 0;

    public int GetRemainingSeconds()
    {
        var now = HomeTime.Now;
        return now >= startTime && now < endTime ? (int)(endTime - now).TotalSeconds : NotRunning;
    }

    public string GetRemainingTimeText() => GameUtils.FormatTimeLeft(GetRemainingSeconds());
}
