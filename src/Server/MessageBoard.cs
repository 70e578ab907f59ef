using System.Text.Json.Nodes;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

enum MessageKind { Join = 1, Leave, Kick, Help, Chat }

/// <summary>The message board of each team: chat, requests for lives, and notices about who has joined or left.</summary>
sealed class MessageBoard(Database data, Players players, Mailbox mailbox, TeamEvents events)
{
    public const int LivesPerRequest = 5;

    const int MaxMessages = 30, LongestChat = 150;

    public object?[] Show(string id) => Show(players[id]);

    public object?[] Chat(string id, string text)
    {
        if (text.Length > LongestChat) throw new Refusal(Refused);
        var player = players[id];
        WriteChat(player, text, data.Now);
        return Show(player);
    }

    public void WriteChat(Player sender, string text, long time) => Write(sender, MessageKind.Chat, time, new() { ["chatContent"] = text });

    public object?[] AskForLives(string id)
    {
        var player = players[id];
        WriteLifeRequest(player, data.Now);
        return Show(player);
    }

    /// <summary>Writes a request for lives, which replaces the player's previous one.</summary>
    public void WriteLifeRequest(Player player, long time)
    {
        data.Do($"DELETE FROM message WHERE team = {player.Team} AND sender = {player.Md5} AND category = {(int)MessageKind.Help}");
        Write(player, MessageKind.Help, time, new() { ["sumProgress"] = LivesPerRequest, ["curProgress"] = new JsonArray() });
    }

    /// <summary>
    /// Gives a life to another member. Each member can do this once per request. The request is deleted with the last life that
    /// it asks for.
    /// </summary>
    public object?[] GiveLife(string id, string message)
    {
        var giver = players[id];
        if (giver.Team == null) throw new Refusal(InNoTeam);
        var asker = data.One<string>(
            $"""
            SELECT player.id FROM message JOIN player ON md5 = sender
            WHERE message.id = {message} AND message.team = {giver.Team} AND category = {(int)MessageKind.Help} AND sender <> {giver.Md5}
            AND NOT EXISTS (SELECT 1 FROM json_each(content, '$.curProgress') WHERE value = {giver.Md5})
            """) ?? throw new Refusal(Refused);
        data.Do($"UPDATE message SET content = json_insert(content, '$.curProgress[#]', {giver.Md5}) WHERE id = {message}");
        data.Do($"DELETE FROM message WHERE id = {message} AND json_array_length(content, '$.curProgress') = {LivesPerRequest}");
        events.Add(giver, WeeklyEvent.Helping, 1);
        mailbox.Send(asker, MailKind.Life, new() { ["nickname"] = Profile.NameIn(giver.Data) });
        return [Done];
    }

    /// <summary>Adds a message and deletes the oldest if there are too many.</summary>
    public void Write(Player sender, MessageKind kind, long time, JsonObject? content = null)
    {
        if (sender.Team == null) throw new Refusal(InNoTeam);
        data.Do(
            $"""
            DELETE FROM message
            WHERE id = (SELECT id FROM message WHERE team = {sender.Team} ORDER BY id DESC LIMIT 1 OFFSET {MaxMessages - 1})
            """);
        data.Do(
            $"""
            INSERT INTO message (team, category, sender, content, time)
            VALUES ({sender.Team}, {(int)kind}, {sender.Md5}, {Profile.Write(content ?? [])}, {time})
            """);
    }

    /// <summary>Returns the messages, the newest first.</summary>
    object?[] Show(Player player) => player.Team == null ? throw new Refusal(InNoTeam) :
    [
        Done, data.Now,
        data.All(
            $"""
            SELECT message.id, category, sender, data ->> 'Name', content, time FROM message JOIN player ON md5 = sender
            WHERE message.team = {player.Team} ORDER BY message.id DESC
            """,
            static row => new object?[]
            {
                $"{row.GetInt64(0)}", row.GetInt32(1), row.GetString(2), row[3] as string, row.GetString(4), row.GetInt64(5),
            }),
    ];
}
