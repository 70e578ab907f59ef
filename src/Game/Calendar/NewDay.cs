namespace Cubegrove.Game.Calendar;

/// <summary>Tells when a new day has begun, by the player's local time. Used to reset daily limits.</summary>
/// <param name="key">Key under which the time of the last new day is saved.</param>
public sealed class NewDay(string key)
{
    readonly Saved<DateTime> lastBeginning = new(key);

    /// <summary>True if a player who sets the clock back to an earlier day doesn't get a new day.</summary>
    public bool OnlyForward { get; init; }

    /// <summary>Time at which <see cref="Begins"/> last returned true; <see cref="DateTime.MinValue"/> if it never has.</summary>
    public DateTime Last => lastBeginning;

    /// <summary>Returns true at the first call of each day.</summary>
    public bool Begins()
    {
        var (now, last) = (Clock.Now, lastBeginning.Value);
        if (now.Date == last.Date || OnlyForward && now < last) return false;
        lastBeginning.Value = now;
        return true;
    }
}
