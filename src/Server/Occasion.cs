using System.Globalization;
namespace Cubegrove.Server;

/// <summary>What happens every week: it begins on a certain day, and points for it are told under a certain name.</summary>
sealed record Occasion(string Field, DayOfWeek Day, int Hour, int Hours)
{
    public static readonly Occasion
        Battle = new("BattleCnt", DayOfWeek.Friday, Hour: 8, Hours: 72),
        Treasure = new("TeamTreasureCnt", DayOfWeek.Monday, Hour: 8, Hours: 96),
        Helping = new("weeklyHelps", DayOfWeek.Monday, Hour: 0, Hours: 168);

    const long HourLong = 3_600_000, Week = 168 * HourLong;

    /// <summary>Time counts from a Thursday.</summary>
    long First => (((int)Day - (int)DayOfWeek.Thursday + 7) % 7 * 24 + Hour) * HourLong;

    /// <summary>The one that runs, or the last one that did.</summary>
    public Held At(long now) => new(this, now - (now - First) % Week);

    /// <summary>One that has begun can be asked for by its id, also when it is over.</summary>
    public Held? Find(string id, long now) =>
        long.TryParse(id, NumberStyles.None, CultureInfo.InvariantCulture, out var start) && start <= now && (start - First) % Week == 0 ? new(this, start) : null;

    /// <summary>One of them.</summary>
    public sealed record Held(Occasion What, long Start)
    {
        public string Id => $"{Start}";
        /// <summary>Under which its points are kept.</summary>
        public string Key => $"{What.Field} {Id}";
        public long End => Start + What.Hours * HourLong;
        public bool Runs(long now) => now < End;
    }
}
