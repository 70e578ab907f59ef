namespace Cubegrove.Game.Events;

/// <summary>Base of events that stand in the calendar. Each of their dates comes once for every player, however he sets his clock.</summary>
public abstract class DatedEventManager(string isValidKey, string endTimeKey, string openedKey, params EventDate[] dates) : EventManager(isValidKey, endTimeKey)
{
    /// <summary>The names of the dates that have begun, each followed by a comma.</summary>
    readonly Saved<string> opened = new(openedKey, "");

    protected virtual IEnumerable<EventDate> Calendar => dates;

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
            if (Now > date.Period.End && !HasBegun(date.Name)) MarkBegun(date.Name);
    }

    protected bool HasBegun(string name) => opened.Value.Split(',').Contains(name);
    protected void MarkBegun(string name) => opened.Value += $"{name},";
}

/// <param name="Name">Is saved.</param>
public sealed record EventDate(string Name, Period Period)
{
    /// <summary>For what begins anew each day: the days of a month from the first to the last one.</summary>
    /// <param name="nameBefore">The number of the day follows it.</param>
    public static EventDate[] Days(int year, int month, int first, int last, string nameBefore) =>
    [
        .. from day in Enumerable.Range(first, last - first + 1)
           let start = new DateTime(year, month, day)
           select new EventDate($"{nameBefore}{day}", new(start, start.AddDays(1).AddSeconds(-1))),
    ];
}

/// <summary>While it runs, some other events don't begin.</summary>
public interface IRunsAlone
{
    bool IsValid { get; }

    static bool Any => Managers.All<IRunsAlone>().Any(static other => other.IsValid);
}
