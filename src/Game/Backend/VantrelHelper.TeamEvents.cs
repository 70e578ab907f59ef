using System.Text.Json.Serialization;
using Cubegrove.BackendSdk;
namespace Cubegrove.Game.Backend;

/// <summary>
/// Standings of the player's team in the team battle and in the team treasure. An event that has ended can still be requested as
/// long as its id is saved.
/// </summary>
partial class VantrelHelper
{
    readonly Saved<string> teamBattleId = new("Vantrel_TeamBattleId"), teamTreasureId = new("Vantrel_TeamTreasureIdKey");
    readonly Cache<TeamBattleInfo> battle = new("TeamBattleCache");
    readonly Cache<TeamTreasureInfo> treasure = new("TeamTreasureCache");
    readonly Cache<UserTeamFlags> userTeamData = new("UserTeamDataCache");

    /// <summary>Id of the team battle. Empty until the running battle was requested; cleared when a new one begins.</summary>
    public string TeamBattleId
    {
        get => teamBattleId;
        set => teamBattleId.Value = value;
    }

    public string TeamTreasureId
    {
        get => teamTreasureId;
        set => teamTreasureId.Value = value;
    }

    /// <summary>Returns the standings of the battle, the best team first, or null if they are not known.</summary>
    public TeamBattleInfo? GetBattleInfo() =>
        teamBattleId != "" && battle.Value.TeamBattleId == teamBattleId ? battle.Value : null;
    public TeamTreasureInfo? GetTreasureInfo() =>
        teamTreasureId != "" && treasure.Value.TeamTreasureId == teamTreasureId ? treasure.Value : null;
    /// <summary>Returns whether the team and the player may take part, or null if no server has answered yet.</summary>
    public UserTeamData? GetUserTeamData() => userTeamData.Value.Flags;

    /// <summary>
    /// Requests the standings. Does nothing if the player is in no team, because the refusal would be reported as a missing
    /// connection.
    /// </summary>
    public void RefreshTeamBattle(Action<bool>? answer = null)
    {
        if (TeamId == "") return;
        Log.InEditor(teamBattleId == "" ? "查询团战信息" : $"查询历史团战信息, battleId:{teamBattleId}");
        if (teamBattleId == "") Ask(servers => servers.QueryTeamBattleInfo(userId), OnBattleAnswered, Tell(answer), asMember: true);
        else Ask(servers => servers.QueryHistoryTeamBattleInfo(teamBattleId, userId), OnBattleAnswered, Tell(answer), asMember: true);
    }

    /// <inheritdoc cref="RefreshTeamBattle"/>
    public void RefreshTeamTreasure(Action<bool>? answer = null)
    {
        if (TeamId == "") return;
        Log.InEditor(teamTreasureId == "" ? "查询团队宝藏信息" : $"查询历史团队宝藏信息，treasureId:{teamTreasureId}");
        if (teamTreasureId == "") Ask(servers => servers.QueryTeamTreasureInfo(userId), OnTreasureAnswered, Tell(answer), asMember: true);
        else Ask(servers => servers.QueryHistoryTeamTreasureInfo(teamTreasureId, userId), OnTreasureAnswered, Tell(answer), asMember: true);
    }

    static Action<bool> Tell(Action<bool>? answer) => isDone =>
    {
        TellOfFailure(isDone);
        Managers.Notify<ITeamListener>(manager => manager.OnStandingsReceived(isDone));
        answer?.Invoke(isDone);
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

    public void CompleteTeamTreasure(Action<bool>? answer = null)
    {
        Log.InEditor($"领取社团宝藏:{teamTreasureId}");
        Ask(servers => servers.CompleteTeamTreasure(teamTreasureId, userId), over: answer, asMember: true);
    }

    /// <summary>Requests whether the team and the player may take part in events. Does nothing if the player is in no team.</summary>
    public void RefreshUserTeamData()
    {
        if (TeamId == "") return;
        Ask(servers => servers.QueryUserTeamData(userId), flags => userTeamData.Value = new() { Flags = flags }, otherwise: (code, _) =>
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
    /// <summary>Level of the team, which decides how many points the chests require, and points of all members.</summary>
    public int Level, Score;
    public List<TeamEventMember> TeamMemberList = [];
}

public sealed class TeamEventMember
{
    public string userIdMd5 = "";
    public VantrelData userData = new();
    /// <summary>True if the member has joined too late to take part.</summary>
    public bool isBan;
}
