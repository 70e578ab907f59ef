using System.Globalization;
namespace Cubegrove.Server;

/// <summary>A team event that takes place every week.</summary>
/// <param name="Field">Field of the player's data that contains the points won in the event.</param>
/// <param name="Day">Day on which the event starts.</param>
/// <param name="Hour">Hour at which it starts (UTC).</param>
/// <param name="Hours">Length of the event.</param>
/// <param name="Spread">
/// How much the points of a team's simulated players differ from week to week, as a share of their usual ones. Without it, every week would
/// end with the same ranking.
/// </param>
sealed record WeeklyEvent(string Field, DayOfWeek Day, int Hour, int Hours, double Spread = 0)
{
    public static readonly WeeklyEvent
        Battle = new("BattleCnt", DayOfWeek.Friday, Hour: 8, Hours: 72, Spread: .2),
        Treasure = new("TeamTreasureCnt", DayOfWeek.Monday, Hour: 8, Hours: 96, Spread: .08),
        Helping = new("weeklyHelps", DayOfWeek.Monday, Hour: 0, Hours: 168);

    const long HourLong = 3_600_000, WeekLong = 168 * HourLong;

    /// <summary>First start of the event in 1970, in milliseconds. That year began on a Thursday.</summary>
    long First => (((int)Day - (int)DayOfWeek.Thursday + 7) % 7 * 24 + Hour) * HourLong;

    /// <summary>Returns the week in which the event is running or, between two events, the one in which it ran last.</summary>
    public Week At(long now) => new(this, now - (now - First) % WeekLong);

    /// <summary>Returns the week with an id, or null if the id is invalid or its event has not started yet.</summary>
    public Week? Find(string id, long now)
    {
        if (!long.TryParse(id, NumberStyles.None, CultureInfo.InvariantCulture, out var start)) return null;
        return start <= now && (start - First) % WeekLong == 0 ? new(this, start) : null;
    }

    /// <summary>The event in one week.</summary>
    public sealed record Week(WeeklyEvent Kind, long Start)
    {
        public string Id => $"{Start}";
        /// <summary>Key under which the points are stored.</summary>
        public string Key => $"{Kind.Field} {Id}";
        public long End => Start + Kind.Hours * HourLong;
        public bool Runs(long now) => now < End;
    }
}
