using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

/// <param name="Id">A secret: whoever knows it is this player.</param>
/// <param name="Md5">What others know.</param>
/// <param name="Joined">The team, at this time.</param>
sealed record Player(string Id, string Md5, string Country, string Data, string? Team, long Joined);

/// <summary>Accounts, and what each player has saved.</summary>
sealed class Players(Database data)
{
    public Player this[string id] => data.One(
        $"SELECT id, md5, country, data, team, ifnull(joined, 0) FROM player WHERE id = {id}",
        static row => new Player(row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row[4] as string, row.GetInt64(5))) ?? throw new Refusal(UnknownPlayer);

    /// <summary>The account of a device, or of a social account; who comes for the first time gets one.</summary>
    public object?[] LogIn(string category, string uid, string country)
    {
        if (PlayerOf(category, uid) is { } known) return Show(known);
        var id = Register(country);
        data.Do($"INSERT INTO login VALUES ({category}, {uid}, {id})");
        return Show(id);
    }

    /// <summary>An account that only its id leads to.</summary>
    public string Register(string country) => Add(country is [>= 'A' and <= 'Z', >= 'A' and <= 'Z'] ? country : "");

    public object?[] Show(string id) => [Done, Account(id)];

    /// <param name="pace">Levels a day, for somebody who lives here.</param>
    public string Add(string country, string fields = Profile.Empty, double pace = 0)
    {
        var id = RandomNumberGenerator.GetHexString(32, lowercase: true);
        var md5 = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(id)));
        data.Do($"INSERT INTO player (id, md5, country, data, born, pace) VALUES ({id}, {md5}, {country}, {fields}, {data.Now}, {pace})");
        return id;
    }

    /// <summary>From now on this social account leads to the player, too. If it leads to another one already, the game goes on as that one.</summary>
    public object?[] Bind(string id, string category, string uid)
    {
        var player = this[id];
        if (PlayerOf(category, uid) is { } other && other != player.Id) return [OtherAccount, Account(other)];
        data.Do($"INSERT OR IGNORE INTO login VALUES ({category}, {uid}, {id})");
        return [Done, null];
    }

    public object?[] Save(string id, JsonObject told) => Replace(id, Profile.Merge(this[id].Data, Profile.Write(told)));

    public object?[] Override(string id, string text) => Replace(id, Profile.Merge(Profile.Empty, Profile.Write(Profile.Unwrap(text))));

    object?[] Replace(string id, string fields) => data.Do($"UPDATE player SET data = {fields} WHERE id = {id}") > 0 ? [Done, null] : throw new Refusal(UnknownPlayer);

    /// <summary>Nothing of the player stays but what was said to others.</summary>
    public void Delete(string id)
    {
        var md5 = this[id].Md5;
        data.Do($"DELETE FROM login WHERE player = {id}");
        data.Do($"DELETE FROM mail WHERE player = {id}");
        data.Do($"DELETE FROM archive WHERE player = {id}");
        data.Do($"DELETE FROM racer WHERE md5 = {md5}");
        data.Do($"DELETE FROM tally WHERE md5 = {md5}");
        data.Do($"DELETE FROM delivery WHERE md5 = {md5}");
        data.Do($"DELETE FROM player WHERE id = {id}");
    }

    string? PlayerOf(string category, string uid) => data.One<string>($"SELECT player FROM login WHERE category = {category} AND uid = {uid}");

    /// <summary>Nobody but the player gets this. A new one has nothing saved.</summary>
    public object?[] Account(string id) => [id, this[id].Data is var saved && saved == Profile.Empty ? "" : Profile.Wrap(saved)];
}
