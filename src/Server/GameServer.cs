using System.Text.Json;
using Cubegrove.BackendSdk;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

/// <summary>The game's server: takes the bytes of a request and gives those of its answer, whichever way they travel.</summary>
public sealed class GameServer : IDisposable
{
    readonly Database data;
    readonly Players players;
    readonly Races races;
    readonly Rankings rankings;
    readonly Mailbox mailbox;
    readonly Board board;
    readonly TeamList teams;
    readonly People people;

    /// <param name="file">Holds all that the server remembers.</param>
    public GameServer(string file, TimeProvider? clock = null)
    {
        data = Database.Open(file, clock ?? TimeProvider.System);
        players = new(data);
        (races, rankings, mailbox) = (new(data, players), new(data, players), new(data, players));
        board = new(data, players, mailbox);
        teams = new(data, players, board);
        people = new(data, players, board);
        data.InTurn(people.MoveIn);
    }

    public void Dispose() => data.Dispose();

    /// <summary>None, if the request can't be understood.</summary>
    public byte[]? Answer(string operation, byte[] request)
    {
        try
        {
            var values = Read(request);
            object?[]? answer = null;
            data.InTurn(() => answer = Answer(operation, values));
            return answer == null ? null : Write(answer);
        }
        catch (Refusal refusal) { return Write([refusal.Code, null]); }
        catch (Exception error) when (error is InvalidDataException or JsonException) { return null; }
    }

    static List<object?> Read(byte[] request)
    {
        var reader = new WireReader(Wire.Scramble(request));
        var values = new List<object?>();
        while (!reader.IsAtEnd) values.Add(reader.Any());
        return values;
    }

    static byte[] Write(object?[] answer) => Wire.Scramble(Wire.Write([answer]));

    /// <summary>The table of operations: the values that come with each of them, after the name of the project, and who answers.</summary>
    object?[]? Answer(string operation, List<object?> request) => (operation, request) switch
    {
        ("v1/queryServerTime", [_]) => [Done, data.Now],
        ("v1/userUidLogin", [_, string country, _, _, _, string uid, _, _, _, string category]) => players.LogIn(category, uid, country),
        ("v1/userBind", [_, string id, string category, string uid, _, _, _]) => players.Bind(id, category, uid),
        ("v2/userSaveData", [_, string id, string fields, _]) => players.Save(id, fields),

        ("v3/joinGroup", [_, _, string id, long start, long end, string fields, int category, int level]) => races.Join(id, category, start, end, level, fields),
        ("v3/queryGroup", [_, _, string race, _]) => races.Show(race),
        ("v2/saveDataToGroup", [_, _, string id, string race, string fields, _]) => races.Save(id, race, fields),
        ("v4/queryTopInfo", [_, string id, _, List<object?> categories]) => rankings.Show(id, categories.OfType<int>()),

        ("v1/createTeam", [_, string id, string logo, string name, string description, int status, int minLevel, _]) => teams.Create(id, logo, name, description, status, minLevel),
        ("v1/editTeam", [_, string id, string logo, string description, int status, int minLevel]) => teams.Edit(id, logo, description, status, minLevel),
        ("v1/joinTeam", [_, string id, string team]) => teams.Join(id, team),
        ("v1/leaveTeam", [_, string id]) => teams.Leave(id),
        ("v1/kickTeamMember", [_, string id, string md5]) => teams.Kick(id, md5),
        ("v2/queryTeamInfo", [_, _, string team]) => teams.Show(Done, team),
        ("v1/queryTeam", [_, _]) => teams.Find(""),
        ("v2/searchTeam", [_, _, string text]) => teams.Find(text),

        ("v1/queryTeamMsg", [_, string id]) => people.GoOn(id, then: board.Show),
        ("v1/chatInTeam", [_, string id, string text]) => board.Chat(id, text),
        ("v1/applyHelpInTeam", [_, string id]) => board.AskForLives(id),
        ("v1/givingLifeInTeam", [_, string id, string message]) => board.GiveLife(id, message),
        ("v2/queryUserEmail", [_, string id, _]) => people.GoOn(id, then: mailbox.Show),
        ("v1/completeUserEmail", [_, string id, string mail, _]) => mailbox.Complete(id, mail),
        _ => null,
    };
}
