namespace Cubegrove.Server;

/// <summary>
/// Who lives on the server: they fill its rankings and teams. Each has a pace at which the levels go by, and the database tells where they are now.
/// What they do for others they have done as soon as somebody looks. So nothing has to run while nobody plays.
/// </summary>
sealed class People(Database data, Players players, Board board)
{
    const int Count = 150, MostLevels = 900, Portraits = 9;
    const double SlowestPace = .3, FastestPace = 4;
    const long LifeAfter = 10 * 60_000, NextRequestAfter = 3 * 60 * 60_000;

    static readonly string[] Countries = ["US", "DE", "FR", "GB", "JP", "BR"];
    static readonly string[] Beginnings = ["An", "Be", "Co", "Da", "El", "Fi", "Ga", "Ha", "Io", "Ju", "Ka", "Li", "Ma", "No", "Ol", "Pe", "Ro", "Sa", "Ti", "Vi"];
    static readonly string[] Ends = ["bo", "da", "dric", "fie", "ka", "la", "lin", "mi", "na", "nny", "ra", "ris", "ta", "tte", "vi", "xi"];

    /// <summary>The first one is full.</summary>
    static readonly (string Name, int Members)[] Teams =
        [("Tall Oaks", TeamList.Seats), ("Pebbles", 20), ("Night Owls", 14), ("Cube Bakery", 12), ("Windmill", 10), ("Clover Club", 9), ("Rocket Row", 7), ("Slow Snails", 5)];

    /// <summary>When the server begins.</summary>
    public void MoveIn()
    {
        if (data.One<long>($"SELECT count(*) FROM player WHERE pace > 0") > 0) return;
        var ids = Enumerable.Range(0, Count).Select(_ => players.Add(Pick(Countries), Introduce(Random.Shared.Next(MostLevels)), double.Lerp(SlowestPace, FastestPace, Random.Shared.NextDouble()))).ToArray();
        var next = 0;
        foreach (var (name, members) in Teams)
        {
            data.Do($"INSERT INTO team (id, logo, name, description, status, minLevel, leader) VALUES ({name}, {$"{next % 10}"}, {name}, '', {TeamList.Open}, 0, {players[ids[next]].Md5})");
            foreach (var id in ids[next..(next += members)]) data.Do($"UPDATE player SET team = {name}, joined = {data.Now} WHERE id = {id}");
        }
    }

    /// <summary>What somebody tells who has just come.</summary>
    public static string Introduce(int level = 0) => Profile.Write(new()
    {
        ["PortraitId"] = Random.Shared.Next(Portraits), ["Name"] = Pick(Beginnings) + Pick(Ends), ["CurLevel"] = level,
    });

    static string Pick(string[] from) => from[Random.Shared.Next(from.Length)];

    /// <summary>Before a player looks: the mates from here have given the lives that were asked for, one after the other, and may want some themselves.</summary>
    public object?[] GoOn(string id, Func<string, object?[]> then)
    {
        var team = players[id].Team;
        var mates = data.All($"SELECT id FROM player WHERE team = {team} AND pace > 0 ORDER BY id", static row => row.GetString(0));
        if (mates.Count > 0)
        {
            foreach (var (request, time, given) in data.All(
                $"SELECT message.id, time, json_array_length(content, '$.curProgress') FROM message JOIN player ON md5 = sender WHERE message.team = {team} AND category = {(int)MessageKind.Help} AND pace = 0",
                static row => (row.GetInt64(0), row.GetInt64(1), row.GetInt32(2))))
                for (var next = given; next < Board.LivesEach && next < mates.Count && data.Now > time + (next + 1) * LifeAfter; next++) board.GiveLife(mates[next], $"{request}");

            if (data.Now > NextRequestAfter + data.One<long>($"SELECT max(time) FROM message JOIN player ON md5 = sender WHERE message.team = {team} AND category = {(int)MessageKind.Help} AND pace > 0"))
                board.AskForLives(mates[Random.Shared.Next(mates.Count)]);
        }
        return then(id);
    }
}
