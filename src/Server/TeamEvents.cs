using System.Text.Json.Nodes;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

/// <summary>
/// The two team events: a battle between all teams from Friday to Monday, and a treasure hunt within each team from Monday to
/// Friday. Members win points with levels. Games report the points of real players; those of simulated players are
/// calculated. Points of members who joined after the event's start don't count for the team.
/// </summary>
sealed class TeamEvents(Database data, Players players)
{
    const int FewestMembers = 10, MaxTeams = 100, MostLevel = 6;

    /// <summary>Points needed for the last chest, by level of the treasure hunt.</summary>
    static readonly int[] PointsForAllChests = [800, 1500, 3000, 5000, 6000, 8000];

    /// <summary>
    /// Adds the event points that a game has sent with the player's data, and removes them from that data. Points for helping are
    /// only removed, because the server counts them itself.
    /// </summary>
    public void TakePoints(Player player, JsonObject fields)
    {
        foreach (var kind in (WeeklyEvent[])[WeeklyEvent.Battle, WeeklyEvent.Treasure, WeeklyEvent.Helping])
        {
            fields.Remove($"{kind.Field}Name", out var name);
            if (!fields.Remove(kind.Field, out var more) || kind == WeeklyEvent.Helping) continue;
            if (more is not JsonValue number || !number.TryGetValue<int>(out var count))
                throw new InvalidDataException($"{kind.Field} is no whole number.");
            Add(player, kind, CountNewPoints(player, kind, $"{name}", count));
        }
    }

    /// <summary>
    /// Returns how many of the reported points are new. A game that got no answer sends its report again under the same name,
    /// including the points won since then. The player may have changed to another account in the meantime.
    /// </summary>
    int CountNewPoints(Player player, WeeklyEvent kind, string name, int count)
    {
        if (name == "") return count;
        var known = data.One<long>($"SELECT max(count) FROM delivery WHERE name = {name} AND field = {kind.Field}");
        data.Do($"INSERT OR REPLACE INTO delivery VALUES ({player.Md5}, {kind.Field}, {name}, {count})");
        return (int)Math.Max(0, count - known);
    }

    /// <summary>
    /// Adds points for the player and, if the player joined the team early enough, for the team. Ignored while the event isn't running.
    /// </summary>
    public void Add(Player player, WeeklyEvent kind, int more)
    {
        var week = kind.At(data.Now);
        if (!week.Runs(data.Now) || more <= 0) return;
        var team = player.Joined <= week.Start || kind == WeeklyEvent.Helping ? player.Team : null;
        data.Do(
            $"""
            INSERT INTO tally VALUES ({week.Key}, {player.Md5}, {team ?? ""}, {more})
            ON CONFLICT DO UPDATE SET count = count + {more}
            """);
    }

    // ---- battle

    public object?[] ShowBattle(string id, string? battle = null)
    {
        var (team, week) = Find(id, WeeklyEvent.Battle, battle);
        return [Done, week.Id, week.End, SecondsLeft(week), FindTeams(week, team), FindMembers(week, team)];
    }

    /// <summary>Returns the player's own team, followed by the best others.</summary>
    List<object?> FindTeams(WeeklyEvent.Week week, string own) => data.All(
        $"""
        SELECT id, name, logo, min(ifnull(points, 0), 2147483647) FROM team LEFT JOIN (
            SELECT team, sum(count) AS points FROM (
                SELECT team, count FROM tally WHERE event = {week.Key}
                UNION ALL
                SELECT team, points(pace, country, team, born, {week.Start}, {week.End}, {week.Kind.Spread})
                    FROM player WHERE pace > 0 AND joined <= {week.Start})
            GROUP BY team) ON team = id
        ORDER BY id = {own} DESC, points DESC LIMIT {MaxTeams}
        """,
        static row => (object?)Profile.Write(new()
        {
            ["teamId"] = row.GetString(0),
            ["name"] = row.GetString(1),
            ["logo"] = row.GetString(2),
            ["contribution"] = row.GetInt32(3),
        }));

    // ---- treasure hunt

    public object?[] ShowTreasure(string id, string? treasure = null)
    {
        var (team, week) = Find(id, WeeklyEvent.Treasure, treasure);
        return [Done, FindMembers(week, team), week.Id, week.End, SecondsLeft(week), FindLevel(week, team), SumOf(week, team)];
    }

    /// <summary>Confirms that the player has taken the prize. Can be repeated.</summary>
    public object?[] Complete(string id, string treasure)
    {
        Find(id, WeeklyEvent.Treasure, treasure);
        return [Done];
    }

    /// <summary>
    /// Returns the difficulty of a team's treasure hunt. It rises by one after a week in which the team opened all chests.
    /// </summary>
    int FindLevel(WeeklyEvent.Week week, string team)
    {
        var known = data.One<long>($"SELECT level FROM treasure WHERE team = {team} AND begins = {week.Start}");
        if (known > 0) return (int)known;
        var level = 1;
        var before = data.All(
            $"SELECT begins, level FROM treasure WHERE team = {team} AND begins < {week.Start} ORDER BY begins DESC LIMIT 1",
            static row => (row.GetInt64(0), row.GetInt32(1)));
        if (before is [var (start, last)])
            level = SumOf(new(WeeklyEvent.Treasure, start), team) >= PointsForAllChests[last - 1] ? Math.Min(last + 1, MostLevel) : last;
        data.Do($"INSERT INTO treasure VALUES ({team}, {week.Start}, {level})");
        return level;
    }

    int SumOf(WeeklyEvent.Week week, string team) => (int)Math.Min(int.MaxValue, data.One<long>(
        $"""
        SELECT (SELECT ifnull(sum(count), 0) FROM tally WHERE event = {week.Key} AND tally.team = {team})
            + (SELECT ifnull(sum(points(pace, country, team, born, {week.Start}, {week.End}, {week.Kind.Spread})), 0)
                FROM player WHERE team = {team} AND pace > 0 AND joined <= {week.Start})
        """));

    // ---- common

    /// <summary>Returns the player's team, and the week with the given id. Without an id it is the current one.</summary>
    (string Team, WeeklyEvent.Week Week) Find(string id, WeeklyEvent kind, string? weekId)
    {
        var team = players[id].Team ?? throw new Refusal(InNoTeam);
        return (team, weekId == null ? kind.At(data.Now) : kind.Find(weekId, data.Now) ?? throw new Refusal(Refused));
    }

    int SecondsLeft(WeeklyEvent.Week week) => (int)Math.Max(0, (week.End - data.Now) / 1000);

    List<object?> FindMembers(WeeklyEvent.Week week, string team) => data.All(
        $"""
        SELECT md5, joined > {week.Start}, data,
            iif(pace = 0,
                (SELECT min(ifnull(sum(count), 0), 2147483647) FROM tally WHERE event = {week.Key} AND tally.md5 = citizen.md5),
                points(pace, country, team, born, {week.Start}, {week.End}, {week.Kind.Spread}))
        FROM citizen WHERE team = {team} ORDER BY joined
        """,
        row =>
        {
            var fields = Profile.Read(row.GetString(2));
            fields[week.Kind.Field] = row.GetInt32(3);
            return (object?)new object?[] { row.GetString(0), row.GetBoolean(1), Profile.Write(fields) };
        });

    public object?[] ShowFlags(string id)
    {
        var player = players[id];
        if (player.Team == null) throw new Refusal(HasNoTeam);
        var (battle, treasure) = (WeeklyEvent.Battle.At(data.Now), WeeklyEvent.Treasure.At(data.Now));
        var hasTooFewMembers = data.One<long>($"SELECT count(*) FROM player WHERE team = {player.Team}") < FewestMembers;
        return
        [
            Done,
            new object?[]
            {
                battle.Runs(data.Now), hasTooFewMembers, player.Joined > battle.Start,
                treasure.Runs(data.Now), player.Joined > treasure.Start,
            },
        ];
    }
}
