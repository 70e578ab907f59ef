using System.Security.Cryptography;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.Server;

/// <summary>The teams and their members.</summary>
sealed class TeamList(Database data, Players players, MessageBoard board)
{
    public const int Seats = 50, Open = 1, Logos = 104;

    const int LongestName = 11, LongestDescription = 30, MaxResults = 30;

    public object?[] Create(string id, string logo, string name, string description, int status, int minLevel)
    {
        if (players[id].Team is { } old) return Show(InTeamAlready, old);
        if (name.Length is 0 or > LongestName) throw new Refusal(Refused);
        if (description.Length > LongestDescription || logo.Length > LongestName) throw new Refusal(Refused);
        var team = RandomNumberGenerator.GetHexString(16, lowercase: true);
        var leader = players[id].Md5;
        data.Do($"INSERT INTO team VALUES ({team}, {logo}, {name}, {description}, {status}, {minLevel}, {leader}, {data.Now})");
        Enter(id, team, data.Now);
        return Show(Done, team);
    }

    /// <summary>Changes the description of a team and its conditions for new members. Refused unless the player leads the team.</summary>
    public object?[] Edit(string id, string logo, string description, int status, int minLevel)
    {
        var team = TeamLedBy(players[id]);
        if (description.Length > LongestDescription || logo.Length > LongestName) throw new Refusal(Refused);
        data.Do($"UPDATE team SET logo = {logo}, description = {description}, status = {status}, minLevel = {minLevel} WHERE id = {team}");
        return [Done];
    }

    /// <summary>Adds the player to a team. A member of another team leaves that one first.</summary>
    public object?[] Join(string id, string team)
    {
        if (players[id].Team == team) return Show(InThisTeam, team);
        if (data.One<long>($"SELECT status FROM team WHERE id = {team}") != Open) throw new Refusal(Refused);
        if (data.One<long>($"SELECT count(*) FROM player WHERE team = {team}") >= Seats) throw new Refusal(TeamIsFull);
        if (players[id].Team != null) Leave(id);
        Enter(id, team, data.Now);
        return Show(Done, team);
    }

    /// <summary>
    /// Links a social account to the player. If the game then continues with another player, that one takes over the place in the team,
    /// unless it is in a team already.
    /// </summary>
    public object?[] Bind(string id, string category, string uid)
    {
        var player = players[id];
        if (players.FindSuccessor(player, category, uid) is { } successor)
        {
            if (player.Team != null) GivePlace(player, successor);
            players.HandOver(player, successor);
        }
        return players.Bind(id, category, uid);
    }

    void GivePlace(Player player, Player successor)
    {
        data.Do($"UPDATE player SET team = {player.Team}, joined = {player.Joined} WHERE id = {successor.Id} AND team IS NULL");
        if (players[successor.Id].Team == player.Team)
            data.Do($"UPDATE team SET leader = {successor.Md5} WHERE leader = {player.Md5}");
        Remove(player);
    }

    /// <summary>Deletes a player, who leaves the team first.</summary>
    public object?[] Delete(string id)
    {
        if (players[id].Team != null) Leave(id);
        players.Delete(id);
        return [Done];
    }

    public object?[] Leave(string id)
    {
        var player = players[id];
        board.Write(player, MessageKind.Leave, data.Now);
        Remove(player);
        return [Done];
    }

    /// <summary>Removes another member from the team. Refused unless the player leads the team.</summary>
    public object?[] Kick(string id, string md5)
    {
        var leader = players[id];
        var memberId = data.One<string>($"SELECT id FROM player WHERE team = {TeamLedBy(leader)} AND md5 = {md5}");
        var member = players[memberId ?? throw new Refusal(Refused)];
        if (member == leader) throw new Refusal(Refused);
        board.Write(leader, MessageKind.Kick, data.Now, new() { ["md5UserId"] = md5, ["kickedNickname"] = Profile.NameIn(member.Data) });
        Remove(member);
        return [Done];
    }

    /// <summary>Returns an answer with this code and the description of a team, including its members.</summary>
    public object?[] Show(int code, string team)
    {
        var week = WeeklyEvent.Helping.At(data.Now).Key;
        var members = data.All(
            $"""
            SELECT md5, level, json_set(data, '$.weeklyHelps',
                ifnull((SELECT sum(count) FROM tally WHERE event = {week} AND tally.md5 = citizen.md5), 0))
            FROM citizen WHERE team = {team} ORDER BY joined
            """,
            static row => (Md5: row.GetString(0), Level: row.GetInt32(1), Data: row.GetString(2)));
        var score = members.Sum(static member => member.Level);
        return data.One(
            $"""
            SELECT logo, name, description, minLevel,
                (SELECT ifnull(sum(count), 0) FROM tally WHERE event = {week} AND tally.team = team.id),
                leader, status
            FROM team WHERE id = {team}
            """,
            row => new object?[]
            {
                code, team, row.GetString(0), row.GetString(1), row.GetString(2),
                Seats, row.GetInt32(3), score, row.GetInt32(4), row.GetString(5), row.GetInt32(6),
                new OrderedDictionary<string, string>(members.Select(static member => KeyValuePair.Create(member.Md5, member.Data))),
            }) ?? throw new Refusal(Refused);
    }

    /// <summary>
    /// Finds teams that are open and not full, and whose names contain a text. Teams with members from the given country come
    /// first.
    /// </summary>
    public object?[] Find(string text, string country = "") =>
    [
        Done,
        data.All(
            $"""
            SELECT team.id, logo, name, count(*) FROM team JOIN player ON team = team.id
            WHERE status = {Open} AND instr(lower(name), lower({text})) GROUP BY team.id HAVING count(*) < {Seats}
            ORDER BY sum(country = {country}) > 0 DESC, count(*) DESC LIMIT {MaxResults}
            """,
            static row => new object?[] { row.GetString(0), row.GetString(1), row.GetString(2), Seats, row.GetInt32(3) }),
    ];

    string TeamLedBy(Player player) =>
        player.Team is not { } team ? throw new Refusal(InNoTeam)
        : data.One<string>($"SELECT leader FROM team WHERE id = {team}") == player.Md5 ? team
        : throw new Refusal(Refused);

    /// <summary>Makes a player a member of a team without any checks.</summary>
    public void Enter(string id, string team, long time)
    {
        data.Do($"UPDATE player SET team = {team}, joined = {time} WHERE id = {id}");
        board.Write(players[id], MessageKind.Join, time);
    }

    /// <summary>Removes a member. A leader is replaced by the member who joined first. A team without members is deleted.</summary>
    void Remove(Player player)
    {
        data.Do($"UPDATE player SET team = NULL, joined = NULL WHERE id = {player.Id}");
        data.Do(
            $"""
            UPDATE team SET leader = (SELECT md5 FROM player WHERE team = {player.Team} ORDER BY joined LIMIT 1)
            WHERE id = {player.Team} AND leader = {player.Md5}
            """);
        if (data.Do($"DELETE FROM team WHERE id = {player.Team} AND leader IS NULL") > 0)
            data.Do($"DELETE FROM message WHERE team = {player.Team}");
    }
}
