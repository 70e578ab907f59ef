namespace Cubegrove.Server;

/// <summary>
/// Who lives on the server: they fill its rankings, races and teams. Each has a pace at which the levels go by, and the database tells where they are now.
/// </summary>
sealed class People(Database data, Players players)
{
    const int Alone = 3, Portraits = 9, Newcomers = 25;
    const double SlowestPace = .4, FastestPace = 9;
    const long Day = 24 * 3_600_000L;

    /// <summary>How large their teams are. The first one is full.</summary>
    static readonly int[] Sizes = [TeamList.Seats, 14, 23, 12, 31, 17, 9, 38, 20, 27, 11];

    /// <summary>When the server begins, they have long been there.</summary>
    public void MoveIn()
    {
        if (data.One<long>($"SELECT count(*) FROM player WHERE pace > 0") > 0) return;
        foreach (var (number, (team, country)) in Country.All.SelectMany(static country => country.Teams.Select(team => (team, country.Code))).Index())
        {
            string[] members = [.. Enumerable.Range(0, Sizes[number % Sizes.Length]).Select(_ => Add(country))];
            foreach (var id in members) data.Do($"UPDATE player SET team = {team}, joined = born + abs(random()) % ({data.Now - Day * 7} - born) WHERE id = {id}");
            data.Do($"INSERT INTO team VALUES ({team}, {$"{number * 23 % TeamList.Logos}"}, {team}, '', {TeamList.Open}, 0, (SELECT md5 FROM player WHERE team = {team} ORDER BY joined LIMIT 1), {data.Now - Day})");
            for (var i = 0; i < Alone; i++) Add(country);
        }
    }

    /// <summary>Nobody comes into an empty country.</summary>
    public void Settle(string country)
    {
        if (country != "" && data.One<long>($"SELECT count(*) FROM player WHERE country = {country} AND pace > 0") == 0)
            for (var i = 0; i < Newcomers; i++) Add(country);
    }

    /// <summary>Somebody who has played for some weeks or months. Most do that slowly.</summary>
    public string Add(string country)
    {
        var id = players.Add(country, Introduce(Country.Of(country)), double.Lerp(SlowestPace, FastestPace, Math.Pow(Random.Shared.NextDouble(), 2)));
        data.Do($"UPDATE player SET born = {data.Now - Random.Shared.NextInt64(Day * 20, Day * 240)} WHERE id = {id}");
        return id;
    }

    /// <summary>Some have the season's golden frame, and some never thought of a name.</summary>
    static string Introduce(Country country)
    {
        var name = country.Names[Random.Shared.Next(country.Names.Length)];
        return Profile.Write(new()
        {
            ["PortraitId"] = Random.Shared.Next(Portraits),
            ["Name"] = Random.Shared.Next(10) switch
            {
                0 => $"Player_{Random.Shared.GetString("0123456789abcdefghijklmnopqrstuvwxyz", 4)}",
                1 when name.Length < 10 => $"{name}{Random.Shared.Next(60, 100)}",
                2 => name.ToLowerInvariant(),
                3 when name.Length < 10 => $"{name} {Random.Shared.GetString("ABCDEFGHKLMNPRSTW", 1)}",
                _ => name,
            },
            ["GoldPortrait"] = Random.Shared.Next(6) == 0 ? "1/1/2100 12:00:00 AM" : "",
        });
    }
}
