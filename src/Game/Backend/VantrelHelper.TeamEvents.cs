using System.Text.Json.Serialization;
using Cubegrove.BackendSdk;
namespace Cubegrove.Game.Backend;

/// <summary>
/// Standings of the two team events, the battle and the treasure hunt. After the end of an event, its final standings can be
/// requested as long as its id is saved.
/// </summary>
partial class VantrelHelper
{
    readonly Saved<string> teamBattleId = new("Vantrel_TeamBattleId"), teamTreasureId = new("Vantrel_TeamTreasureIdKey");
    readonly Cache<TeamBattleInfo> battle = new("TeamBattleCache");
    readonly Cache<TeamTreasureInfo> treasure = new("TeamTreasureCache");
    readonly Cache<UserTeamFlags> userTeamData = new("UserTeamDataCache");

    /// <summary>
    /// Id of the battle whose standings the server has sent last. Must be cleared when a new battle begins; the next request then
    /// returns the new one.
    /// </summary>
    public string TeamBattleId
    {
        get => teamBattleId;
        set => teamBattleId.Value = value;
    }

    /// <summary>Id of the treasure hunt, used like <see cref="TeamBattleId"/>.</summary>
    public string TeamTreasureId
    {
        get => teamTreasureId;
        set => teamTreasureId.Value = value;
    }

    /// <summary>Returns the standings of the battle, or null if they are not known. The best team comes first.</summary>
    public TeamBattleInfo? GetBattleInfo() =>
        teamBattleId != "" && battle.Value.TeamBattleId == teamBattleId ? battle.Value : null;
    public TeamTreasureInfo? GetTreasureInfo() =>
        teamTreasureId != "" && treasure.Value.TeamTreasureId == teamTreasureId ? treasure.Value : null;
    /// <summary>Returns flags that tell whether the team and the player can take part. Null if no server has sent them yet.</summary>
    public UserTeamData? GetUserTeamData() => userTeamData.Value.Flags;

    /// <summary>
    /// Requests the standings. Does nothing if the player is in no team: the server would refuse, and the game would show that
    /// there is no connection.
    /// </summary>
    public void RefreshTeamBattle(Action<bool>? onDone = null)
    {
        if (TeamId == "") return;
        Log.InEditor(teamBattleId == "" ? "查询团战信息" : $"查询历史团战信息, battleId:{teamBattleId}");
        var (id, onEnd) = (teamBattleId.Value, OnRefreshed(onDone));
        if (id == "") Ask(servers => servers.QueryTeamBattleInfo(userId), OnBattleAnswered, onEnd, asMember: true);
        else Ask(servers => servers.QueryHistoryTeamBattleInfo(id, userId), received =>
        {
            if (id == teamBattleId) OnBattleAnswered(received);   // otherwise the next battle has begun in the meantime
        }, onEnd, IsUnknownEvent, asMember: true);
    }

    /// <inheritdoc cref="RefreshTeamBattle"/>
    public void RefreshTeamTreasure(Action<bool>? onDone = null)
    {
        if (TeamId == "") return;
        Log.InEditor(teamTreasureId == "" ? "查询团队宝藏信息" : $"查询历史团队宝藏信息，treasureId:{teamTreasureId}");
        var (id, onEnd) = (teamTreasureId.Value, OnRefreshed(onDone));
        if (id == "") Ask(servers => servers.QueryTeamTreasureInfo(userId), OnTreasureAnswered, onEnd, asMember: true);
        else Ask(servers => servers.QueryHistoryTeamTreasureInfo(id, userId), received =>
        {
            if (id == teamTreasureId) OnTreasureAnswered(received);
        }, onEnd, IsUnknownEvent, asMember: true);
    }

    /// <summary>
    /// Returns true if the server doesn't know the event, because the clock was ahead when it began. That counts as an answer: the standings
    /// will not change any more.
    /// </summary>
    static bool? IsUnknownEvent<T>(int code, T? received) => code == Codes.Refused ? true : null;

    /// <summary>Creates the callback for requests about the standings, which ends with <paramref name="onDone"/>.</summary>
    static Action<bool> OnRefreshed(Action<bool>? onDone) => isDone =>
    {
        WarnIfFailed(isDone);
        Managers.Notify<ITeamListener>(manager => manager.OnStandingsReceived(isDone));
        onDone?.Invoke(isDone);
    };

    public void OnBattleAnswered(TeamBattle? received)
    {
        if (received == null) return;
        battle.Value = new()
        {
            TeamBattleId = received.battleId,
            EndTimeUnix = received.endTime,
            TeamMemberList = [.. received.teamMemberList.Select(Read)],
            GlobalTeamList =
            [
                .. received.globalList
                    .Select(static team => JsonUtil.TryDeserialize<TeamBattleTeamData>(team)).OfType<TeamBattleTeamData>()
                    .OrderByDescending(static team => team.contribution).ThenBy(static team => team.teamId, StringComparer.Ordinal),
            ],
        };
        teamBattleId.Value = received.battleId;
    }

    public void OnTreasureAnswered(TeamTreasure? received)
    {
        if (received == null) return;
        treasure.Value = new()
        {
            TeamTreasureId = received.treasureId,
            EndTimeUnix = received.endTime,
            Level = received.level,
            Score = received.sumItemCount,
            TeamMemberList = [.. received.teamMemberList.Select(Read)],
        };
        teamTreasureId.Value = received.treasureId;
    }

    static TeamEventMember Read(EventMember member) =>
        new() { userIdMd5 = member.md5UserId, isBan = member.isBan, userData = ReadPlayer(member.userData) };

    public void CompleteTeamTreasure(Action<bool>? onDone = null)
    {
        Log.InEditor($"领取社团宝藏:{teamTreasureId}");
        Ask(servers => servers.CompleteTeamTreasure(teamTreasureId, userId), onDone: onDone, asMember: true);
    }

    /// <summary>Requests the flags for <see cref="GetUserTeamData"/>. Does nothing if the player is in no team.</summary>
    public void RefreshUserTeamData()
    {
        if (TeamId == "") return;
        Ask(servers => servers.QueryUserTeamData(userId), flags => userTeamData.Value = new() { Flags = flags }, onOtherCode: (code, _) =>
        {
            if (code != Codes.HasNoTeam) return null;
            LoseTeam();
            return true;
        });
    }

    void ClearUserTeamData()
    {
        if (userTeamData.Value.Flags != null) userTeamData.Value = new();
    }

    /// <summary>Wraps the flags, because the value of a <see cref="Cache{T}"/> can't be null.</summary>
    sealed class UserTeamFlags
    {
        [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] public UserTeamData? Flags;
    }
}

public sealed class TeamBattleInfo
{
    public string TeamBattleId = "";
    public long EndTimeUnix;
    /// <summary>Members of the player's team.</summary>
    public List<TeamEventMember> TeamMemberList = [];
    public List<TeamBattleTeamData> GlobalTeamList = [];
}

public sealed class TeamBattleTeamData
{
    public string teamId = "", name = "", logo = "";
    public int contribution;
}

public sealed class TeamTreasureInfo
{
    public string TeamTreasureId = "";
    public long EndTimeUnix;
    /// <summary>Difficulty for this team, from 1 to 6. Higher levels need more points for each chest.</summary>
    public int Level;
    /// <summary>Sum of the points of all members.</summary>
    public int Score;
    public List<TeamEventMember> TeamMemberList = [];
}

public sealed class TeamEventMember
{
    public string userIdMd5 = "";
    public VantrelData userData = new();
    /// <summary>True if the member joined after the start of the event. The member's points don't count for the team.</summary>
    public bool isBan;
}
