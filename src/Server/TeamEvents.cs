using System.Text.Json.Nodes;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

/// <summary>
/// The team events: battles between teams from Friday to Monday, and a treasure hunt within each team from Monday to
/// Friday. Members win points with levels: games report those of real players, and those of simulated players are
/// calculated. Players who join a team after the start don't count for it.
/// </summary>
sealed class TeamEvents(Database data, Players players)
{
    const int FewestMembers = 10, Shown = 100, MostLevel = 6;

    /// <summary>Points needed for the last chest, by level of the treasure hunt.</summary>
    static readonly int[] PointsForAllChests = [800, 1500, 3000, 5000, 6000, 8000];

    /// <summary>Removes the event points from a player's data and counts them.</summary>
    public void Take(Player player, JsonObject told)
    {
        foreach (var what in (Occasion[])[Occasion.Battle, Occasion.Treasure, Occasion.Helping])
        {
            told.Remove($"{what.Field}Name", out var name);
            if (!told.Remove(what.Field, out var more) || what == Occasion.Helping) continue;
            if (more is not JsonValue number || !number.TryGetValue<int>(out var count))
                throw new InvalidDataException($"{what.Field} is no whole number.");
            Add(player, what, FindNew(player, what, $"{name}", count));
        }
    }

    /// <summary>
    /// Returns the number of points that are new. A game that got no answer sends its report again under the same name,
    /// with the points won meanwhile added.
    /// </summary>
    int FindNew(Player player, Occasion what, string name, int count)
    {
        if (name == "") return count;
        var known = data.One<long>($"SELECT count FROM delivery WHERE md5 = {player.Md5} AND field = {what.Field} AND name = {name}");
        data.Do($"INSERT OR REPLACE INTO delivery VALUES ({player.Md5}, {what.Field}, {name}, {count})");
        return (int)Math.Max(0, count - known);
    }

    public void Add(Player player, Occasion what, int more)
    {
        var held = what.At(data.Now);
        if (!held.Runs(data.Now) || more <= 0) return;
        var team = player.Joined <= held.Start || what == Occasion.Helping ? player.Team : null;
        data.Do(
            $"""
            INSERT INTO tally VALUES ({held.Key}, {player.Md5}, {team ?? ""}, {more})
            ON CONFLICT DO UPDATE SET count = min(count + {(long)more}, 2147483647)
            """);
    }

    // ---- battle

    public object?[] ShowBattle(string id, string? battle = null)
    {
        var (team, held) = Find(id, Occasion.Battle, battle);
        return [Done, held.Id, held.End, SecondsLeft(held), FindTeams(held, team), FindMembers(held, team)];
    }

    /// <summary>Returns the best teams, with the player's own team first.</summary>
    List<object?> FindTeams(Occasion.Held held, string own) => data.All(
        $"""
        SELECT id, name, logo, min(ifnull(points, 0), 2147483647) FROM team LEFT JOIN (
            SELECT team, sum(count) AS points FROM (
                SELECT team, count FROM tally WHERE event = {held.Key}
                UNION ALL
                SELECT team, points(pace, country, born, {held.Start}, {held.End}) FROM player WHERE pace > 0 AND joined <= {held.Start})
            GROUP BY team) ON team = id
        ORDER BY id = {own} DESC, points DESC LIMIT {Shown}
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
        var (team, held) = Find(id, Occasion.Treasure, treasure);
        return [Done, FindMembers(held, team), held.Id, held.End, SecondsLeft(held), FindLevel(held, team), SumOf(held, team)];
    }

    /// <summary>Confirms that the player has taken the prize. Can be repeated.</summary>
    public object?[] Complete(string id, string treasure)
    {
        Find(id, Occasion.Treasure, treasure);
        return [Done];
    }

    /// <summary>
    /// Returns the difficulty of a team's treasure hunt. It rises by one after a week in which the team opened all chests.
    /// </summary>
    int FindLevel(Occasion.Held held, string team)
    {
        var known = data.One<long>($"SELECT level FROM treasure WHERE team = {team} AND begins = {held.Start}");
        if (known > 0) return (int)known;
        var level = 1;
        var before = data.All(
            $"SELECT begins, level FROM treasure WHERE team = {team} AND begins < {held.Start} ORDER BY begins DESC LIMIT 1",
            static row => (row.GetInt64(0), row.GetInt32(1)));
        if (before is [var (start, last)])
            level = SumOf(new(Occasion.Treasure, start), team) >= PointsForAllChests[last - 1] ? Math.Min(last + 1, MostLevel) : last;
        data.Do($"INSERT INTO treasure VALUES ({team}, {held.Start}, {level})");
        return level;
    }

    int SumOf(Occasion.Held held, string team) => (int)Math.Min(int.MaxValue, data.One<long>(
        $"""
        SELECT (SELECT ifnull(sum(count), 0) FROM tally WHERE event = {held.Key} AND tally.team = {team})
            + (SELECT ifnull(sum(points(pace, country, born, {held.Start}, {held.End})), 0)
                FROM player WHERE team = {team} AND pace > 0 AND joined <= {held.Start})
        """));

    // ---- common

    /// <summary>Returns the player's team, and the event with an id, or the current one without an id.</summary>
    (string Team, Occasion.Held Held) Find(string id, Occasion what, string? held)
    {
        var team = players[id].Team ?? throw new Refusal(InNoTeam);
        return (team, held == null ? what.At(data.Now) : what.Find(held, data.Now) ?? throw new Refusal(Refused));
    }

    int SecondsLeft(Occasion.Held held) => (int)Math.Max(0, (held.End - data.Now) / 1000);

    List<object?> FindMembers(Occasion.Held held, string team) => data.All(
        $"""
        SELECT md5, joined > {held.Start}, data,
            iif(pace = 0,
                (SELECT ifnull(sum(count), 0) FROM tally WHERE event = {held.Key} AND tally.md5 = citizen.md5),
                points(pace, country, born, {held.Start}, {held.End}))
        FROM citizen WHERE team = {team} ORDER BY joined
        """,
        row =>
        {
            var fields = Profile.Read(row.GetString(2));
            fields[held.What.Field] = row.GetInt32(3);
            return (object?)new object?[] { row.GetString(0), row.GetBoolean(1), Profile.Write(fields) };
        });

    public object?[] ShowFlags(string id)
    {
        var player = players[id];
        if (player.Team == null) throw new Refusal(HasNoTeam);
        var (battle, treasure) = (Occasion.Battle.At(data.Now), Occasion.Treasure.At(data.Now));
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
