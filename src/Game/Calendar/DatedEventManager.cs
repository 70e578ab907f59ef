namespace Cubegrove.Game.Calendar;

/// <summary>
/// Base of events that run on fixed calendar dates. Each date starts the event once per player, even if the player sets the clock back.
/// </summary>
/// <param name="openedKey">Key under which the names of the dates are saved on which the event has already begun.</param>
public abstract class DatedEventManager(string isValidKey, string endTimeKey, string openedKey, params EventDate[] dates)
    : EventManager(isValidKey, endTimeKey)
{
    /// <summary>Names of the dates on which the event has already begun.</summary>
    readonly SavedSet<string> begunDates = new(openedKey);

    protected virtual IEnumerable<EventDate> Calendar => dates;

    /// <summary>First and last day, formatted for players: "9.8~9.17".</summary>
    public virtual string Days => $"{dates[0].Period.Start:M.d}~{dates[^1].Period.End:M.d}";

    /// <summary>
    /// True for an event that can begin several times on one date. Such an event has to call <see cref="MarkPastDates"/>, so that it
    /// doesn't begin again if the player sets the clock back.
    /// </summary>
    protected virtual bool CanRestart => false;

    protected override Period? FindPeriod()
    {
        foreach (var (name, period) in Calendar)
            if (period.Contains(Now)) return HasBegun(name) ? null : period;
        return null;
    }

    public override void Begin(Period period)
    {
        base.Begin(period);
        if (CanRestart) return;
        foreach (var date in Calendar)
            if (date.Period == period) MarkBegun(date.Name);
    }

    protected void MarkPastDates()
    {
        foreach (var date in Calendar)
            if (Now > date.Period.End) MarkBegun(date.Name);
    }

    protected bool HasBegun(string name) => begunDates.Contains(name);
    protected void MarkBegun(string name) => begunDates.Add(name);
}
