namespace Cubegrove.Server;

/// <summary>
/// Creates the simulated players, who fill the server's rankings, races and teams. Each wins a fixed number of levels per day,
/// the pace. The database calculates the current level from it.
/// </summary>
sealed class SimulatedPlayers(Database data, Players players)
{
    /// <summary>For each team, this number of further players is created who are in no team.</summary>
    const int WithoutTeamPerTeam = 3;
    const int PlayersOfNewCountry = 25, Portraits = 9;
    const double SlowestPace = .4, FastestPace = 9;
    const long Day = 24 * 3_600_000L;

    /// <summary>Numbers of members of the teams. Repeated if there are more teams; the first one is full.</summary>
    static readonly int[] TeamSizes = [TeamList.Seats, 14, 23, 12, 31, 17, 9, 38, 20, 27, 11];

    /// <summary>Fills a new database with simulated players and their teams. They seem to have played for some time already.</summary>
    public void CreateAll()
    {
        if (data.One<long>($"SELECT count(*) FROM player WHERE pace > 0") > 0) return;
        var teams = Country.All.SelectMany(static country => country.Teams.Select(team => (team, country)));
        foreach (var (number, (name, country)) in teams.Index())
        {
            for (var seat = 0; seat < TeamSizes[number % TeamSizes.Length]; seat++)
                data.Do(
                    $"""
                    UPDATE player SET team = {name}, joined = born + abs(random()) % ({data.Now - Day * 7} - born)
                    WHERE id = {Add(country.Code)}
                    """);
            var mottos = Phrases.Find("motto", country.Language);
            var (logo, minLevel) = ($"{number * 23 % TeamList.Logos}", number % 4 == 3 ? 100 : 0);
            data.Do(
                $"""
                INSERT INTO team VALUES ({name}, {logo}, {name}, {mottos[number % mottos.Length]}, {TeamList.Open}, {minLevel},
                    (SELECT md5 FROM player WHERE team = {name} ORDER BY joined LIMIT 1), {data.Now - Day})
                """);
            for (var i = 0; i < WithoutTeamPerTeam; i++) Add(country.Code);
        }
    }

    /// <summary>Creates simulated players for a country that has none, so that its first real player finds some.</summary>
    public void CreateFor(string country)
    {
        if (data.One<long>($"SELECT count(*) FROM player WHERE country = {country} AND pace > 0") > 0) return;
        for (var i = 0; i < PlayersOfNewCountry; i++) Add(country);
    }

    /// <summary>Adds a simulated player who started some weeks or months ago. Most have a slow pace. Returns the id.</summary>
    public string Add(string country)
    {
        var number = (int)data.One<long>($"SELECT count(*) FROM player WHERE country = {country} AND pace > 0");
        var profile = CreateProfile(Country.Of(country).Names, number);
        var pace = double.Lerp(SlowestPace, FastestPace, Math.Pow(Random.Shared.NextDouble(), 2));
        var id = players.Add(country, profile, pace);
        data.Do($"UPDATE player SET born = {data.Now - Random.Shared.NextInt64(Day * 20, Day * 240)} WHERE id = {id}");
        return id;
    }

    /// <summary>
    /// Creates the profile of a simulated player. When all names of the country are in use, they are repeated with an added
    /// letter or number. Some players have a default name, and some a golden portrait.
    /// </summary>
    static string CreateProfile(string[] names, int number)
    {
        var (round, index) = Math.DivRem(number, names.Length);
        return Profile.Write(new()
        {
            ["PortraitId"] = Random.Shared.Next(Portraits),
            ["Name"] = (round, number % 8) switch
            {
                (_, 5) => $"Player_{Random.Shared.GetString("0123456789abcdefghijklmnopqrstuvwxyz", 4)}",
                (0, 2) => names[index].ToLowerInvariant(),
                (0, _) => names[index],
                (_, 1 or 4 or 6) => $"{names[index]} {Random.Shared.GetString("ABCDEFGHKLMNPRSTW", 1)}",
                (_, 2 or 7) => $"{names[index].ToLowerInvariant()}{Random.Shared.Next(10)}",
                _ => $"{names[index]}{Random.Shared.Next(60, 100)}",
            },
            ["GoldPortrait"] = Random.Shared.Next(6) == 0 ? "1/1/2100 12:00:00 AM" : "",
        });
    }
}
