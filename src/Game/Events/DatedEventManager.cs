namespace Cubegrove.Game.Events;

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

/// <summary>Base of the days before an event, on which players are told that it is coming.</summary>
public abstract class NoticeManager(string name, EventDate date, string prefix = "zvq")
    : DatedEventManager($"{prefix}_KeyIsValid_{name}", $"{prefix}_KeyEndTime_{name}", $"{prefix}_KeyOpenRecord_{name}", date)
{
    protected override int FirstLevel => EventGate.From(0);
    protected override void Reset() { }
}

/// <param name="Name">Is saved.</param>
public sealed record EventDate(string Name, Period Period)
{
    public EventDate(string name, DateTime firstDay, DateTime lastDay) : this(name, Period.Days(firstDay, lastDay)) { }

    /// <summary>For what begins anew each day: the days of a month from the first to the last one.</summary>
    /// <param name="nameBefore">The number of the day follows it.</param>
    public static EventDate[] Each(int year, int month, int first, int last, string nameBefore) =>
    [
        .. from day in Enumerable.Range(first, last - first + 1)
           let date = new DateTime(year, month, day)
           select new EventDate($"{nameBefore}{day}", date, date),
    ];
}

/// <summary>While it runs, some other events don't begin.</summary>
public interface IRunsAlone
{
    bool IsValid { get; }

    static bool Any => Managers.All<IRunsAlone>().Any(static other => other.IsValid);
}
