namespace Cubegrove.Server;

/// <summary>
/// Calculates how many levels simulated players win between two times. They play most in the evening and hardly at night, in
/// their own time zone. Everything is calculated on request, so nothing has to run in the background.
/// </summary>
static class DailyRhythm
{
    const long HourLong = 3_600_000, DayLong = 24 * HourLong;

    /// <summary>Average event points for a level. A normal level brings one point, a hard one three, and a very hard one five.</summary>
    const double PointsPerLevel = 1.6;

    /// <summary>Percentage of a day's levels that is played in each hour, beginning with midnight.</summary>
    static readonly int[] ShareOfHour = [2, 1, 0, 0, 0, 0, 2, 4, 4, 3, 3, 3, 6, 5, 3, 4, 4, 5, 6, 8, 11, 12, 9, 5];

    /// <summary>Percentage of a day's levels that is played before each hour begins.</summary>
    static readonly int[] ShareBeforeHour = [.. Enumerable.Range(0, 25).Select(static hour => ShareOfHour.Take(hour).Sum())];

    /// <summary>Number of levels won between two times.</summary>
    /// <param name="pace">Levels per day.</param>
    public static long CountLevels(double pace, string country, long from, long to) =>
        pace == 0 || to <= from ? 0 : (long)(pace * PlayedDays(country, to)) - (long)(pace * PlayedDays(country, from));

    /// <summary>Number of event points won between two times.</summary>
    public static long CountPoints(double pace, string country, long from, long to) =>
        CountLevels(pace * PointsPerLevel, country, from, to);

    /// <summary>
    /// Returns how keen a team is in an event: 1 is as usual. It differs by up to <paramref name="spread"/>, and is always the same for the
    /// same team and event. All members are equally keen. Otherwise one of them would nearly always have a very good week, and real players
    /// would seldom be the best of their team.
    /// </summary>
    public static double Keenness(string team, long start, double spread)
    {
        var hash = (ulong)start;                             // calculated for thousands of players at once, so it must be quick
        foreach (var letter in team)
        {
            hash = (hash ^ letter) * 0x9E3779B97F4A7C15;
            hash ^= hash >> 32;
        }
        return 1 + spread * (2 * (hash / (double)ulong.MaxValue) - 1);
    }

    /// <summary>Probability that a player is awake. It is 1 in the busiest hour of the evening, and low but not 0 at night.</summary>
    public static double ChanceToBeAwake(string country, long time) =>
        Math.Max(.04, ShareOfHour[HourAtHome(country, time)] / (double)ShareOfHour.Max());

    public static long HourAtHome(string country, long time) => AtHome(country, time) % DayLong / HourLong;

    /// <summary>Returns which share, from 0 to 1, of the levels between two times is played before a third time.</summary>
    public static double Share(string country, long from, long to, long time)
    {
        var (start, end) = (PlayedDays(country, from), PlayedDays(country, to));
        return (PlayedDays(country, Math.Clamp(time, from, to)) - start) / (end - start);
    }

    /// <summary>
    /// Returns the days since 1970. The fraction grows with the levels played on that day, so it stands still while a player
    /// sleeps.
    /// </summary>
    static double PlayedDays(string country, long time)
    {
        var local = AtHome(country, time);
        var (hour, part) = Math.DivRem(local % DayLong, HourLong);
        return local / DayLong + (ShareBeforeHour[hour] + ShareOfHour[hour] * part / (double)HourLong) / 100;
    }

    /// <summary>
    /// Returns the local time in the player's country. Times before 1970 count as its beginning: a machine that has lost its date starts
    /// there, and simulated players begin some months earlier.
    /// </summary>
    static long AtHome(string country, long time) => Math.Max(0, time + Country.Of(country).HoursAhead * HourLong);
}
