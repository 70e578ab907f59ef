using System.Text.Json;
using Cubegrove.BackendSdk;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

/// <summary>The game's server. It answers requests given as bytes, no matter how they are transported.</summary>
public sealed partial class GameServer : IDisposable
{
    /// <summary>Maximum length of a request, which is enough for all data of a player.</summary>
    const int LongestRequest = 64 << 10;

    readonly Database data;
    readonly Players players;
    readonly SimulatedPlayers simulatedPlayers;
    readonly Races races;
    readonly Rankings rankings;
    readonly Mailbox mailbox;
    readonly TeamEvents events;
    readonly MessageBoard board;
    readonly TeamList teams;
    readonly TeamSimulation teamSimulation;
    readonly Launch launch;
    readonly Archives archives;
    readonly OlderService older;

    /// <param name="file">Path of the database.</param>
    public GameServer(string file, TimeProvider? clock = null)
    {
        data = Database.Open(file, clock ?? TimeProvider.System);
        players = new(data);
        simulatedPlayers = new(data, players);
        races = new(data, players);
        rankings = new(data);
        mailbox = new(data, players);
        events = new(data, players);
        board = new(data, players, mailbox, events);
        teams = new(data, players, board);
        teamSimulation = new(data, players, simulatedPlayers, board, teams);
        launch = new(data, players, mailbox, rankings);
        archives = new(data, players);
        older = new(data);
        try { data.InTurn(simulatedPlayers.CreateAll); }
        catch
        {
            Dispose();                                       // closes the file, so that another attempt can open it
            throw;
        }
    }

    public void Dispose() => data.Dispose();

    /// <summary>Answers a request; null if it is invalid.</summary>
    public Reply? Answer(string path, string query, byte[] request)
    {
        try
        {
            return path switch
            {
                OlderService.Path => data.InTurn(() => older.Answer(query, request)),
                Wire.Root + "v1/uploadArchive" => data.InTurn(() => archives.Upload(request)),
                Wire.Root + "v1/downloadArchive" => data.InTurn(() => archives.Download(request)),
                _ when path.StartsWith(Wire.Root) => AnswerOperation(path[Wire.Root.Length..], request),
                _ => null,
            };
        }
        catch (Refusal refusal) { return Write([refusal.Code, null]) with { Headers = [("code", $"{refusal.Code}")] }; }
        catch (Exception error) when (error is InvalidDataException or JsonException) { return null; }
    }

    /// <summary>Decodes the request and encodes the answer outside the turn, so that other requests don't wait for that.</summary>
    Reply? AnswerOperation(string operation, byte[] request)
    {
        var values = Read(request);
        return data.InTurn(() => Answer(operation, values)) is { } answer ? Write(answer) : null;
    }

    static List<object?> Read(byte[] request)
    {
        if (request.Length > LongestRequest) throw new InvalidDataException("That is too much for one request.");
        var reader = new WireReader(Wire.Scramble(request));
        var values = new List<object?>();
        while (!reader.IsAtEnd) values.Add(reader.Any());
        return values;
    }

    static Reply Write(object?[] answer) => new(Wire.Scramble(Wire.Write([answer])));

    /// <summary>
    /// Runs an operation. Each line below has its path, the values that it expects, and the call that answers it. The first value
    /// is always the project's name. Returns null if no line matches the request.
    /// </summary>
    object?[]? Answer(string operation, List<object?> request) => (operation, request) switch
    {
        ("v1/queryServerTime", [_]) => [Done, data.Now],
        ("v1/userUidLogin", [_, string country, _, _, _, string uid, _, _, _, string category]) =>
            players.LogIn(category, uid, PrepareCountry(country)),
        ("v1/userBind", [_, string id, string category, string uid, _, _, _]) => teams.Bind(id, category, uid),
        ("v2/userSaveData", [_, string id, string fields, _]) => Save(id, fields),
        ("v2/queryUserData", [_, string id, _]) => players.Show(id),

        ("v3/joinGroup", [_, _, string id, long start, long end, string fields, int category, int level]) =>
            races.Join(id, category, start, end, level, fields),
        ("v3/queryGroup", [_, _, string race, _]) => races.Show(race),
        ("v2/saveDataToGroup", [_, _, string id, string race, string fields, _]) => races.Save(id, race, fields),
        ("v4/queryTopInfo", [_, string id, _, List<object?> categories]) =>
            [Done, .. rankings.Find(players[id], categories.OfType<int>()), data.Now],

        ("v1/createTeam", [_, string id, string logo, string name, string description, int status, int minLevel, _]) =>
            teams.Create(id, logo, name, description, status, minLevel),
        ("v1/editTeam", [_, string id, string logo, string description, int status, int minLevel]) =>
            AfterSimulation(players[id].Team, () => teams.Edit(id, logo, description, status, minLevel)),
        ("v1/joinTeam", [_, string id, string team]) => AfterSimulation(team, () => teams.Join(id, team)),
        ("v1/leaveTeam", [_, string id]) => teams.Leave(id),
        ("v1/kickTeamMember", [_, string id, string md5]) => teams.Kick(id, md5),
        ("v2/queryTeamInfo", [_, _, string team]) => AfterSimulation(team, () => teams.Show(Done, team)),
        ("v1/queryTeam", [_, string id]) => teams.Find("", players[id].Country),
        ("v2/searchTeam", [_, _, string text]) => teams.Find(text),

        ("v1/queryTeamBattleInfo", [_, string id]) => events.ShowBattle(id),
        ("v1/queryHistoryTeamBattleInfo", [_, string battle, string id]) => events.ShowBattle(id, battle),
        ("v1/queryTeamTreasureInfo", [_, string id]) => events.ShowTreasure(id),
        ("v1/queryHistoryTeamTreasureInfo", [_, string treasure, string id]) => events.ShowTreasure(id, treasure),
        ("v1/completeTeamTreasure", [_, string id, string treasure]) => events.Complete(id, treasure),
        ("v1/queryUserTeamData", [_, string id]) => events.ShowFlags(id),

        ("v1/queryTeamMsg", [_, string id]) => AfterSimulation(players[id].Team, () => board.Show(id)),
        ("v1/chatInTeam", [_, string id, string text]) => AfterSimulation(players[id].Team, () => board.Chat(id, text)),
        ("v1/applyHelpInTeam", [_, string id]) => AfterSimulation(players[id].Team, () => board.AskForLives(id)),
        ("v1/givingLifeInTeam", [_, string id, string message]) => board.GiveLife(id, message),
        ("v2/queryUserEmail", [_, string id, _]) => AfterSimulation(players[id].Team, () => mailbox.Show(id)),
        ("v1/readUserEmail", [_, string id, string mail]) => mailbox.Read(id, mail),
        ("v1/completeUserEmail", [_, string id, string mail, _]) => mailbox.Complete(id, mail),
        ("v1/multiCompleteUserEmail", [_, string id, List<object?> mails, _]) => mailbox.Complete(id, mails.OfType<string>()),

        // operations that the game does not use yet
        ("v1/userRegister", [_, string country, _, _, _, _, _, _]) => players.Show(players.Add(PrepareCountry(country))),
        ("v2/userLogin", [_, string id, ..]) => players.Show(id),
        ("v1/userOverrideData", [_, string id, string fields, _]) => players.Override(id, fields),
        ("v2/deleteUser", [_, string id, _]) => teams.Delete(id),
        ("v5/launch", [_, string id, _, _, _, List<object?> keys, .. var more]) =>
            launch.Answer(id, keys, more.ElementAtOrDefault(0) as List<object?>, more.ElementAtOrDefault(1) as List<object?>),
        ("v1/queryConfigInfo", [_, _, _, _, _, _, List<object?> known]) => [Done, Launch.FindSettings(known)],
        ("v1/queryVersionUpdateInfo", [_, _, _, _, _, _]) => [Done, false, 0, "", ""],
        ("v3/queryGroupByCode", [_, _, string id, long start, long end, int category, int level]) =>
            races.ShowOpenGroup(id, category, start, end, level),
        ("v1/queryFameInfo", [_, _]) => [Done, rankings.FindFame()],
        ("v1/dataEvent", [List<object?> reports]) => SaveReports(reports),
        _ => null,
    };

    /// <summary>
    /// Answers a request about a team after simulating what its members have done in the meantime, so that the player finds new
    /// messages and gifts.
    /// </summary>
    object?[] AfterSimulation(string? team, Func<object?[]> answer)
    {
        teamSimulation.CatchUp(team);
        return answer();
    }

    /// <summary>
    /// Returns a valid country code unchanged, and an empty text for anything else. Also creates simulated players for a country
    /// that has none.
    /// </summary>
    string PrepareCountry(string country)
    {
        if (country is not [>= 'A' and <= 'Z', >= 'A' and <= 'Z']) return "";
        simulatedPlayers.CreateFor(country);
        return country;
    }

    /// <summary>Saves changed fields of a player's data. Points for team events are counted for the event instead.</summary>
    object?[] Save(string id, string fields)
    {
        var (player, changes) = (players[id], Profile.Unwrap(fields));
        events.TakePoints(player, changes);
        return players.Save(player, changes);
    }

    /// <summary>Saves analytics events. Only the latest thousand are kept.</summary>
    object?[] SaveReports(List<object?> reports)
    {
        foreach (var report in reports)
            if (report is List<object?> and [_, string player, string label, string text])
                data.Do($"INSERT INTO report (player, label, text, time) VALUES ({player}, {label}, {text}, {data.Now})");
        data.Do($"DELETE FROM report WHERE id <= (SELECT max(id) FROM report) - 1000");
        return [Done];
    }
}
