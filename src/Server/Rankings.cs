namespace Cubegrove.Server;

/// <summary>Rankings of players and teams, of the world and of each country. They are updated at most every ten seconds.</summary>
sealed class Rankings(Database data)
{
    const int Rows = 100, Seconds = 10;
    const int Global = 1, Local = 2, Teams = 4, LocalTeams = 5;

    readonly Dictionary<(int Category, string Country), (long Time, object?[] Rows)> lists = [];

    /// <summary>Returns the seconds after which the rankings can change, and the requested rankings by category.</summary>
    public object?[] Find(Player player, IEnumerable<int> categories)
    {
        var known = categories.Intersect([Global, Local, Teams, LocalTeams]);
        return [Seconds, known.ToDictionary(static category => category, category => Find(category, player.Country))];
    }

    /// <summary>Returns the three best players of the world by their places. Games expect a list of players for each place.</summary>
    public Dictionary<int, object?> FindFame() =>
        Find(Global, "").Cast<object?[]>().Take(3).Index().ToDictionary(
            static row => row.Index + 1,
            static row => (object?)new object?[] { new Dictionary<string, string> { [$"{row.Item[0]}"] = $"{row.Item[3]}" } });

    object?[] Find(int category, string country)
    {
        var where = category is Local or LocalTeams ? country : "";
        if (lists.TryGetValue((category, where), out var list) && data.Now - list.Time is >= 0 and < Seconds * 1000) return list.Rows;
        object?[] rows = [.. category is Global or Local ? FindPlayers(where) : FindTeams(where)];
        lists[(category, where)] = (data.Now, rows);
        return rows;
    }

    /// <summary>
    /// Ranks players by level, and by the crowns of the clearance event among those who have won all levels. Simulated players have no
    /// crowns, so they come after real ones at the same level. After a year or two, more than a hundred of them have won all levels.
    /// </summary>
    List<object?[]> FindPlayers(string country) => data.All(
        $"""
        SELECT md5, name, team.id, data FROM citizen LEFT JOIN team ON team.id = team
        WHERE data <> {Profile.Empty} AND ({country} = '' OR country = {country}) AND citizen.id NOT IN (SELECT player FROM deserted)
        ORDER BY level DESC, data ->> 'RoundCompCnt' DESC LIMIT {Rows}
        """,
        static row => new object?[] { row.GetString(0), row[1] as string ?? "", row[2] as string ?? "", row.GetString(3) });

    /// <summary>Ranks teams by the sum of their members' levels. A team belongs to the country of its leader.</summary>
    List<object?[]> FindTeams(string country) => data.All(
        $"""
        SELECT team.id, name, logo, count(*), sum(level) FROM team JOIN citizen ON team = team.id
        WHERE {country} = '' OR {country} = (SELECT country FROM player WHERE md5 = leader)
        GROUP BY team.id ORDER BY sum(level) DESC LIMIT {Rows}
        """,
        static row => new object?[]
        {
            row.GetString(0), row.GetString(1), row.GetString(2), row.GetInt32(3), TeamList.Seats, row.GetInt32(4),
        });
}
