namespace Cubegrove.Game.Calendar;

/// <summary>Time span in which an event runs.</summary>
public readonly record struct Period(DateTime Start, DateTime End)
{
    /// <summary>Hour of the day at which weekly periods begin and end.</summary>
    const int WeeklyHour = 8;

    /// <summary>Returns true if the time lies within the period. Both ends are exclusive.</summary>
    public bool Contains(DateTime now) => now > Start && now < End;

    /// <summary>Creates a period of whole days. Both the first and the last one belong to it.</summary>
    public static Period Days(DateTime first, DateTime last) => new(first, last.AddDays(1).AddSeconds(-1));

    public static Period Halloween(int year) => Days(new(year, 10, 30), new(year, 11, 2));

    public static int MinutesUntil(DateTime end, DateTime now) => (int)(end - now).TotalMinutes;

    /// <summary>
    /// Finds the current period of an event that repeats every week. Monday, Wednesday and Friday, for example, give two periods: from
    /// Monday to Wednesday and from Wednesday to Friday, each from 8:00 to 8:00. Returns null between Friday and Monday. Monday and Monday
    /// give whole weeks.
    /// </summary>
    /// <param name="minMinutes">Also returns null if fewer minutes of the period are left.</param>
    public static Period? Weekly(DateTime now, int minMinutes, params ReadOnlySpan<DayOfWeek> days)
    {
        for (var i = 1; i < days.Length; i++)
        {
            var start = LastBefore(now, days[i - 1]);
            var length = DaysBetween(days[i - 1], days[i]);
            var end = start.AddDays(length == 0 ? 7 : length);
            if (now < end && MinutesUntil(end, now) >= minMinutes) return new(start, end);
        }
        return null;
    }

    /// <summary>
    /// Creates a period from now until the end of the day. Its length is rounded down to whole minutes. Returns null if less
    /// than a minute is left.
    /// </summary>
    /// <param name="moreDays">Number of days that follow today and belong to the period, too.</param>
    public static Period? UntilMidnight(DateTime now, int moreDays = 0)
    {
        var minutes = MinutesUntil(now.Date.AddDays(moreDays + 1).AddSeconds(-1), now);
        return minutes < 1 ? null : new(now, now.AddMinutes(minutes));
    }

    static DateTime LastBefore(DateTime now, DayOfWeek day)
    {
        var start = now.Date.AddDays(-DaysBetween(day, now.DayOfWeek)).AddHours(WeeklyHour);
        return start < now ? start : start.AddDays(-7);
    }

    static int DaysBetween(DayOfWeek from, DayOfWeek to) => (to - from + 7) % 7;
}
