namespace Cubegrove.Game.Calendar;

/// <summary>Detects the first call on a new calendar day, by the player's local time. Used to reset daily limits.</summary>
public sealed class NewDay(string key)
{
    readonly Saved<DateTime> lastBeginning = new(key);

    /// <summary>If true, a clock that was set back to an earlier day doesn't count as a new day.</summary>
    public bool OnlyForward { get; init; }

    /// <summary>Time at which the last new day was detected; <see cref="DateTime.MinValue"/> before the first.</summary>
    public DateTime Last => lastBeginning;

    /// <summary>Returns true once per day: when the date differs from that of the last call that returned true.</summary>
    public bool Begins()
    {
        var (now, last) = (Clock.Now, lastBeginning.Value);
        if (now.Date == last.Date || OnlyForward && now < last) return false;
        lastBeginning.Value = now;
        return true;
    }
}
