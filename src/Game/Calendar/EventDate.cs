namespace Cubegrove.Game.Calendar;

/// <summary>Days in the calendar on which an event runs.</summary>
/// <param name="Name">Is saved when the event has begun: so it comes only once.</param>
public sealed record EventDate(string Name, Period Period)
{
    public EventDate(string name, DateTime firstDay, DateTime lastDay) : this(name, Period.Days(firstDay, lastDay)) { }

    /// <summary>For what begins anew each day: the days of a month from the first to the last one.</summary>
    /// <param name="nameBefore">The name of each date begins so. The number of the day follows.</param>
    public static EventDate[] Each(int year, int month, int first, int last, string nameBefore) =>
    [
        .. from day in Enumerable.Range(first, last - first + 1)
           let date = new DateTime(year, month, day)
           select new EventDate($"{nameBefore}{day}", date, date),
    ];
}
