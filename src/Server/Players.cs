using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

/// <param name="Id">A secret that identifies the player.</param>
/// <param name="Md5">MD5 of the id, which other players see.</param>
/// <param name="Joined">Time when the player joined the team.</param>
sealed record Player(string Id, string Md5, string Country, string Data, string? Team, long Joined);

/// <summary>The players' accounts and saved data.</summary>
sealed class Players(Database data)
{
    public Player this[string id] =>
        data.One($"SELECT id, md5, country, data, team, ifnull(joined, 0) FROM player WHERE id = {id}", Read)
        ?? throw new Refusal(UnknownPlayer);

    static Player Read(SqliteDataReader row) =>
        new(row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row[4] as string, row.GetInt64(5));

    /// <summary>Returns the account of a device or social account, and creates it on the first login.</summary>
    public object?[] LogIn(string category, string uid, string country)
    {
        if (PlayerOf(category, uid) is { } known)
        {
            data.Do($"DELETE FROM deserted WHERE player = {known}");
            return Show(known);
        }
        var id = Add(country);
        data.Do($"INSERT INTO login VALUES ({category}, {uid}, {id})");
        return Show(id);
    }

    public object?[] Show(string id) => [Done, Account(id)];

    /// <summary>Creates an account that is not linked to a device or social account yet. Returns its id.</summary>
    /// <param name="pace">Levels per day of a simulated player; 0 for a real one.</param>
    public string Add(string country, string fields = Profile.Empty, double pace = 0)
    {
        var id = RandomNumberGenerator.GetHexString(32, lowercase: true);
        var md5 = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(id)));
        data.Do($"INSERT INTO player (id, md5, country, data, born, pace) VALUES ({id}, {md5}, {country}, {fields}, {data.Now}, {pace})");
        return id;
    }

    /// <summary>
    /// Links a social account to the player. If it is linked to another player already, returns that one, with whom the game then
    /// continues.
    /// </summary>
    public object?[] Bind(string id, string category, string uid)
    {
        var player = this[id];
        if (PlayerOf(category, uid) is { } known && known != player.Id) return [OtherAccount, Account(known)];
        data.Do($"INSERT OR IGNORE INTO login VALUES ({category}, {uid}, {player.Id})");
        data.Do($"DELETE FROM deserted WHERE player = {player.Id}");          // the game may not have got the answer to an earlier change
        return [Done, null];
    }

    /// <summary>
    /// Returns the player with whom the game continues after a log-in to a social account. Null if that is the same one, or if the old one
    /// has a social account, too, because another device may use it.
    /// </summary>
    public Player? FindSuccessor(Player player, string category, string uid)
    {
        var isShared = data.One<string>($"SELECT uid FROM login WHERE player = {player.Id} AND category <> 'deviceId'") != null;
        return !isShared && PlayerOf(category, uid) is { } known && known != player.Id ? this[known] : null;
    }

    /// <summary>
    /// Gives everything by which others know a player to the successor, and takes the old account out of the rankings until its device logs
    /// in to it again. Otherwise others would see the player twice, and the player would compete with the old account.
    /// </summary>
    public void HandOver(Player player, Player successor)
    {
        data.Do($"INSERT OR IGNORE INTO deserted VALUES ({player.Id})");
        data.Do($"UPDATE OR REPLACE racer SET md5 = {successor.Md5} WHERE md5 = {player.Md5}");
        data.Do($"UPDATE OR IGNORE tally SET md5 = {successor.Md5} WHERE md5 = {player.Md5}");
        data.Do($"UPDATE message SET sender = {successor.Md5} WHERE sender = {player.Md5}");
        data.Do($"UPDATE mail SET player = {successor.Id} WHERE player = {player.Id}");
    }

    public object?[] Save(Player player, JsonObject changes) => Replace(player.Id, Profile.Merge(player.Data, changes));

    public object?[] Override(string id, string text) => Replace(id, Profile.Merge(Profile.Empty, Profile.Unwrap(text)));

    object?[] Replace(string id, string fields) =>
        data.Do($"UPDATE player SET data = {fields} WHERE id = {id}") > 0 ? [Done, null] : throw new Refusal(UnknownPlayer);

    /// <summary>
    /// Deletes a player with all data and scores. Messages in team chats, analytics events and what the older service has saved are kept.
    /// </summary>
    public void Delete(string id)
    {
        var md5 = this[id].Md5;
        data.Do($"DELETE FROM login WHERE player = {id}");
        data.Do($"DELETE FROM deserted WHERE player = {id}");
        data.Do($"DELETE FROM mail WHERE player = {id}");
        data.Do($"DELETE FROM archive WHERE player = {id}");
        data.Do($"DELETE FROM racer WHERE md5 = {md5}");
        data.Do($"DELETE FROM tally WHERE md5 = {md5}");
        data.Do($"DELETE FROM delivery WHERE md5 = {md5}");
        data.Do($"DELETE FROM player WHERE id = {id}");
    }

    string? PlayerOf(string category, string uid) =>
        data.One<string>($"SELECT player FROM login WHERE category = {category} AND uid = {uid}");

    /// <summary>
    /// Returns the player's secret id and saved data, an empty text for a new player. The team in the data is the one that the player
    /// is in now, and not the one that a device knew when it last sent the data.
    /// </summary>
    public object?[] Account(string id)
    {
        var player = this[id];
        if (player.Data == Profile.Empty) return [id, ""];
        var fields = Profile.Read(player.Data);
        fields.Remove("TeamId");
        fields.Remove("TeamName");
        if (player.Team != null)
            (fields["TeamId"], fields["TeamName"]) = (player.Team, data.One<string>($"SELECT name FROM team WHERE id = {player.Team}"));
        return [id, Profile.Wrap(Profile.Write(fields))];
    }
}
