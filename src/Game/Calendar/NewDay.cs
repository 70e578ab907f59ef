namespace Cubegrove.Game.Calendar;

/// <summary>Tells that a new day has begun, once for each day, by the player's own clock. For whatever may be done so often a day.</summary>
public sealed class NewDay(string key)
{
    readonly Saved<DateTime> lastBeginning = new(key);

    /// <summary>A clock that was set back to an earlier day brings no new one.</summary>
    public bool OnlyForward { get; init; }

    /// <summary>When the last new day was told; long ago, if none was yet.</summary>
    public DateTime Last => lastBeginning;

    /// <summary>Yes, if the day is another one than at the last yes. Whoever asks begins to count anew then.</summary>
    public bool Begins()
    {
        var (now, last) = (Clock.Now, lastBeginning.Value);
        if (now.Date == last.Date || OnlyForward && now < last) return false;
        lastBeginning.Value = now;
        return true;
    }
}
