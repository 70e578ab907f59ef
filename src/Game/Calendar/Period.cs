namespace Cubegrove.Game.Calendar;

/// <summary>Time span in which an event runs.</summary>
public readonly record struct Period(DateTime Start, DateTime End)
{
    const int Hour = 8;

    /// <summary>Returns true if the time lies within the period. Both ends are exclusive.</summary>
    public bool Contains(DateTime now) => now > Start && now < End;

    /// <summary>Creates a period of whole days, including the first and the last one.</summary>
    public static Period Days(DateTime first, DateTime last) => new(first, last.AddDays(1).AddSeconds(-1));

    public static Period Halloween(int year) => Days(new(year, 10, 30), new(year, 11, 2));

    public static int MinutesUntil(DateTime end, DateTime now) => (int)(end - now).TotalMinutes;

    /// <summary>
    /// Finds the current period of a weekly event. Each period lasts from one of the given weekdays to the next, and changes at 8:00.
    /// Returns null if fewer than <paramref name="leastMinutes"/> minutes are left.
    /// </summary>
    public static Period? Weekly(DateTime now, int leastMinutes, params ReadOnlySpan<DayOfWeek> days)
    {
        for (var i = 1; i < days.Length; i++)
        {
            var start = LastBefore(now, days[i - 1]);
            var end = start.AddDays(DaysBetween(days[i - 1], days[i]));
            if (now < end && MinutesUntil(end, now) >= leastMinutes) return new(start, end);
        }
        return null;
    }

    /// <summary>
    /// Creates a period of whole minutes from now until midnight, or until a later midnight. Returns null in the last minute before it.
    /// </summary>
    public static Period? UntilNight(DateTime now, int days = 0)
    {
        var minutes = MinutesUntil(now.Date.AddDays(days + 1).AddSeconds(-1), now);
        return minutes < 1 ? null : new(now, now.AddMinutes(minutes));
    }

    static DateTime LastBefore(DateTime now, DayOfWeek day)
    {
        var start = now.Date.AddDays(-DaysBetween(day, now.DayOfWeek)).AddHours(Hour);
        return start < now ? start : start.AddDays(-7);
    }

    static int DaysBetween(DayOfWeek from, DayOfWeek to) => (to - from + 7) % 7;
}
