namespace Cubegrove.Game.Calendar;

/// <summary>From when to when an event runs.</summary>
public readonly record struct Period(DateTime Start, DateTime End)
{
    const int Hour = 8;

    /// <summary>Whether it is running then. Its first and its last moment are no longer part of it.</summary>
    public bool Holds(DateTime now) => now > Start && now < End;

    /// <summary>Whole days, from the first to the last one.</summary>
    public static Period Days(DateTime first, DateTime last) => new(first, last.AddDays(1).AddSeconds(-1));

    public static Period Halloween(int year) => Days(new(year, 10, 30), new(year, 11, 2));

    public static int MinutesUntil(DateTime end, DateTime now) => (int)(end - now).TotalMinutes;

    /// <summary>Of an event that comes every week: it lasts from one of these days to the next, each time until eight o'clock. With fewer minutes left none begins any more.</summary>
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

    /// <summary>From now on until the midnight of today, or of a later day, in whole minutes. In the last minute nothing begins.</summary>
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
