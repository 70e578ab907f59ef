namespace Cubegrove.Server;

/// <summary>
/// Calculates how many levels simulated players win between two times. They play at noon and most in the evening, and sleep
/// at night, in their own time zone. Since everything is calculated on request, nothing has to run in the background.
/// </summary>
static class Rhythm
{
    const long HourLong = 3_600_000, DayLong = 24 * HourLong;

    /// <summary>Average event points per level: a normal level brings one point, a hard one three, a very hard one five.</summary>
    const double PointsPerLevel = 1.6;

    /// <summary>Percentage of a day's levels that is played in each hour, from midnight on.</summary>
    static readonly int[] Hours = [2, 1, 0, 0, 0, 0, 2, 4, 4, 3, 3, 3, 6, 5, 3, 4, 4, 5, 6, 8, 11, 12, 9, 5];

    /// <summary>Percentage of a day's levels that was played before each hour.</summary>
    static readonly int[] Before = [.. Enumerable.Range(0, 25).Select(static hour => Hours.Take(hour).Sum())];

    /// <summary>Number of levels won between two times.</summary>
    /// <param name="pace">Levels per day.</param>
    public static long Win(double pace, string country, long from, long to) =>
        pace == 0 || to <= from ? 0 : (long)(pace * Days(country, to)) - (long)(pace * Days(country, from));

    /// <summary>Number of event points won between two times.</summary>
    public static long Collect(double pace, string country, long from, long to) => Win(pace * PointsPerLevel, country, from, to);

    /// <summary>Probability that a player is awake: 1 in the busiest hour of the evening, and never 0.</summary>
    public static double Awake(string country, long time) => Math.Max(.04, Hours[HourAtHome(country, time)] / (double)Hours.Max());

    public static long HourAtHome(string country, long time) => AtHome(country, time) % DayLong / HourLong;

    /// <summary>Part (0 to 1) of the levels played between two times that was played before a third time.</summary>
    public static double Share(string country, long from, long to, long time)
    {
        var (start, end) = (Days(country, from), Days(country, to));
        return (Days(country, Math.Clamp(time, from, to)) - start) / (end - start);
    }

    /// <summary>Converts a time to days since 1970, with the part of the day measured in levels played rather than hours.</summary>
    static double Days(string country, long time)
    {
        var local = AtHome(country, time);
        var (hour, part) = Math.DivRem(local % DayLong, HourLong);
        return local / DayLong + (Before[hour] + Hours[hour] * part / (double)HourLong) / 100;
    }

    static long AtHome(string country, long time) => time + Country.Of(country).HoursAhead * HourLong;
}
