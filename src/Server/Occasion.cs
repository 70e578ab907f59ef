using System.Globalization;
namespace Cubegrove.Server;

/// <summary>A weekly team event: its start, its length in hours, and the field of the player's data that contains the points.</summary>
sealed record Occasion(string Field, DayOfWeek Day, int Hour, int Hours)
{
    public static readonly Occasion
        Battle = new("BattleCnt", DayOfWeek.Friday, Hour: 8, Hours: 72),
        Treasure = new("TeamTreasureCnt", DayOfWeek.Monday, Hour: 8, Hours: 96),
        Helping = new("weeklyHelps", DayOfWeek.Monday, Hour: 0, Hours: 168);

    const long HourLong = 3_600_000, Week = 168 * HourLong;

    /// <summary>First start after 1970-01-01, which was a Thursday, in milliseconds.</summary>
    long First => (((int)Day - (int)DayOfWeek.Thursday + 7) % 7 * 24 + Hour) * HourLong;

    /// <summary>Returns the current event, or the latest one if none is running.</summary>
    public Held At(long now) => new(this, now - (now - First) % Week);

    /// <summary>Returns the event with an id, even if it is over; null if it has not started or the id is invalid.</summary>
    public Held? Find(string id, long now)
    {
        if (!long.TryParse(id, NumberStyles.None, CultureInfo.InvariantCulture, out var start)) return null;
        return start <= now && (start - First) % Week == 0 ? new(this, start) : null;
    }

    /// <summary>One event in a certain week.</summary>
    public sealed record Held(Occasion What, long Start)
    {
        public string Id => $"{Start}";
        /// <summary>Key under which the points are stored.</summary>
        public string Key => $"{What.Field} {Id}";
        public long End => Start + What.Hours * HourLong;
        public bool Runs(long now) => now < End;
    }
}
