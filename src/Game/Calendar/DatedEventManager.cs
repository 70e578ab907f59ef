namespace Cubegrove.Game.Calendar;

/// <summary>Base of events that stand in the calendar. Each of their dates comes once for every player, however he sets his clock.</summary>
public abstract class DatedEventManager(string isValidKey, string endTimeKey, string openedKey, params EventDate[] dates) : EventManager(isValidKey, endTimeKey)
{
    /// <summary>The names of the dates that have begun.</summary>
    readonly SavedSet<string> opened = new(openedKey);

    protected virtual IEnumerable<EventDate> Calendar => dates;

    /// <summary>From the first day to the last one, as they are read everywhere: "9.8~9.17".</summary>
    public virtual string Days => $"{dates[0].Period.Start:M.d}~{dates[^1].Period.End:M.d}";

    /// <summary>It may begin again and again as long as its date lasts, which is noted only when it is past.</summary>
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
