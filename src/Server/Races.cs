using System.Globalization;
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

/// <summary>
/// Groups of players who compete in an event. Seats without a real player are taken by simulated ones. Their scores grow from the
/// event's start to its end, and are calculated on request.
/// </summary>
sealed class Races(Database data, Players players)
{
    /// <param name="BestPace">Points per day of the best simulated player.</param>
    /// <param name="ScoreField">Field of the players' data with the points.</param>
    /// <param name="TimeField">Field with the time of the latest point, if the event has one.</param>
    /// <param name="Finish">Points with which a player finishes, by level of the event. Empty if nobody finishes before the end.</param>
    sealed record Event(int Seats, int BestPace, string ScoreField, string? TimeField = null, params int[] Finish)
    {
        /// <summary>True if a lost level takes the points away again.</summary>
        public bool CanLosePoints { get; init; }
        public int MaxScore(int level) => Finish.Length == 0 ? int.MaxValue : Finish[Math.Clamp(level, 0, Finish.Length - 1)];
    }

    /// <summary>
    /// The events by category: cup race, sky race, space mission, clearance. A keen player wins 15 levels a day, which bring 18
    /// cups, or eight of the very hard levels of the clearance event. The best simulated player wins about twice as much, but only
    /// a little more in the sky race. A keen player therefore comes third to fifth among fifty, and second in the sky race.
    /// </summary>
    static readonly Event[] Events =
    [
        new(50, 42, "CupCount"),
        new(5, 18, "SkyRaceCnt", "SkyRaceTime", 15),
        new(5, 4, "SpaceMissionCnt", "SpaceMissionTime", 3, 5, 7) { CanLosePoints = true },
        new(50, 18, "RoundCompCnt"),
    ];

    /// <summary>The n-th best simulated player wins BestPace / n ^ Decline points per day.</summary>
    const double Decline = .6;

    sealed record Race(Event Event, long Start, long End, int Level);

    const long Hour = 60 * 60 * 1000, Day = 24 * Hour, Year = 365 * Day;

    /// <summary>
    /// Adds a player to a group, and removes the slowest simulated player from it. A player who joins again returns to the same
    /// group, unless it is closed. Only events that are won by finishing first close their groups: after an hour, since all members
    /// must start at about the same time, or as soon as a real player has finished.
    /// </summary>
    public object?[] Join(string player, int category, long start, long end, int level, string fields)
    {
        if (category < 0 || category >= Events.Length) throw new Refusal(Refused);
        if (start < data.Now - Year || end > data.Now + Year || end <= start) throw new Refusal(Refused);
        var md5 = players[player].Md5;
        var groupStart = StartsNow(category, start) ? data.Now : start;
        var race = Find(md5, category, start, end, level) ?? CreateGroup(category, groupStart, end, level);
        if (data.Do($"INSERT OR IGNORE INTO racer (race, md5, data) VALUES ({race}, {md5}, {Profile.Empty})") > 0)
            data.Do(
                $"""
                DELETE FROM racer
                WHERE race = {race} AND md5 = (SELECT md5 FROM racer WHERE race = {race} AND goal > 0 ORDER BY goal LIMIT 1)
                """);
        Save(player, race, fields);
        return Show(race);
    }

    /// <summary>Shows the group to which Join would add the player. Refuses the request if Join would have to create one.</summary>
    public object?[] ShowOpenGroup(string player, int category, long start, long end, int level) =>
        Show(Find(players[player].Md5, category, start, end, level) ?? "");

    /// <summary>
    /// True if a new group starts now, and not at the start of the event. This is so in events that are won by finishing first.
    /// </summary>
    bool StartsNow(int category, long start) => Events[category].Finish.Length > 0 && start < data.Now;

    string? Find(string md5, int category, long start, long end, int level)
    {
        var (first, last) = StartsNow(category, start) ? (Math.Max(start, data.Now - Hour), data.Now) : (start, start);
        return data.One<string>(
            $"""
            SELECT id FROM race JOIN racer ON race = id
            WHERE category = {category} AND begins BETWEEN {first} AND {last} AND ends = {end} AND level = {level}
            AND (md5 = {md5} OR goal > 0)
            AND NOT EXISTS (
                SELECT 1 FROM racer AS other
                WHERE other.race = id AND other.data ->> {Events[category].ScoreField} >= {Events[category].MaxScore(level)})
            ORDER BY md5 = {md5} DESC LIMIT 1
            """);
    }

    string CreateGroup(int category, long start, long end, int level)
    {
        if (end <= start) throw new Refusal(Refused);        // the event is over
        var race = RandomNumberGenerator.GetHexString(16, lowercase: true);
        data.Do($"INSERT INTO race VALUES ({race}, {category}, {start}, {end}, {level})");
        var rivals = data.All(
            $"SELECT md5, data FROM citizen WHERE pace > 0 ORDER BY random() LIMIT {Events[category].Seats}",
            static row => (row.GetString(0), row.GetString(1)));
        foreach (var (place, (md5, fields)) in rivals.Index())
        {
            var pace = Events[category].BestPace / Math.Pow(place + 1, Decline);
            var finalScore = pace * (end - start) / Day * (.9 + .2 * Random.Shared.NextDouble());
            data.Do($"INSERT INTO racer VALUES ({race}, {md5}, {fields}, {Math.Max(1, (int)finalScore)})");
        }
        return race;
    }

    /// <summary>
    /// Saves the player's data and score. A lower score is ignored: it comes from another device, on which the player has won less.
    /// </summary>
    public object?[] Save(string player, string race, string fields)
    {
        var md5 = players[player].Md5;
        var saved = data.One<string>($"SELECT data FROM racer WHERE race = {race} AND md5 = {md5}") ?? throw new Refusal(Refused);
        var changes = Profile.Read(fields);
        var kind = Events[data.One<long>($"SELECT category FROM race WHERE id = {race}")];
        if (!kind.CanLosePoints && Profile.CountIn(changes, kind.ScoreField) < Profile.CountIn(Profile.Read(saved), kind.ScoreField))
        {
            changes.Remove(kind.ScoreField);
            if (kind.TimeField != null) changes.Remove(kind.TimeField);
        }
        data.Do($"UPDATE racer SET data = {Profile.Merge(saved, changes)} WHERE race = {race} AND md5 = {md5}");
        return [Done];
    }

    public object?[] Show(string race)
    {
        var details = data.One($"SELECT category, begins, ends, level FROM race WHERE id = {race}", Read) ?? throw new Refusal(Refused);
        var racers = data.All(
            $"""
            SELECT racer.md5, racer.data, goal, country, player.data FROM racer JOIN player ON player.md5 = racer.md5
            WHERE race = {race} ORDER BY racer.md5
            """,
            row => KeyValuePair.Create(row.GetString(0), DataOf(row)));
        return [Done, race, new OrderedDictionary<string, string>(racers), details.Level];

        static Race Read(SqliteDataReader row) =>
            new(Events[row.GetInt32(0)], row.GetInt64(1), row.GetInt64(2), row.GetInt32(3));

        // goal is the final score of a simulated player; real players have none
        string DataOf(SqliteDataReader row) =>
            row.IsDBNull(2)
                ? UpdateLook(row.GetString(1), row.GetString(4))
                : AddScore(row.GetString(1), row.GetInt32(2), row.GetString(3), details);
    }

    /// <summary>Replaces the name and portrait with which a player has joined the race by the present ones.</summary>
    static string UpdateLook(string racer, string player)
    {
        var (fields, present) = (Profile.Read(racer), Profile.Read(player));
        foreach (var name in (string[])["Name", "PortraitId", "GoldPortrait"])
            if (present[name] is { } value) fields[name] = value.DeepClone();
        return Profile.Write(fields);
    }

    /// <summary>Adds the current score of a simulated player to the player's data.</summary>
    string AddScore(string profile, int finalScore, string country, Race race)
    {
        var fields = Profile.Read(profile);
        var score = ScoreAt(data.Now);
        fields[race.Event.ScoreField] = score;
        if (race.Event.TimeField is { } timeField)
        {
            var time = DateTime.UnixEpoch.AddMilliseconds(FindTimeOfScore());
            fields[timeField] = time.ToString("M/d/yyyy h:mm:ss tt", CultureInfo.InvariantCulture);
        }
        return Profile.Write(fields);

        int ScoreAt(long time) =>
            Math.Min((int)(finalScore * DailyRhythm.Share(country, race.Start, race.End, time)), race.Event.MaxScore(race.Level));

        // finds the time at which the current score was reached
        long FindTimeOfScore()
        {
            var (before, after) = (race.Start, Math.Clamp(data.Now, race.Start, race.End));
            while (after - before > 1000)
            {
                var middle = (before + after) / 2;
                if (ScoreAt(middle) == score) after = middle;
                else before = middle;
            }
            return after;
        }
    }
}
