namespace Cubegrove.Game.Calendar;

/// <summary>Calendar days on which an event runs.</summary>
/// <param name="Name">Saved when the event begins, so that it begins only once for this date.</param>
public sealed record EventDate(string Name, Period Period)
{
    public EventDate(string name, DateTime firstDay, DateTime lastDay) : this(name, Period.Days(firstDay, lastDay)) { }

    /// <summary>
    /// Creates one date for each day from <paramref name="first"/> to <paramref name="last"/>, for events that start anew every day.
    /// </summary>
    /// <param name="namePrefix">Beginning of each date's name. The number of the day follows.</param>
    public static EventDate[] EachDay(int year, int month, int first, int last, string namePrefix) =>
    [
        .. from day in Enumerable.Range(first, last - first + 1)
           let date = new DateTime(year, month, day)
           select new EventDate($"{namePrefix}{day}", date, date),
    ];
}
