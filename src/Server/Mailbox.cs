using System.Text.Json.Nodes;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

enum MailKind { Normal = 1, Life = 6 }

/// <summary>
/// Mails to players, such as received lives. A mail is kept until the game confirms that the player has taken its content.
/// </summary>
sealed class Mailbox(Database data, Players players)
{
    const int MaxMails = 100, Taken = 1, Seen = 2;

    /// <summary>Sends a mail, except to simulated players.</summary>
    public void Send(string to, MailKind kind, JsonObject content) =>
        data.Do(
            $"""
            INSERT INTO mail (player, category, content, time)
            SELECT id, {(int)kind}, {Profile.Write(content)}, {data.Now} FROM player WHERE id = {to} AND pace = 0
            """);

    public object?[] Show(string id) => [Done, Find(id)];

    public List<object?> Find(string id) => data.All(
        $"""
        SELECT id, category, content, status, time FROM mail
        WHERE player = {players[id].Id} AND status <> {Taken} ORDER BY id LIMIT {MaxMails}
        """,
        static row => (object?)new object?[] { $"{row.GetInt64(0)}", row.GetInt32(1), row.GetString(2), row.GetInt32(3), row.GetInt64(4) });

    /// <summary>Marks a mail as seen. It stays in the mailbox.</summary>
    public object?[] Read(string id, string mail)
    {
        var changed = data.Do($"UPDATE mail SET status = max(status, {Seen}) WHERE id = {mail} AND player = {id} AND status <> {Taken}");
        return changed > 0 ? [Done] : throw new Refusal(Refused);
    }

    /// <summary>
    /// Marks mails as taken. Refused for a mail that is already marked: the player has taken its content on another device. A game that got
    /// no answer doesn't ask again, but looks whether the mail is still listed.
    /// </summary>
    public object?[] Complete(string id, params IEnumerable<string> mails)
    {
        foreach (var mail in mails)
            if (data.Do($"UPDATE mail SET status = {Taken} WHERE id = {mail} AND player = {id} AND status <> {Taken}") == 0)
                throw new Refusal(Refused);
        return [Done];
    }
}
