using System.Text;
using System.Text.Json.Nodes;
using System.Security.Cryptography;
namespace Cubegrove.Server;

/// <summary>
/// Simulates what the simulated members of a team do: they join, greet, chat, ask for lives and give them. When a player opens
/// the team, the time since the last visit is simulated in steps of ten minutes.
/// </summary>
sealed class TeamSimulation(Database data, Players players, SimulatedPlayers simulatedPlayers, MessageBoard board, TeamList teams)
{
    const long Step = 10 * 60_000, LongestTime = 24 * 60 * 60_000;
    /// <summary>
    /// Simulated players join a real player's team quickly up to the first size, with which it can take part in battles, and then
    /// slowly up to the second one.
    /// </summary>
    const int QuickSize = 12, FullSize = 26;
    /// <summary>If a country has fewer simulated players without a team, another one is created.</summary>
    const int FewestFree = 10;
    /// <summary>Number of chat lines after which a line can be written again.</summary>
    const int LinesUntilRepeated = 14;

    sealed record Mate(string Id, string Md5, string Country, bool IsSimulated, int Level);
    sealed record Request(long Id, string Sender, bool IsFromPlayer, JsonArray Helpers);

    /// <summary>Simulates the time since the last call for this team, but not more than a day.</summary>
    public void CatchUp(string? team)
    {
        if (team == null) return;
        // After the clock was set back, the team starts again at the present time. Otherwise the members would do nothing for as long as
        // the clock was ahead, and those who joined then could not take part in events.
        var time = data.One<long>($"SELECT told FROM team WHERE id = {team}");
        if (time > data.Now)
        {
            data.Do($"UPDATE team SET told = {data.Now} WHERE id = {team}");
            data.Do($"UPDATE player SET joined = {data.Now} WHERE team = {team} AND joined > {data.Now}");
        }
        if (time + Step > data.Now) return;
        for (time = Math.Max(time, data.Now - LongestTime); time + Step <= data.Now;) SimulateStep(team, time += Step);
        data.Do($"UPDATE team SET told = {time} WHERE id = {team}");
    }

    void SimulateStep(string team, long time)
    {
        // the same random numbers for the same step, no matter when somebody opens the team
        var dice = new Random(BitConverter.ToInt32(MD5.HashData(Encoding.UTF8.GetBytes($"{team} {time}"))));
        time -= dice.NextInt64(Step / 2);                    // otherwise all messages would be written at full ten minutes
        var mates = data.All(
            $"SELECT id, md5, country, pace > 0, level FROM citizen WHERE team = {team} ORDER BY joined",
            static row => new Mate(row.GetString(0), row.GetString(1), row.GetString(2), row.GetBoolean(3), row.GetInt32(4)));
        var canGrow = mates.Exists(static mate => !mate.IsSimulated) && mates.Count < FullSize;
        if (canGrow && dice.NextDouble() < (mates.Count < QuickSize ? .6 : .05)) AddMember(team, mates[0].Country, time);

        Mate[] awake = [.. mates.Where(mate => mate.IsSimulated && dice.NextDouble() < DailyRhythm.ChanceToBeAwake(mate.Country, time))];
        if (awake.Length == 0) return;
        dice.Shuffle(awake);
        GiveLives(team, awake, time, dice);
        if (dice.NextDouble() < .04) board.WriteLifeRequest(players[awake[^1].Id], time);
        Talk(team, awake[0], time, dice);
    }

    /// <summary>
    /// Lets a simulated player join who has no team and fulfils the conditions of this one. Does nothing if there is none.
    /// </summary>
    void AddMember(string team, string country, long time)
    {
        var free = data.All(
            $"SELECT id, level FROM citizen WHERE team IS NULL AND pace > 0 AND country = {country} ORDER BY md5",
            static row => (Id: row.GetString(0), Level: row.GetInt64(1)));
        if (free.Count < FewestFree) simulatedPlayers.Add(country);
        if (data.One<long?>($"SELECT minLevel FROM team WHERE id = {team} AND status = {TeamList.Open}") is { } minLevel
            && free.Find(player => player.Level >= minLevel) is { Id: { } id }) teams.Enter(id, team, time);
    }

    /// <summary>
    /// Answers requests for lives: those of real players at once, those of simulated players slowly, so that real players
    /// can help, too.
    /// </summary>
    void GiveLives(string team, Mate[] awake, long time, Random dice)
    {
        var requests = data.All(
            $"""
            SELECT message.id, sender, pace = 0, content ->> 'curProgress' FROM message JOIN player ON md5 = sender
            WHERE message.team = {team} AND category = {(int)MessageKind.Help}
            """,
            static row => new Request(row.GetInt64(0), row.GetString(1), row.GetBoolean(2), JsonNode.Parse(row.GetString(3))!.AsArray()));
        foreach (var request in requests)
        {
            if (request.Helpers.Count >= MessageBoard.LivesPerRequest || !request.IsFromPlayer && dice.NextDouble() >= .15) continue;
            if (Array.Find(awake, mate => CanHelp(mate, request)) is { } helper) board.GiveLife(helper.Id, $"{request.Id}");
        }
    }

    static bool CanHelp(Mate mate, Request request) =>
        mate.Md5 != request.Sender && !request.Helpers.Any(helper => $"{helper}" == mate.Md5);

    /// <summary>
    /// Lets a member write in the chat: greetings for new members, answers to real players, and now and then something else.
    /// </summary>
    void Talk(string team, Mate speaker, long time, Random dice)
    {
        var last = data.One(
            $"""
            SELECT category, pace = 0, time, sender FROM message JOIN player ON md5 = sender
            WHERE message.team = {team} ORDER BY message.id DESC LIMIT 1
            """,
            static row => new
            {
                Kind = (MessageKind)row.GetInt32(0), IsFromPlayer = row.GetBoolean(1), Time = row.GetInt64(2), Sender = row.GetString(3),
            });
        var isFresh = last != null && last.Time > time - 2 * Step;
        var hour = DailyRhythm.HourAtHome(speaker.Country, time);
        var occasion = (last?.Kind, isFresh) switch
        {
            (MessageKind.Join, true) when dice.NextDouble() < .5 => last!.Sender == speaker.Md5 ? "hello" : "welcome",
            (MessageKind.Chat, true) when last!.IsFromPlayer && dice.NextDouble() < .6 => "reply",
            _ when dice.NextDouble() > .04 || last?.Sender == speaker.Md5 => null,
            _ => (hour, dice.Next(3)) switch { (< 10, 0) => "morning", (12 or 13, 0) => "noon", (>= 22, 0) => "night", _ => "any" },
        };
        if (occasion != null && PickLine(occasion, speaker, team, dice) is { } line) board.WriteChat(players[speaker.Id], line, time);
    }

    /// <summary>Chooses a chat line that nobody has written lately, also not about another level; null if there is none.</summary>
    string? PickLine(string occasion, Mate speaker, string team, Random dice)
    {
        var phrases = Phrases.Find(occasion, Country.Of(speaker.Country).Language);
        string[] lines = [.. phrases.Select(line => line.Replace("{0}", $"{Math.Min(speaker.Level + 1, Profile.Levels)}"))];
        var said = data.All(
            $"""
            SELECT content ->> 'chatContent' FROM message WHERE team = {team} AND category = {(int)MessageKind.Chat}
            ORDER BY id DESC LIMIT {LinesUntilRepeated}
            """,
            static row => WithoutNumbers(row.GetString(0)));
        dice.Shuffle(lines);
        return lines.FirstOrDefault(line => !said.Contains(WithoutNumbers(line)));

        static string WithoutNumbers(string line) => string.Concat(line.Where(static letter => !char.IsAsciiDigit(letter)));
    }
}
