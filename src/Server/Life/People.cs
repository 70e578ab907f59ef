namespace Cubegrove.Server;

/// <summary>
/// The simulated players of the server, who fill its rankings, races and teams. Each wins a fixed number of levels per day
/// (the pace), from which the database calculates the current level.
/// </summary>
sealed class People(Database data, Players players)
{
    const int WithoutTeam = 3, Portraits = 9, Newcomers = 25;
    const double SlowestPace = .4, FastestPace = 9;
    const long Day = 24 * 3_600_000L;

    /// <summary>Number of members in their teams, used in turn. The first team is full.</summary>
    static readonly int[] Sizes = [TeamList.Seats, 14, 23, 12, 31, 17, 9, 38, 20, 27, 11];

    /// <summary>Creates the simulated players and their teams when the database is new, with dates in the past.</summary>
    public void CreateAll()
    {
        if (data.One<long>($"SELECT count(*) FROM player WHERE pace > 0") > 0) return;
        var teams = Country.All.SelectMany(static country => country.Teams.Select(team => (team, country)));
        foreach (var (number, (name, country)) in teams.Index())
        {
            for (var seat = 0; seat < Sizes[number % Sizes.Length]; seat++)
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
            for (var i = 0; i < WithoutTeam; i++) Add(country.Code);
        }
    }

    /// <summary>Creates simulated players for a country that has none, before a player from there arrives.</summary>
    public void CreateFor(string country)
    {
        if (data.One<long>($"SELECT count(*) FROM player WHERE country = {country} AND pace > 0") > 0) return;
        for (var i = 0; i < Newcomers; i++) Add(country);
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
    /// Creates the profile of a simulated player. Names that are already in use get an addition; some players keep a
    /// default name, and some have a golden portrait.
    /// </summary>
    static string CreateProfile(string[] names, int number)
    {
        var (round, at) = Math.DivRem(number, names.Length);
        return Profile.Write(new()
        {
            ["PortraitId"] = Random.Shared.Next(Portraits),
            ["Name"] = (round, number % 8) switch
            {
                (_, 5) => $"Player_{Random.Shared.GetString("0123456789abcdefghijklmnopqrstuvwxyz", 4)}",
                (0, 2) => names[at].ToLowerInvariant(),
                (0, _) => names[at],
                (_, 1 or 4 or 6) => $"{names[at]} {Random.Shared.GetString("ABCDEFGHKLMNPRSTW", 1)}",
                (_, 2 or 7) => $"{names[at].ToLowerInvariant()}{Random.Shared.Next(10)}",
                _ => $"{names[at]}{Random.Shared.Next(60, 100)}",
            },
            ["GoldPortrait"] = Random.Shared.Next(6) == 0 ? "1/1/2100 12:00:00 AM" : "",
        });
    }
}
