namespace Cubegrove.Game.App;

/// <summary>Base of what runs for a time and ends: events, offers, notices. Until it is started it does not run.</summary>
public abstract class TimedManager(string isValidKey, string endTimeKey)
{
    const int Over = -1;

    readonly Saved<bool> isValid = new(isValidKey);
    readonly Saved<DateTime> endTime = new(endTimeKey);

    /// <summary>It runs, or its end waits for something: see <see cref="HoldsOn"/>.</summary>
    public bool IsValid => isValid;
    public DateTime EndTime => endTime;

    /// <summary>Some go by the clock of all players.</summary>
    protected virtual DateTime Now => Clock.Now;
    /// <summary>A prize that waits keeps it open beyond its end.</summary>
    protected virtual bool HoldsOn => false;

    protected void StartUntil(DateTime end) => (isValid.Value, endTime.Value) = (true, end);

    /// <summary>At each visit to the map: true if this ended it.</summary>
    public bool CheckExpire()
    {
        if (!IsValid || Now < EndTime || HoldsOn) return false;
        Close();
        return true;
    }

    protected void Close() => isValid.Value = false;

    /// <summary>Whole seconds, −1 once there are none or while it doesn't run.</summary>
    public int GetRemainingSeconds() => IsValid && Now < EndTime ? (int)(EndTime - Now).TotalSeconds : Over;
}
