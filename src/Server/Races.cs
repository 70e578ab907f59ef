using System.Globalization;
using System.Security.Cryptography;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

/// <summary>
/// Groups of players who play an event against each other. Every seat that no player has taken is held by a rival, whose score
/// grows from the event's start to its end: it is worked out whenever somebody looks.
/// </summary>
sealed class Races(Database data, Players players)
{
    /// <param name="Best">What the best of the rivals reach.</param>
    /// <param name="Score">How players call it.</param>
    /// <param name="Moment">How they call the time of the last point, if that counts.</param>
    sealed record Event(int Seats, int Best, string Score, string? Moment = null);

    /// <summary>By their category: cup race, sky race, space mission, clearance.</summary>
    static readonly Event[] Events = [new(50, 40, "CupCount"), new(5, 15, "SkyRaceCnt", "SkyRaceTime"), new(5, 15, "SpaceMissionCnt", "SpaceMissionTime"), new(50, 60, "RoundCompCnt")];

    sealed record Race(Event Event, long Start, long End, int Level);

    const long Year = 365L * 24 * 60 * 60 * 1000;

    /// <summary>Who has joined already is led back there. Else it is a group where a rival is left, and the slowest one makes room.</summary>
    public object?[] Join(string id, int category, long start, long end, int level, string fields)
    {
        if (category < 0 || category >= Events.Length || start < data.Now - Year || end > data.Now + Year || end <= start) throw new Refusal(Refused);
        var md5 = players[id].Md5;
        var race = data.One<string>(
            $"""
            SELECT id FROM race JOIN racer ON race = id WHERE category = {category} AND begins = {start} AND ends = {end} AND level = {level} AND (md5 = {md5} OR goal > 0)
            ORDER BY md5 = {md5} DESC LIMIT 1
            """) ?? Begin(category, start, end, level);
        if (data.Do($"INSERT OR IGNORE INTO racer (race, md5, data) VALUES ({race}, {md5}, {Profile.Empty})") > 0)
            data.Do($"DELETE FROM racer WHERE race = {race} AND md5 = (SELECT md5 FROM racer WHERE race = {race} AND goal > 0 ORDER BY goal LIMIT 1)");
        Save(id, race, fields);
        return Show(race);
    }

    string Begin(int category, long start, long end, int level)
    {
        var race = RandomNumberGenerator.GetHexString(16, lowercase: true);
        data.Do($"INSERT INTO race VALUES ({race}, {category}, {start}, {end}, {level})");
        var seats = Events[category].Seats;
        for (var seat = 1; seat <= seats; seat++)
            data.Do($"INSERT INTO racer VALUES ({race}, {RandomNumberGenerator.GetHexString(32, lowercase: true)}, {People.Introduce()}, {Math.Max(1, Events[category].Best * seat / seats)})");
        return race;
    }

    public object?[] Save(string id, string race, string fields)
    {
        var md5 = players[id].Md5;
        var saved = data.One<string>($"SELECT data FROM racer WHERE race = {race} AND md5 = {md5}") ?? throw new Refusal(Refused);
        data.Do($"UPDATE racer SET data = {Profile.Merge(saved, fields)} WHERE race = {race} AND md5 = {md5}");
        return [Done];
    }

    public object?[] Show(string id)
    {
        var race = data.One($"SELECT category, begins, ends, level FROM race WHERE id = {id}", static row => new Race(Events[row.GetInt32(0)], row.GetInt64(1), row.GetInt64(2), row.GetInt32(3))) ?? throw new Refusal(Refused);
        var racers = data.All($"SELECT md5, data, goal FROM racer WHERE race = {id}", row => KeyValuePair.Create(row.GetString(0), row.IsDBNull(2) ? row.GetString(1) : Run(row.GetString(1), row.GetInt32(2), race)));
        return [Done, id, new OrderedDictionary<string, string>(racers), race.Level];
    }

    /// <summary>What a rival tells now.</summary>
    string Run(string told, int goal, Race race)
    {
        var length = race.End - race.Start;
        var score = (int)Math.Clamp((data.Now - race.Start) * goal / length, 0, goal);
        var fields = Profile.Read(told);
        fields[race.Event.Score] = score;
        if (race.Event.Moment is { } moment) fields[moment] = DateTime.UnixEpoch.AddMilliseconds(race.Start + length * score / goal).ToString("M/d/yyyy h:mm:ss tt", CultureInfo.InvariantCulture);
        return Profile.Write(fields);
    }
}
