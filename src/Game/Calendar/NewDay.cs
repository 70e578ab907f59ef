namespace Cubegrove.Game.Calendar;

/// <summary>For whatever may be done so often a day: tells that a new one has begun, once, by the player's own clock.</summary>
public sealed class NewDay(string key)
{
    readonly Saved<DateTime> lastBeginning = new(key);

    /// <summary>A clock that was set back brings no new day. Without this any other day is one.</summary>
    public bool OnlyForward { get; init; }

    /// <summary>When that was; long ago, if it never was.</summary>
    public DateTime Last => lastBeginning;

    /// <summary>Yes, if it is another day than at the last yes. Then whoever asks sets back what he counts.</summary>
    public bool Begins()
    {
        var (now, last) = (Clock.Now, lastBeginning.Value);
        if (now.Date == last.Date || OnlyForward && now < last) return false;
        lastBeginning.Value = now;
        return true;
    }
}
