namespace Cubegrove.Game.Calendar;

/// <summary>Base of events that run on certain days of the calendar. Each of these dates comes once for every player, even if he sets back his clock.</summary>
public abstract class DatedEventManager(string isValidKey, string endTimeKey, string openedKey, params EventDate[] dates) : EventManager(isValidKey, endTimeKey)
{
    /// <summary>The names of the dates that have begun.</summary>
    readonly SavedSet<string> opened = new(openedKey);

    protected virtual IEnumerable<EventDate> Calendar => dates;

    /// <summary>The first and the last day, written so that everybody can read it: "9.8~9.17".</summary>
    public virtual string Days => $"{dates[0].Period.Start:M.d}~{dates[^1].Period.End:M.d}";

    /// <summary>It may end and begin again while its date lasts. Such a date counts as used only when it is past.</summary>
    protected virtual bool BeginsOften => false;

    protected override Period? FindPeriod()
    {
        foreach (var (name, period) in Calendar)
            if (period.Holds(Now)) return HasBegun(name) ? null : period;
        return null;
    }

    public override void Begin(Period period)
    {
        base.Begin(period);
        if (BeginsOften) return;
        foreach (var date in Calendar)
            if (date.Period == period) MarkBegun(date.Name);
    }

    protected void MarkPastDates()
    {
        foreach (var date in Calendar)
            if (Now > date.Period.End) MarkBegun(date.Name);
    }

    protected bool HasBegun(string name) => opened.Contains(name);
    protected void MarkBegun(string name) => opened.Add(name);
}
