using System.Text.Json.Nodes;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

enum MailKind { Normal = 1, Life = 6 }

/// <summary>What waits for a player until the game says that it was taken.</summary>
sealed class Mailbox(Database data, Players players)
{
    const int Shown = 100;

    public void Send(string to, MailKind kind, JsonObject content) =>
        data.Do($"INSERT INTO mail (player, category, content, time) VALUES ({to}, {(int)kind}, {Profile.Write(content)}, {data.Now})");

    public object?[] Show(string id) =>
    [
        Done,
        data.All(
            $"SELECT id, category, content, time FROM mail WHERE player = {players[id].Id} AND isDone = 0 ORDER BY id LIMIT {Shown}",
            static row => new object?[] { $"{row.GetInt64(0)}", row.GetInt32(1), row.GetString(2), 0, row.GetInt64(3) }),
    ];

    /// <summary>The answer may have been lost the last time: who says it again is told the same.</summary>
    public object?[] Complete(string id, string mail) => data.Do($"UPDATE mail SET isDone = 1 WHERE id = {mail} AND player = {id}") > 0 ? [Done] : throw new Refusal(Refused);
}
