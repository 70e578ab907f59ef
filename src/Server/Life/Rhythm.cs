namespace Cubegrove.Server;

/// <summary>
/// How the people who live here spend their days: they play at noon, most of all in the evening, and sleep at night, each by the clock at home.
/// From that follows what anybody has won between two moments, so nothing has to run while nobody looks.
/// </summary>
static class Rhythm
{
    const long HourLong = 3_600_000, DayLong = 24 * HourLong;

    /// <summary>A level brings one point, a hard one three, a very hard one five.</summary>
    const double PointsPerLevel = 1.6;

    /// <summary>In hundredths of what is played in a day, from midnight on.</summary>
    static readonly int[] Hours = [2, 1, 0, 0, 0, 0, 2, 4, 4, 3, 3, 3, 6, 5, 3, 4, 4, 5, 6, 8, 11, 12, 9, 5];

    /// <summary>What was played when each hour begins.</summary>
    static readonly int[] Before = [.. Enumerable.Range(0, 25).Select(static hour => Hours.Take(hour).Sum())];

    /// <summary>Levels.</summary>
    /// <param name="pace">So many a day.</param>
    public static long Win(double pace, string country, long from, long to) => pace == 0 || to <= from ? 0 : (long)(pace * Days(country, to)) - (long)(pace * Days(country, from));

    /// <summary>Points of an event for which levels are played.</summary>
    public static long Collect(double pace, string country, long from, long to) => Win(pace * PointsPerLevel, country, from, to);

    /// <summary>How lively an hour is: 1 is the evening. Somebody is always awake.</summary>
    public static double Awake(string country, long time) => Math.Max(.04, Hours[HourAtHome(country, time)] / (double)Hours.Max());

    public static long HourAtHome(string country, long time) => AtHome(country, time) % DayLong / HourLong;

    /// <summary>How much of what is played between two moments was played before a third one.</summary>
    public static double Share(string country, long from, long to, long time) => (Days(country, Math.Clamp(time, from, to)) - Days(country, from)) / (Days(country, to) - Days(country, from));

    static double Days(string country, long time)
    {
        var local = AtHome(country, time);
        var (hour, part) = Math.DivRem(local % DayLong, HourLong);
        return local / DayLong + (Before[hour] + Hours[hour] * part / (double)HourLong) / 100;
    }

    static long AtHome(string country, long time) => time + Country.Of(country).HoursAhead * HourLong;
}
